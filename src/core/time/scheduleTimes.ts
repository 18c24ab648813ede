import { type DateValue, dayjs } from './day.ts'
import { getHoursRelaxTime, minutesIn, setTimeForDate, spanBetween } from './workTime.ts'

/* The times of a schedule's events, all of them local. */

const unitLengths = { weeks: 604_800_000, days: 86_400_000, hours: 3_600_000, minutes: 60_000, seconds: 1000 }

/** Years and months are those of the calendar, and a day that has begun counts. */
export function GetDiffBetwentDate(
  from: DateValue,
  to: DateValue,
  unit: keyof typeof unitLengths | 'years' | 'months',
) {
  const [start, end] = [dayjs(from), dayjs(to)]
  const years = end.year() - start.year()
  if (unit === 'years') return years
  if (unit === 'months') return years * 12 + end.month() - start.month()
  const length = (+end - +start) / unitLengths[unit]
  return unit === 'days' ? Math.ceil(length) : length
}

export const GetHoursRelaxTime = getHoursRelaxTime
export const getHourRelaxbetween = (from: string, to: string, breakBegin: string, breakEnd: string) =>
  getHoursRelaxTime(breakBegin, breakEnd, from, to)

/** A time alone is today's. */
export const parseDate = (value: DateValue, pattern: 'YYYY-MM-DD' | 'HH:mm' | 'YYYY-MM-DD HH:mm') => {
  if (pattern === 'HH:mm' && typeof value === 'string') return setTimeForDate(undefined, value).toDate()
  return dayjs(value)
    .startOf(pattern === 'YYYY-MM-DD' ? 'day' : 'minute')
    .toDate()
}

/** A bound for the picker of a start (1) or an end (2), in half hours. The two keep half an hour apart. */
export function mapSetTime(day: DateValue, minutes: number, kind: 1 | 2, isLowerBound: boolean) {
  const room = kind === 1 && !isLowerBound ? -30 : kind === 2 && isLowerBound ? 30 : 0
  return dayjs(day)
    .hour(Math.floor(minutes / 60))
    .minute((minutes % 60 ? 30 : 0) + room)
    .millisecond(0)
    .toDate()
}

type ShiftEvent = { start?: DateValue; end?: DateValue }

/** The part before midnight and the part after it. */
export function splitNightShifts({ start, end }: ShiftEvent) {
  if (!start || !end) return []
  const pattern = 'YYYY-MM-DD HH:mm:ss'
  return [
    { start, end: dayjs(start).endOf('day').format(pattern) },
    { start: dayjs(end).startOf('day').format(pattern), end },
  ]
}
export const splitNightShiftsRequest = ({ startDate, endDate }: { startDate?: DateValue; endDate?: DateValue }) =>
  splitNightShifts({ start: startDate, end: endDate })

type Break = { relaxBeginTime?: string; relaxEndTime?: string }

/** The break of an event's shift, as "HH:mm". */
export const handleConvertDataBreakShift = ({ shiftInformation }: { shiftInformation?: Break }): Break => ({
  relaxBeginTime: shiftInformation?.relaxBeginTime?.slice(0, 5),
  relaxEndTime: shiftInformation?.relaxEndTime?.slice(0, 5),
})

/** `totalTime` is in hours, with the break. */
export function getTextDateByShift(start: DateValue, end: DateValue) {
  const span = spanBetween(start, end)
  return { title: `${span.start.format('HH:mm')} - ${span.end.format('HH:mm')}`, totalTime: minutesIn(span) / 60 }
}
