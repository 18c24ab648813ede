import type { Dayjs } from 'dayjs'
import { type DateValue, dayjs } from './day.ts'

/*
 * Working time stands on real dates and is counted in whole minutes: a night shift is then a span like any other.
 * Clock times are "HH:mm" texts, an end before its start belongs to the next day, and hours come out last.
 */

/** Minutes since midnight; 0 without a time. */
export const formatTimeToInt = (time: string | null | undefined) => {
  const [hours = 0, minutes = 0] = (time ?? '').split(':').map(Number)
  return hours * 60 + minutes
}

/** The clock time so many minutes after midnight, also after the next one. */
export const exchangeMiddleTime = (minutes: number) => dayjs.utc(Math.round(minutes) * 60_000).format('HH:mm')

/** The day of a date at a clock time. */
export const setTimeForDate = (date: DateValue, time: string | null | undefined) =>
  dayjs(date).startOf('day').minute(formatTimeToInt(time))

type Span = { start: Dayjs; end: Dayjs }

export const spanBetween = (from: DateValue, to: DateValue): Span => {
  const start = dayjs(from).startOf('minute')
  const end = dayjs(to).startOf('minute')
  return { start, end: end.isBefore(start) ? end.add(1, 'day') : end }
}

/** A shift or break that begins on a day. */
export const spanOn = (day: DateValue, from: string | null | undefined, to: string | null | undefined) =>
  spanBetween(setTimeForDate(day, from), setTimeForDate(day, to))

export const minutesIn = ({ start, end }: Span) => end.diff(start, 'minute')

const sharedMinutes = (one: Span, other: Span) =>
  Math.max(0, Math.min(+one.end, +other.end) - Math.max(+one.start, +other.start)) / 60_000

/** How much of a daily break lies within a span; the break of a night shift may be the next day's. */
export const breakMinutes = (
  span: Span,
  breakBegin: string | null | undefined,
  breakEnd: string | null | undefined,
) => {
  if (!breakBegin || !breakEnd) return 0
  let minutes = 0
  for (let day = -1; day <= span.end.diff(span.start, 'day') + 1; day++) {
    minutes += sharedMinutes(span, spanOn(span.start.add(day, 'day'), breakBegin, breakEnd))
  }
  return minutes
}

/** The hours of a break within a time of work or leave; a missing end of that time is now. */
export const getHoursRelaxTime = (
  breakBegin: string | null | undefined,
  breakEnd: string | null | undefined,
  from?: DateValue,
  to?: DateValue,
) => breakMinutes(spanBetween(from ?? undefined, to ?? undefined), breakBegin, breakEnd) / 60

/** The clock time on the day where it lies nearest: who comes at 23:50 for 00:00 is early, not a day late. */
export const nearestTime = (moment: DateValue, time: string) => {
  const sameDay = setTimeForDate(moment, time)
  return sameDay.add(Math.round(dayjs(moment).diff(sameDay, 'day', true)), 'day')
}

/** The hours by which a moment lies after a time of the shift, else 0. */
export const getTimeKeepingOverShift = (dateTime: DateValue, shiftTime: string | null | undefined) =>
  dateTime && shiftTime
    ? Math.max(0, dayjs(dateTime).startOf('minute').diff(nearestTime(dateTime, shiftTime), 'minute')) / 60
    : 0

/** The hours between two clock times of one day: negative when the end comes first. */
export const RangeTime = (start: string | null | undefined, end: string | null | undefined) =>
  start && end ? (formatTimeToInt(end) - formatTimeToInt(start)) / 60 : 0

/** A number that is written without an exponent: one beyond 21 digits loses its last ones. */
export const toFixedExponential = (number: number) => {
  const exponent = Number(/e\+(\d+)/.exec(String(number))?.[1] ?? 0)
  return exponent > 20 ? number / 10 ** (exponent - 20) : number
}
