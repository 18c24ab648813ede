/** Two days as "YYYY-MM-DD", from the first to the second; empty texts are not chosen yet. */
export type DayRange = { first: string; second: string }

/** A tapped day begins a range, or ends the one that was begun, in whatever order. */
export function tapDay({ first, second }: DayRange, day: string): DayRange {
  if (!first || second) return { first: day, second: '' }
  return day < first ? { first: day, second: first } : { first, second: day }
}
