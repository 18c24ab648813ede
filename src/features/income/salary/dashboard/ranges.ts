import { dayjs } from '@/core/time/day'
import { dayText, readUtc } from '@/core/time/formatTime'
import type { MonthIncome, SalaryPeriod, SalaryRange } from '@/services/hr/salary'

const dayFormat = 'YYYY-MM-DD'

export const getYearNow = () => dayjs().year()
export const getMonthNow = () => dayjs().month() + 1
export const nowString = () => dayjs().format(dayFormat)

/** Nobody has pay from before the first period, nor from before their first day. */
export function getFirstDateSalary(periods: SalaryPeriod[], startWorkingDate?: string | null) {
  const inOrder = (dates: (string | null | undefined)[]) =>
    dates.filter((date): date is string => !!date).sort((one, other) => readUtc(one).diff(readUtc(other)))
  return inOrder([inOrder(periods.map(({ fromDate }) => fromDate))[0], startWorkingDate]).at(-1)
}

/** How far the wheels and the calendar go back. */
export function limitsOf(startDateSalary: string | null) {
  const minDate = dayText(startDateSalary, dayFormat) || undefined
  const maxYear = getYearNow()
  return { minDate, maxYear, minYear: minDate ? Math.min(dayjs(minDate).year(), maxYear) : maxYear - 10 }
}

/** A period is named after the month in which most of it lies: one from 26 December counts to January. */
export const monthOfPeriod = (fromDate: string) => readUtc(fromDate).add(15, 'day')

export const EFilterDashboard = { All: 'all', ByYear: 'ByYear', SixMonth: 'SixMonth' } as const
export type DashboardFilter = (typeof EFilterDashboard)[keyof typeof EFilterDashboard]

/** Of months that stand the latest first. */
export function filterMonths(months: MonthIncome[], filter: DashboardFilter, year: number) {
  if (filter === EFilterDashboard.SixMonth) return months.slice(0, 6)
  return filter === EFilterDashboard.All ? months : months.filter(one => monthOfPeriod(one.fromDate).year() === year)
}

/** In percent, to one decimal. There is none against a month that brought nothing. */
export const changeOf = (total = 0, before = 0) =>
  before > 0 ? Math.round(((total - before) / before) * 1000) / 10 || 0 : undefined

export const lastDays = (count: number): SalaryRange => ({
  fromDate: dayjs()
    .add(1 - count, 'day')
    .format(dayFormat),
  toDate: nowString(),
})

export const lastMonths = (count: number): SalaryRange => ({
  fromDate: dayjs()
    .add(1 - count, 'month')
    .format('YYYY-MM-01'),
  toDate: dayjs().endOf('month').format(dayFormat),
})

export const wholeYear = (year: number): SalaryRange => ({ fromDate: `${year}-01-01`, toDate: `${year}-12-31` })

export const rangeText = ({ fromDate, toDate }: SalaryRange) =>
  [...new Set([fromDate, toDate || fromDate])].map(day => dayjs(day).format('DD/MM/YYYY')).join(' - ')
