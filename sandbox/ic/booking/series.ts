import type { BookingModel } from '../../../src/services/ic/booking.ts'
import { isRepeatedOn } from '../../../src/services/ic/bookingRepeat.ts'

type Timed = Pick<BookingModel, 'startTime' | 'endTime'>
/** What one date may have of its own. */
export type Occurrence = Timed & Pick<BookingModel, 'resourceId' | 'listGuests' | 'note'>

export type Series = Occurrence & {
  id: number
  createdBy: number
  repeat: BookingModel['repeat']
  /** Dates that differ from the rest, by the day on which the rule puts them. Nothing: cancelled. */
  own: Record<string, Occurrence | undefined>
}

const hour = 3_600_000
/** The day of a time in Vietnam. */
export const dayOf = (time: string) => new Date(Date.parse(time) + 7 * hour).toISOString().slice(0, 10)
export const clockOf = (time: string) => new Date(Date.parse(time) + 7 * hour).toISOString().slice(11, 16)
export const addDays = (day: string, count: number) =>
  new Date(Date.parse(day) + count * 24 * hour).toISOString().slice(0, 10)
export const daysFrom = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / (24 * hour)

export const movedBy = (days: number, { startTime, endTime }: Timed): Timed => {
  const move = (time: string) => new Date(Date.parse(time) + days * 24 * hour).toISOString()
  return { startTime: move(startTime), endTime: move(endTime) }
}

export const onDay = ({ resourceId, listGuests, note, ...series }: Series, day: string): Occurrence => ({
  resourceId,
  listGuests,
  note,
  ...movedBy(daysFrom(dayOf(series.startTime), day), series),
})

/** The dates of a booking that begin from one day to another. */
export function datesOf(series: Series, from: string, to: string): Occurrence[] {
  const first = dayOf(series.startTime)
  const start = from > first ? from : first
  const days = Array.from({ length: Math.max(0, daysFrom(start, to) + 1) }, (_, index) => addDays(start, index))
  return [
    ...days
      .filter(day => !(day in series.own) && isRepeatedOn(series.repeat, first, day))
      .map(day => onDay(series, day)),
    ...Object.values(series.own).filter(one => !!one && dayOf(one.startTime) >= from && dayOf(one.startTime) <= to),
  ] as Occurrence[]
}

/** The day on which the rule puts what stands on this one; nothing when the booking isn't there. */
export function ruledDay(series: Series, day: string) {
  const moved = Object.entries(series.own).find(([, one]) => one && dayOf(one.startTime) === day)
  if (moved) return moved[0]
  return !(day in series.own) && isRepeatedOn(series.repeat, dayOf(series.startTime), day) ? day : undefined
}

const weekdayOf = (day: string) => new Date(day).getUTCDay()

/**
 * The whole series, changed on the date that stands on `day`: the others move by as many days, and keep what is their
 * own. Of several weekdays only that one moves. Another kind of rule begins on that date.
 */
export function changeSeries(series: Series, changes: BookingModel, day: string): Series {
  if (changes.repeat.type !== series.repeat.type) return { ...series, ...changes, own: {} }
  const newDay = dayOf(changes.startTime)
  const changedDay = ruledDay(series, day)
  const isAlone = series.repeat.daysOfWeek!.length < 2
  const moved = (ruled: string) =>
    isAlone || weekdayOf(ruled) === weekdayOf(changedDay ?? day) ? addDays(ruled, daysFrom(day, newDay)) : ruled
  const own = Object.entries(series.own).filter(([ruled]) => ruled !== changedDay)
  return {
    ...series,
    ...changes,
    ...movedBy(daysFrom(newDay, moved(dayOf(series.startTime))), changes),
    own: Object.fromEntries(own.map(([ruled, one]) => [moved(ruled), one])),
  }
}
