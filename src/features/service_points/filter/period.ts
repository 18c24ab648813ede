import { type DateValue, dayjs, isoDay } from '@/core/time/day'
import type { CheckListFilter } from '../shared/filters'

/** Two days, "YYYY-MM-DD", both included. */
export type Days = { from?: string; to?: string }
type TimeLine = CheckListFilter['timeLine']

const asUtc = (time?: DateValue) => dayjs(time).utc().format('YYYY-MM-DDTHH:mm:ss[Z]')

/** A period with both ends: one without an end lasts until now. */
export const closed = (timeLine: TimeLine) =>
  timeLine?.timeFrom ? { timeFrom: timeLine.timeFrom, timeTo: timeLine.timeTo ?? asUtc() } : undefined

/** The days that somebody has chosen for a period. */
export function daysOf(timeLine: TimeLine): Days {
  const period = closed(timeLine)
  if (!period) return {}
  const { timeFrom, timeTo } = period
  return { from: isoDay(timeFrom), to: isoDay(timeTo) }
}

/** A period as a filter gives it to its list. */
export const timeLineOf = ({ from, to }: Days): TimeLine =>
  from && to ? { timeFrom: asUtc(from), timeTo: asUtc(dayjs(to).endOf('day')) } : null

/** The last month up to this evening: what lists about employees begin with. */
export const lastMonth = (): TimeLine => ({
  timeFrom: dayjs().subtract(1, 'month').startOf('day').toISOString(),
  timeTo: dayjs().endOf('day').toISOString(),
})

const longest = 180

/** The period after a day was tapped for one of its ends, and what to say where that day doesn't fit the other end. */
export function withEnd(days: Days, end: keyof Days, day: string): { days: Days; warning?: string } {
  const next = { ...days, [end]: day }
  const { from, to } = next
  if (!from || !to) return { days: next }
  if (from > to) {
    return end === 'from'
      ? { days: { from: to, to }, warning: 'Ngày bắt đầu phải bé hơn hoặc bằng ngày kết thúc' }
      : { days: { from, to: from }, warning: 'Ngày kết thúc phải lớn hơn hoặc bằng ngày bắt đầu' }
  }
  if (dayjs(to).diff(from, 'day') > longest) {
    return { days, warning: 'Khoảng thời gian lọc dữ liệu tối đa 6 tháng' }
  }
  return { days: next }
}
