/*
 * Keeps the approver's narrowing in three shapes and converts between them. Condition is what the
 * screens pass around, the filter is what the form edits, and the query is what the service is
 * asked. The form's lines are defined once, and the filter's type is derived from them.
 */
import { dataOf } from '@/core/load/result'
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { Filter, FilterChoice, FilterLines } from '@/kit/lists/filterLines'
import { VelmoraHr } from '@/services/hr'
import type { SupervisorLeaveFilter } from '@/services/hr/leave/leave'

/** The days are "YYYY/MM/DD". */
export type Condition = {
  valueFromDate?: string
  valueToDate?: string
  leaveType?: Choice
  /**
   * Sent as one comma-joined text. An empty list gives "" and is left out as undefined.
   */
  departments?: Choice[]
  jobPosition?: Choice
}

type Choices = Promise<FilterChoice[]>

/**
 * satisfies checks the shape but keeps the exact keys, which LeaveFilter is built from.
 */
export const lines = {
  days: { title: 'Ngày nghỉ', isPeriod: true },
  leaveType: { title: 'Loại phép', isSingle: true, load: async (): Choices => dataOf(await VelmoraHr.getLeaveTypes()) },
  departments: { title: 'Đơn vị', load: async (): Choices => dataOf(await VelmoraHr.getApproveDepartments()) },
  jobPosition: {
    title: 'Chức danh',
    isSingle: true,
    load: async (): Choices => dataOf(await VelmoraHr.getJobtitleList()),
  },
} satisfies FilterLines

type LeaveFilter = Filter<typeof lines>

const withSlashes = (day?: string) => day?.replaceAll('-', '/')
const withDashes = (day?: string) => day?.replaceAll('/', '-')

/**
 * The filter holds choices as lists, so a single choice is wrapped. The days are present even when
 * both ends are undefined.
 */
export const filterOf = ({ valueFromDate, valueToDate, ...chosen }: Condition = {}): LeaveFilter => ({
  days: { from: withDashes(valueFromDate), to: withDashes(valueToDate) },
  leaveType: chosen.leaveType && [chosen.leaveType],
  departments: chosen.departments,
  jobPosition: chosen.jobPosition && [chosen.jobPosition],
})

/**
 * An empty filter still gives an object, so callers test it with countOfFilter.
 */
export const conditionOf = ({ days, leaveType, departments, jobPosition }: LeaveFilter): Condition => ({
  valueFromDate: withSlashes(days?.from),
  valueToDate: withSlashes(days?.to),
  leaveType: leaveType?.[0],
  departments,
  jobPosition: jobPosition?.[0],
})

/** What a tab shows, and what of it a condition leaves. */
export const queryOf = (status: number, condition: Condition = {}): SupervisorLeaveFilter => ({
  status,
  leavetype: condition.leaveType?.id,
  departmentId: condition.departments?.map(({ id }) => id).join(',') || undefined,
  positionId: condition.jobPosition?.id,
  from: condition.valueFromDate,
  to: condition.valueToDate,
})
