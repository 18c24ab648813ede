import { type DateValue, dayjs } from '@/core/time/day'
import type { Period } from '@/services/hr/attendance/shift'

export const ETab = { previous: 1, current: 2 } as const
export type ETab = (typeof ETab)[keyof typeof ETab]

/** The salary period of a day. A begin day that a month doesn't have rolls into the next month. */
export function getDateWithBeginSalaryPeriod(beginDay: number, today?: DateValue) {
  const anchor = dayjs(today).startOf('day').date(beginDay)
  return dayjs(today).isBefore(anchor, 'day')
    ? { date_from: anchor.subtract(1, 'month'), date_to: anchor.subtract(1, 'day') }
    : { date_from: anchor, date_to: anchor.add(1, 'month').subtract(1, 'day') }
}

/** Without a begin day the periods are calendar months. */
export function periodOfTab(tab: ETab, beginDay: number | undefined, today?: DateValue): Period {
  const { date_from, date_to } = getDateWithBeginSalaryPeriod(beginDay || 1, today)
  const [from, to] =
    tab === ETab.current ? [date_from, date_to] : [date_from.subtract(1, 'month'), date_from.subtract(1, 'day')]
  return { fromDate: from.format('YYYY-MM-DD'), toDate: to.format('YYYY-MM-DD') }
}
