import { dayjs } from '@/core/time/day'
import { readUtc } from '@/core/time/formatTime'
import { ConvertNumberToStrTime } from '@/core/time/hoursText'
import type { BookingEvent, BookingModel, BookingRepeat, Resource } from '@/services/ic/booking'

/** When a booking is, while a form works on it: 9.5 is 9:30. Past midnight the hours go on counting. */
export type DataTime = {
  /** "YYYY-MM-DD" */
  date: string
  startHour: number
  endHour: number
}

type Timed = Pick<BookingEvent, 'startTime' | 'endTime'>

/** A time that is missing is none, and not now. */
export const momentOf = (time: string | null | undefined) => readUtc(time ?? null)

export const timeOf = ({ startTime, endTime }: Timed): DataTime => {
  const [start, end] = [momentOf(startTime), momentOf(endTime)]
  const hourOf = (time: typeof start) => time.hour() + time.minute() / 60
  const nights = end.startOf('day').diff(start.startOf('day'), 'day')
  return { date: start.format('YYYY-MM-DD'), startHour: hourOf(start), endHour: hourOf(end) + 24 * nights }
}

export const hourFrom = (date: string, startHour: number): DataTime => ({ date, startHour, endHour: startHour + 1 })

/** The next hour of today, also in place of a day that is over; nine o'clock on a later one. */
export function newTime(date: string): DataTime {
  const now = dayjs()
  return now.isBefore(date, 'day')
    ? hourFrom(date, 9)
    : hourFrom(now.format('YYYY-MM-DD'), Math.min(23, now.hour() + 1))
}

/** "9:30" for 9.5 */
export const hourText = (hours: number) =>
  Number.isNaN(hours) ? '--' : ConvertNumberToStrTime(hours % 24).replace(/^0/, '')
/** 9.5 for "09:30" */
export const hourOf = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  return hours + minutes / 60
}

/**
 * The times after one of them was picked as "HH:mm". An end at 00:00 is the day's end, and what goes on after midnight
 * may do so. A later start takes the end along, as far as the day goes; an end that isn't later than the start changes
 * nothing.
 */
export function withHour(time: DataTime, which: 'startHour' | 'endHour', picked: string): DataTime | undefined {
  const hour = hourOf(picked)
  if (which === 'startHour') {
    const length = time.endHour - time.startHour
    return { ...time, startHour: hour, endHour: hour < time.endHour ? time.endHour : Math.min(24, hour + length) }
  }
  const isNextDay = time.endHour > 24 && hour <= time.startHour
  const endHour = isNextDay ? hour + 24 : hour || 24
  return time.startHour < endHour ? { ...time, endHour } : undefined
}

/** What is over can't be booked. A meeting that has begun can. */
export const isOver = ({ date, endHour }: DataTime) =>
  !dayjs(date)
    .minute(endHour * 60)
    .isAfter(dayjs())

/** What the services are sent; nothing while there is nothing to book or no time for it. */
export function configParams(
  { date, startHour, endHour }: DataTime,
  repeat: BookingRepeat,
  itemSelect: Resource | undefined,
  note: string,
  listGuests: number[],
): BookingModel | undefined {
  if (!itemSelect || !(startHour < endHour)) return undefined
  const at = (hours: number) =>
    dayjs(date)
      .minute(Math.round(hours * 60))
      .format()
  return {
    resourceId: itemSelect.id,
    startTime: at(startHour),
    endTime: at(endHour),
    repeat,
    listGuests,
    note: note.trim(),
  }
}
