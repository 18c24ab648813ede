import { formatLocalTime, formatTime, formatWeekDay } from '@/core/time/formatTime'
import type { Leave } from '@/services/hr/leave/leave'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { timeModeName } from '@/services/hr/leave/timeMode'

export const getAboutTime = (mode: unknown) => timeModeName(mode) ?? 'Chưa xác định'

/** "18/06 – 19/06", "Thứ Sáu, 19/06", and for a part of a day "13:00 – 17:00, 19/06". */
export function whenText(leave: Leave) {
  const { from, to } = shownTimes(leave)
  const [first, last] = [formatTime(from, 'DD/MM'), formatLocalTime(to, 'DD/MM')]
  if (leave.typeTimeLeave) return `${formatTime(from, 'HH:mm')} – ${formatLocalTime(to, 'HH:mm')}, ${first}`
  return first === last ? `${formatWeekDay(from)}, ${first}` : `${first} – ${last}`
}
