import { type DateValue, dayjs } from '@/core/time/day'

/* A week is named by its Monday, "YYYY-MM-DD". */

export const weekOf = (day: DateValue) => dayjs(day).startOf('week').format('YYYY-MM-DD')
export const addWeeks = (day: string, count: number) => dayjs(day).add(count, 'week').format('YYYY-MM-DD')
export const daysOfWeek = (week: string) =>
  Array.from({ length: 7 }, (_, index) => dayjs(week).add(index, 'day').format('YYYY-MM-DD'))

/** Two weeks on either side of the shown one are kept ready; at an edge the next four are fetched together. */
export function weeksToLoad(shown: string, has: (week: string) => boolean) {
  const run = (first: number, length: number) => Array.from({ length }, (_, index) => addWeeks(shown, first + index))
  if (!has(shown)) return run(-2, 5)
  const missing = [1, -1, 2, -2].find(offset => !has(addWeeks(shown, offset)))
  return missing ? run(missing > 0 ? missing : missing - 3, 4) : []
}

/** "Tháng 5", and "Tháng 5 - Tháng 6" for a week in two months. */
export function formatCalendarHeader(dates: DateValue[], format: string) {
  if (!dates.length) return ''
  const [first, last] = [dayjs(dates[0]), dayjs(dates.at(-1))]
  const nameOf = (day: typeof first) => `Tháng ${day.month() + 1}`
  if (first.isSame(last, 'month')) return nameOf(first)
  const hasLongMonth = format.includes('Mo') || format.split('M').length > 2
  return hasLongMonth || first.year() !== last.year() ? `${nameOf(first)} - ${nameOf(last)}` : `  ${nameOf(last)}`
}
