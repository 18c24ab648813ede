/** Two days as "YYYY-MM-DD", from the first to the second; empty texts are not chosen yet. */
export type DayRange = { first: string; second: string }

/** A tapped day begins a range, or ends the one that was begun, in whatever order. */
export function tapDay({ first, second }: DayRange, day: string): DayRange {
  if (!first || second) return { first: day, second: '' }
  return day < first ? { first: day, second: first } : { first, second: day }
}

/** A text such as "07/2025/03" in the format "DD/YYYY/MM" as "2025-03-07"; nothing when it isn't a day. */
export function readDay(text: string | undefined, format: string) {
  const part = (name: string) => text?.slice(format.indexOf(name)).slice(0, name.length)
  const day = `${part('YYYY')}-${part('MM')}-${part('DD')}`
  return /^\d{4}-\d\d-\d\d$/.test(day) ? day : ''
}
