import { dayjs } from '@/core/time/day'
import { onCompanyClock } from '@/core/time/formatTime'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { countOfFilter } from '@/kit/lists/filterLines'
import type { OvertimeCondition } from '@/services/hr/overtime'
import { setupTime } from '@/services/hr/salaryPeriod'

export type DateRange = { from: string; to: string }

/** What a list is narrowed to. A missing key means all; `status` may list several, "2,3". */
export type Filter = DateRange & {
  status?: string
  scheduleId?: number
  departments?: Choice[]
  employees?: Choice[]
}

/** The month or year that lies `steps` from the present one, by the company's clock. */
export function wholeOf(unit: 'month' | 'year', steps = 0): DateRange {
  const day = onCompanyClock(Date.now()).add(steps, unit)
  return { from: day.startOf(unit).format('YYYY-MM-DD'), to: day.endOf(unit).format('YYYY-MM-DD') }
}
export const thisMonth = () => wholeOf('month')
/** An approver sees what is still to be paid, too. */
export const daysToApprove = (beginDay?: number) => ({ ...thisMonth(), from: setupTime(beginDay).fromDate })

export const rangeText = ({ from, to }: DateRange) => [from, to].map(day => dayjs(day).format('DD/MM/YYYY')).join(' - ')

const statusOfTab = { wait_handle: '1', handled: '2,3' }
export type ApprovalTab = keyof typeof statusOfTab

/** What a tab of the approver shows. Its filter begins with this. */
export const filterOfTab = (tab: ApprovalTab, days: DateRange): Filter => ({
  from: days.from,
  to: days.to,
  status: statusOfTab[tab],
})

const lines = { status: '', scheduleId: '', departments: '', employees: '' }

/** Whether more than the days differs from what the list shows by itself. */
export const hasChoices = (filter: Filter, start: Filter = thisMonth()) => countOfFilter(lines, filter, start) > 0

export const isFiltering = (filter: Filter, start: Filter = thisMonth()) =>
  hasChoices(filter, start) || rangeText(filter) !== rangeText(start)

const idsOf = (entries: Choice[] = []) => entries.flatMap(({ id }) => id || []).join(',') || undefined

export const conditionOf = ({ departments, employees, ...rest }: Filter, query: string): OvertimeCondition => ({
  ...rest,
  query,
  departmentId: idsOf(departments),
  employeeId: idsOf(employees),
})
