import { onPersonChange } from '@/core/forget'
import { dayjs } from '@/core/time/day'
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { QuickApproveScope, WorkFilter } from '@/services/hr/attendance/approval'
import type { Period } from '@/services/hr/attendance/shift'

export const filterKeys = ['departmentIds', 'jobtitleIds', 'employeeIds'] as const
export type FilterKey = (typeof filterKeys)[number]

/** What the approval list is narrowed to. A missing key means all. */
export type Condition = Period & Partial<Record<FilterKey, Choice>>

export const periodOf = ({ fromDate, toDate }: Period): Period => ({ fromDate, toDate })

export const periodText = ({ fromDate, toDate }: Period) =>
  [...new Set([fromDate, toDate])].map(day => dayjs(day).format('DD/MM/YYYY')).join(' - ')

export const queryOf = (condition: Condition): WorkFilter => ({
  employeeIds: condition.employeeIds?.id,
  departmentIds: condition.departmentIds?.id,
  jobtitleIds: condition.jobtitleIds?.id,
  ...periodOf(condition),
})

/** The quick approval names the same things differently, and knows no single employee. */
export const scopeOf = (condition: Condition): QuickApproveScope => ({
  ...periodOf(condition),
  departmentId: condition.departmentIds?.id,
  jobtitleId: condition.jobtitleIds?.id,
})

export const isSameCondition = (one: Condition, other: Condition) =>
  JSON.stringify(queryOf(one)) === JSON.stringify(queryOf(other))

/** Job title and employee belong to the department, and go with it. */
export const withChoice = (condition: Condition, key: FilterKey, entry?: Choice): Condition => ({
  ...(key === 'departmentIds' ? periodOf(condition) : condition),
  [key]: entry,
})

/** A bound that would pass the other one stops there. */
export function withBound(period: Period, bound: keyof Period, day: string): { period: Period; error?: string } {
  const asked = { ...period, [bound]: day }
  const { fromDate, toDate } = asked
  if (fromDate <= toDate) return { period: { fromDate, toDate } }
  return bound === 'fromDate'
    ? { period: { fromDate: toDate, toDate }, error: 'Ngày bắt đầu phải bé hơn hoặc bằng ngày kết thúc.' }
    : { period: { fromDate, toDate: fromDate }, error: 'Ngày kết thúc phải lớn hơn hoặc bằng ngày bắt đầu.' }
}

let kept: Condition | undefined
onPersonChange(() => {
  kept = undefined
})

export const keepCondition = (condition: Condition) => {
  kept = condition
}
/** What is chosen in it. The usual period isn't: it moves on at midnight. */
export const chosenIn = ({ fromDate, toDate, ...people }: Condition, usual: Period): Partial<Condition> =>
  fromDate === usual.fromDate && toDate === usual.toDate ? people : { ...people, fromDate, toDate }

/** The list opens with the people that it showed last, and the usual period. */
export const openingCondition = (usual: Period) => chosenIn({ ...kept, ...usual }, usual)
