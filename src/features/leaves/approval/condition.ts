import { dayjs } from '@/core/time/day'
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { SupervisorLeaveFilter } from '@/services/hr/leave/leave'

/** The days are "YYYY/MM/DD". */
export type Condition = {
  valueFromDate: string
  valueToDate: string
  leaveType?: Choice
  departments: Choice[]
  jobPosition?: Choice
}

/** Leave is asked for ahead, so the next month belongs to it. */
export const defaultCondition = (): Condition => ({
  valueFromDate: dayjs().startOf('month').format('YYYY/MM/DD'),
  valueToDate: dayjs().add(1, 'month').endOf('month').format('YYYY/MM/DD'),
  departments: [],
})

export const checkEnableBtn = ({ valueFromDate, valueToDate }: Condition) => valueFromDate <= valueToDate

export function queryOf(status: number, condition?: Condition): SupervisorLeaveFilter {
  if (!condition) return { status }
  return {
    status,
    leavetype: condition.leaveType?.id,
    departmentId: condition.departments.map(({ id }) => id).join(',') || undefined,
    positionId: condition.jobPosition?.id,
    from: condition.valueFromDate,
    to: condition.valueToDate,
  }
}
