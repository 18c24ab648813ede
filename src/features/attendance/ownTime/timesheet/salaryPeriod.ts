/*
 * Turns a tab into the first and last ISO day of its salary period.
 */
import { type DateValue, isoDay } from '@/core/time/day'
import type { Period } from '@/services/hr/attendance/shift'
import { getDateWithBeginSalaryPeriod } from '@/services/hr/salaryPeriod'

export const ETab = { previous: 1, current: 2 } as const
export type ETab = (typeof ETab)[keyof typeof ETab]

/** Without a begin day the periods are calendar months. */
export function periodOfTab(tab: ETab, beginDay: number | undefined, today?: DateValue): Period {
  const periodOn = (day?: DateValue) => getDateWithBeginSalaryPeriod(beginDay || 1, day)
  const current = periodOn(today)
  // The day before the current period starts lies in the previous one: from 1 March it steps back
  // into February.
  const { date_from, date_to } = tab === ETab.current ? current : periodOn(current.date_from.subtract(1, 'day'))
  return { fromDate: isoDay(date_from), toDate: isoDay(date_to) }
}
