import { type DateValue, dayjs, isoDay } from '@/core/time/day'
import type { Period } from '@/services/hr/attendance/shift'
import { dayInMonth } from '@/services/hr/salaryLock'

export const ETab = { previous: 1, current: 2 } as const
export type ETab = (typeof ETab)[keyof typeof ETab]

/** The salary period of a day. */
export function getDateWithBeginSalaryPeriod(beginDay: number, today?: DateValue) {
  const beginIn = (months: number) => dayInMonth(dayjs(today).startOf('month').add(months, 'month'), beginDay)
  const running = dayjs(today).isBefore(beginIn(0), 'day') ? -1 : 0
  return { date_from: beginIn(running), date_to: beginIn(running + 1).subtract(1, 'day') }
}

/** Without a begin day the periods are calendar months. */
export function periodOfTab(tab: ETab, beginDay: number | undefined, today?: DateValue): Period {
  const periodOn = (day?: DateValue) => getDateWithBeginSalaryPeriod(beginDay || 1, day)
  const current = periodOn(today)
  const { date_from, date_to } = tab === ETab.current ? current : periodOn(current.date_from.subtract(1, 'day'))
  return { fromDate: isoDay(date_from), toDate: isoDay(date_to) }
}
