import type { Dayjs } from 'dayjs'
import { type DateValue, dayjs } from './day.ts'

/*
 * Working time stands on real dates and is counted in whole minutes: a night shift is then a span like any other.
 * Clock times are "HH:mm" texts, an end before its start belongs to the next day, and hours come out last.
 */

/** Minutes since midnight; 0 without a time. */
export const formatTimeToInt = (time: string | null | undefined) => {
  const [hours = 0, minutes = 0] = (time ?? '').slice(0, 5).split(':').map(Number)
  return hours * 60 + minutes
}

/** The clock time so many minutes after midnight, also after the next one. */
export const exchangeMiddleTime = (minutes: number) => dayjs.utc(Math.round(minutes) * 60_000).format('HH:mm')

/** The day of a date at a clock time. */
export const setTimeForDate = (date: DateValue, time: string | null | undefined) =>
  dayjs(date).startOf('day').minute(formatTimeToInt(time))

export type Span = { start: Dayjs; end: Dayjs }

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

/** By how many hours somebody may come early for a shift of the next date. */
const earliestHours = 3

/**
 * The shift on real dates for which somebody checked in: a night is the one that began nearest, any other shift that
 * of the same date, however late it is. A UTC check-in goes through `clockedAt` first.
 */
export const shiftWindow = (checkIn: DateValue, from: string, to: string) => {
  const sameDay = spanOn(checkIn, from, to)
  if (!sameDay.end.isSame(sameDay.start, 'day')) return spanOn(nearestTime(checkIn, from), from, to)
  const nextDay = spanOn(sameDay.start.add(1, 'day'), from, to)
  return nextDay.start.diff(checkIn, 'hour', true) <= earliestHours ? nextDay : sameDay
}

/** A clock time on the date where it lies within the shift, or nearest to it. */
export const timeInWindow = (shift: Span, time: string) =>
  nearestTime(shift.start.add(minutesIn(shift) / 2, 'minute'), time)

/** Two clock times chosen for a shift, on real dates. */
export const spanInWindow = (shift: Span, from: string, to: string) => spanOn(timeInWindow(shift, from), from, to)

const minutesAfter = (later: DateValue, earlier: DateValue) =>
  later && earlier ? Math.max(0, dayjs(later).startOf('minute').diff(dayjs(earlier).startOf('minute'), 'minute')) : 0

export const lateMinutes = (shift: Span, checkIn: DateValue) => minutesAfter(checkIn, shift.start)
export const earlyMinutes = (shift: Span, checkOut: DateValue) => minutesAfter(shift.end, checkOut)
export const minutesPastEnd = (shift: Span, checkOut: DateValue) => minutesAfter(checkOut, shift.end)

/** What was clocked, cut to the shift; a missing time is the shift's. Work wholly outside it leaves no minute. */
export const clampToWindow = (shift: Span, checkIn: DateValue, checkOut: DateValue): Span => {
  const start = shift.start.add(lateMinutes(shift, checkIn), 'minute')
  const end = shift.end.subtract(earlyMinutes(shift, checkOut), 'minute')
  return { start, end: end.isBefore(start) ? start : end }
}

/** A span without the part of the break that lies in it. */
export const workedMinutes = (span: Span, breakBegin?: string | null, breakEnd?: string | null) =>
  minutesIn(span) - breakMinutes(span, breakBegin, breakEnd)

/** The halves of a shift lie round its break, or meet in its middle. */
export const halvesOf = (shift: Span, breakBegin?: string | null, breakEnd?: string | null): [Span, Span] => {
  const middle = shift.start.add(Math.round(minutesIn(shift) / 2), 'minute')
  const pause =
    breakBegin && breakEnd && breakMinutes(shift, breakBegin, breakEnd)
      ? spanInWindow(shift, breakBegin, breakEnd)
      : { start: middle, end: middle }
  return [
    { start: shift.start, end: pause.start },
    { start: pause.end, end: shift.end },
  ]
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
