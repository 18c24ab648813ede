import { type DateValue, dayjs } from '@/core/time/day'

export type GridEvent = { startDate: DateValue; endDate: DateValue; color?: string; description?: string | null }
/** Minutes since midnight. */
export type Minutes = { from: number; to: number }
/** What one day has of an event. Among pieces that overlap, `layer` counts from the one at the bottom. */
export type Piece<Event> = Minutes & { event: Event; layer?: number }

const wholeDay = 24 * 60
/** Two seconds: so much may two events share without overlapping. */
const tolerance = 2 / 60

export function minutesOfDay(value: DateValue) {
  const time = dayjs(value)
  return time.hour() * 60 + time.minute() + time.second() / 60
}

/** The pieces of the events that touch this day, by their start. */
export function piecesOfDay<Event extends GridEvent>(events: readonly Event[], day: string) {
  const [midnight, nextMidnight] = [+dayjs(day), +dayjs(day).add(1, 'day')]
  const pieces: Piece<Event>[] = []
  for (const event of events) {
    const [start, end] = [+dayjs(event.startDate), +dayjs(event.endDate)]
    // Written so that a time that can't be read gives no piece either.
    if (!(start < nextMidnight && end >= start && (end > midnight || start === midnight))) continue
    pieces.push({
      event,
      from: start < midnight ? 0 : minutesOfDay(start),
      to: end >= nextMidnight ? wholeDay : minutesOfDay(end),
    })
  }
  // Of two that begin together the shorter lies on top, or it would be hidden.
  return withLayers(pieces.sort((one, other) => one.from - other.from || other.to - one.to))
}

function withLayers<Event>(pieces: Piece<Event>[]) {
  const groups: Piece<Event>[][] = []
  let latestEnd = Number.NEGATIVE_INFINITY
  for (const piece of pieces) {
    if (Math.round(piece.from * 60) < Math.round((latestEnd - tolerance) * 60)) groups.at(-1)!.push(piece)
    else groups.push([piece])
    latestEnd = Math.max(latestEnd, piece.to)
  }
  return groups.flatMap(group => (group.length > 1 ? group.map((piece, layer) => ({ ...piece, layer })) : group))
}

/**
 * The times that get a label, in minutes: those of the window, or of the whole day without one. The window grows
 * to hold every piece, or one at night would be out of reach; what lasts all day shows in any window.
 */
export function calculateTimes(timeStep: number, window: Minutes | undefined, pieces: Minutes[], labelsEnd = false) {
  const { from, to } = window && window.to > window.from ? window : { from: 0, to: wholeDay }
  const timed = pieces.filter(piece => piece.to - piece.from < wholeDay - 1)
  const first = Math.min(from, ...timed.map(piece => piece.from - (piece.from % timeStep)))
  const end = Math.max(labelsEnd ? to + 1 : to, ...timed.map(piece => piece.to))
  return Array.from({ length: Math.ceil(wholeDay / timeStep) }, (_, index) => index * timeStep).filter(
    time => time >= first && time < end,
  )
}
