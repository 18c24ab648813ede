import { type DateValue, dayjs } from '@/core/time/day'

export type DateParts = { year: number; month: number; day: number }
export type DateLimits = { minYear?: number; maxYear?: number; minDate?: DateValue }

const daysOf = (year: number, month: number) => new Date(year, month, 0).getDate()
const upTo = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index)

/** What the wheels offer while `date` is chosen: latest year first, and nothing before `minDate`. */
export function offered({ year, month }: Pick<DateParts, 'year' | 'month'>, limits: DateLimits) {
  const first = limits.minDate ? dayjs(limits.minDate) : undefined
  const maxYear = limits.maxYear ?? dayjs().year()
  const minYear = Math.max(limits.minYear ?? maxYear - 9, first?.year() ?? 0)
  const isFirstYear = year === first?.year()
  const isFirstMonth = isFirstYear && month === first.month() + 1
  return {
    year: upTo(minYear, Math.max(minYear, maxYear)).reverse(),
    month: upTo(isFirstYear ? first.month() + 1 : 1, 12),
    day: upTo(isFirstMonth ? first.date() : 1, daysOf(year, month)),
  }
}

const nearest = (value: number, values: number[]) => Math.min(Math.max(value, Math.min(...values)), Math.max(...values))

/** The date itself, or the nearest one on offer. */
export function allowed(date: DateParts, limits: DateLimits): DateParts {
  const year = nearest(date.year, offered(date, limits).year)
  const month = nearest(date.month, offered({ year, month: date.month }, limits).month)
  return { year, month, day: nearest(date.day, offered({ year, month }, limits).day) }
}
