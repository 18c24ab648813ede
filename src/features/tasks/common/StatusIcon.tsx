import { marks } from '@/kit/icons/sets/Svg_v2Marks'
import { statusOf } from './tables'

const icons = {
  new: marks.icon_star_circle_outline,
  in_process: marks.icon_minus_circle_outline,
  pending: marks.icon_waiting_circle_outline,
  finish: marks.icon_check_circle_outline,
  late: marks.icon_late,
  pause: marks.icon_more_circle_outline,
  reject: marks.icon_close_circle_outline,
}

export function StatusIcon({ status, size = 30 }: { status: number | undefined; size?: number }) {
  const { key, color } = statusOf(status)
  return icons[key]({ size, color })
}
