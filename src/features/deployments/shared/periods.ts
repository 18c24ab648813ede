import type { Dayjs } from 'dayjs'
import { type DateValue, dayjs } from '../../../core/time/day.ts'
import { onCompanyClock, readUtc } from '../../../core/time/formatTime.ts'
import { timeSince } from '../../../core/time/timeAgo.ts'

/** "05/03 08:00", with the year where it isn't this one or where the other end of the period lies in another. */
export function formatDateTime(date: DateValue, withTime: boolean, isSameYear: boolean) {
  const day = withTime ? readUtc(date) : onCompanyClock(date)
  const pattern = isSameYear && day.isSame(dayjs(), 'year') ? 'DD/MM' : 'DD/MM/YYYY'
  return day.format(withTime ? `${pattern} HH:mm` : pattern)
}

const isWholeDays = (start: DateValue, end: DateValue) =>
  onCompanyClock(start).format('HH:mm') === '00:00' && onCompanyClock(end).format('HH:mm') === '23:59'

/** "05/03 08:00 - 05/03 17:30"; for whole days without times, and for one whole day the day alone. */
export function formatCompletionTime(start: DateValue, end: DateValue) {
  if (!start || !end) return ''
  const withTime = !isWholeDays(start, end)
  if (!withTime && onCompanyClock(start).isSame(onCompanyClock(end), 'day')) return formatDateTime(end, false, true)
  const read = withTime ? readUtc : onCompanyClock
  const isSameYear = read(start).isSame(read(end), 'year')
  return [start, end].map(date => formatDateTime(date, withTime, isSameYear)).join(' - ')
}

/** At the head of a programme, where an icon follows: years only outside this one, and then no times. */
export function renderStrAndEnd(start: DateValue, end: DateValue) {
  if (!start || !end) return ''
  const isWhole = isWholeDays(start, end)
  const [first, last] = [start, end].map(isWhole ? onCompanyClock : readUtc) as [Dayjs, Dayjs]
  const isThisYear = [first, last].every(day => day.isSame(dayjs(), 'year'))
  const pattern = isThisYear ? `DD/MM${isWhole ? '' : ' HH:mm'}` : 'DD/MM/YYYY'
  return `${first.format(pattern)} - ${last.format(pattern)} `
}

const late = 3

/** 3 for a result after the end; null while there is none. */
export function checkStatusCompleted(completedDate: DateValue, endDate: DateValue) {
  if (!completedDate) return null
  return readUtc(completedDate).isAfter(readUtc(endDate)) ? late : undefined
}
export const isLate = (completedDate: DateValue, endDate: DateValue) =>
  checkStatusCompleted(completedDate, endDate) === late

/** Whether the start is still ahead. */
export const checkTimeStart = (start: DateValue) => !!start && dayjs().isBefore(readUtc(start))

/** "5 phút trước", for the entries of a history. */
export const checkTime = (time: DateValue, suffix = '') => `${timeSince(time) ?? ''}${suffix}`
