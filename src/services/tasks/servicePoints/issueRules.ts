import { type DateValue, dayjs } from '../../../core/time/day.ts'
import { EIssueStatus } from './codes.ts'

/** Labels and colours of issues in lists, by their status. */
export const status = ['', 'Mới', 'Chờ duyệt', 'Bị từ chối', 'Hoàn tất']
export const statusColor = ['', 'rgba(41, 121, 255, 0.8)', '#FDBD41', '#FC625D', '#30C894']

/** Whether the result came too late or, where one is still missing, the time has run out. Without a zone, times are local. */
export function CheckIssueIsLate(
  duration: DateValue,
  lastTimeSuccess: DateValue,
  status: number | undefined,
  now: DateValue = new Date(),
) {
  if (!duration) return false
  const isBefore = (time: DateValue) => dayjs(duration).isBefore(dayjs(time))
  if (status === EIssueStatus.New || status === EIssueStatus.Reject) return isBefore(now)
  const hasResult = status === EIssueStatus.WaitingForApproval || status === EIssueStatus.Complete
  return hasResult && !!lastTimeSuccess && isBefore(lastTimeSuccess)
}

/** The choices of a deadline, in order; the code of each is its place, from 1. */
export const deadlineLabels = [
  '1 tiếng',
  '2 tiếng',
  '4 tiếng',
  '8 tiếng',
  'Hết hôm nay',
  'Đến 12h trưa mai',
  'Hết ngày mai',
  'Khác',
]
/** The code for a time that somebody picked. */
export const otherDeadline = 8

/** When an issue is due, reckoned from now. For code 8 that is the picked time itself. */
export function getTimeLine(typeTime?: number, timeLine?: string, now: DateValue = new Date()) {
  const at = (days: number, hour: number, minute: number) =>
    dayjs(now).add(days, 'day').startOf('day').hour(hour).minute(minute).format()
  if (typeTime === 5) return at(0, 23, 59)
  if (typeTime === 6) return at(1, 12, 0)
  if (typeTime === 7) return at(1, 23, 59)
  if (typeTime === otherDeadline) return timeLine ?? ''
  return dayjs(now)
    .add([0, 1, 2, 4, 8][typeTime ?? 0] || 4, 'hour')
    .format()
}
