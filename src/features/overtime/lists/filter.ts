import { dayjs } from '@/core/time/day'
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { OvertimeCondition } from '@/services/hr/overtime'

export type DateRange = { from: string; to: string }

/** What a list is narrowed to. A missing key means all. */
export type Filter = DateRange & { status?: number; scheduleId?: number; departments?: Choice[]; employees?: Choice[] }

export const thisMonth = (): DateRange => ({
  from: dayjs().startOf('month').format('YYYY-MM-DD'),
  to: dayjs().endOf('month').format('YYYY-MM-DD'),
})

export const rangeText = ({ from, to }: DateRange) => [from, to].map(day => dayjs(day).format('DD/MM/YYYY')).join(' - ')

export const hasChoices = ({ status, scheduleId, departments, employees }: Filter) =>
  !!(status || scheduleId || departments?.length || employees?.length)

export const isFiltering = (filter: Filter) => hasChoices(filter) || rangeText(filter) !== rangeText(thisMonth())

const idsOf = (entries: Choice[] = []) => entries.flatMap(({ id }) => id || []).join(',') || undefined

export const conditionOf = ({ departments, employees, ...rest }: Filter, query: string): OvertimeCondition => ({
  ...rest,
  query,
  departmentId: idsOf(departments),
  employeeId: idsOf(employees),
})
