import { formatTime } from '@/core/time/formatTime'
import { timeSince } from '@/core/time/timeAgo'

/** "10 phút trước", "Hôm qua, 16:20", "10/06, 17:00", and with the year when it was another one. */
export function sentAt(time: string | null | undefined) {
  if (!time) return ''
  const day = formatTime(time, 'DD/MM/YYYY')
  if (day === 'Hôm nay') return `${timeSince(time)} trước`
  return `${day.replace(`/${new Date().getFullYear()}`, '')}, ${formatTime(time, 'HH:mm')}`
}
