import type { Timeframe } from '../../../core/time/shiftHours.ts'
import { get, gives } from '../../transport/operation.ts'
import type { Id } from '../employee.ts'

export type Named = { id: number; name: string }
/** Two local days "YYYY-MM-DD"; both belong to the period. */
export type Period = { fromDate: string; toDate: string }

export type Shift = Named & {
  /** Searched in order for the first that is flagged for a weekday. Their times are local "HH:mm". */
  timeframes: (Timeframe & { id: number })[] | null
  /** 1 to 7: which ways of approving a manager is offered. */
  approveType?: number
  /** Today's record can't be approved before its check-out. */
  isMustCheckout?: boolean
  /** A whole day of leave spans the shift's hours, not the calendar day. */
  leaveTimeBaseOnShift?: boolean
  shiftTypeId?: number
  applyEntities?: unknown[] | null
  isDefault?: boolean
}

/** Where and in which shift somebody works on a day. */
export type WorkingTimeConfig = {
  employeeId?: number
  departmentId?: number
  departmentName?: string
  shiftId?: number
  shiftName?: string
}

export const shiftOperations = {
  getList_shifts: get(
    'hr',
    '/shift/getList_shifts',
    () => ({}),
    gives<{ data: Shift[] | { data?: Shift[]; shift?: Shift[] | null } }>,
  ),
  /** The shifts of a department, the user's own without one. Not each of them has a frame for that day. Without a day, all that the user may work in. */
  getShiftJob: get(
    'hr',
    '/shift/getShiftJob',
    (day?: string, departmentId?: Id | null, isRPZK?: boolean) => ({ day, departmentId, isRPZK }),
    gives<{ data: Shift[] }>,
  ),
  getShiftTypes: get('hr', '/shift/getShiftTypes', () => ({}), gives<{ data: Named[] }>),
  getconfigtimeworkinginfo: get(
    'hr',
    '/schedule/getconfigtimeworkinginfo',
    (day: string) => ({ day }),
    gives<{ data: WorkingTimeConfig }>,
  ),
}
