import { get, gives } from '../../transport/operation.ts'
import type { Named, Shift } from '../attendance/shift.ts'
import type { Id } from '../employee.ts'
import type { LeavePerson } from './leave.ts'

export type LeaveType = Named & {
  type: number
  numOfLeaveDefault: number
  isAnualLeave: boolean
  isHourly: boolean
}

export const ELeaveUnit = { days: 0, months: 1 } as const

/** What is left of a type, in its unit. A type without a row has no limit. */
export type LeaveBalance = { leaveTypeId: number; leaveTypeName: string; usable: number | null; leaveTypeUnit: number }

export type LeaveApprover = Pick<LeavePerson, 'id' | 'userId' | 'fullName'> & {
  mainPosition?: { jobtitleName: string } | null
}

/** The terms on which somebody may take leave: types, balances, shifts, approvers, and what a period costs. */
export const leaveTermOperations = {
  /** The types that an employee may ask for. */
  leaveTypeEdit: get('hr', '/leaveType/leaveTypeEdit', (id: Id) => ({ id }), gives<{ data: { data: LeaveType[] } }>),
  /** All the company's types. */
  getLeaveTypes: get('hr', '/leaveType/getLeaveTypes', () => ({}), gives<{ data: Named[] }>),
  getSickTypes: get('hr', '/leaveType/getSickTypes', () => ({}), gives<{ data: Named[] }>),
  detailLeave: get(
    'hr',
    '/leaveBalance/detailLeave',
    (date?: string) => ({ date }),
    gives<{ data: { data: LeaveBalance[] } }>,
  ),
  /** The user's fixed shift, or else the usual one among those of the job. */
  getshiftleave: get(
    'hr',
    '/shift/getshiftleave',
    () => ({}),
    gives<{ data: { shiftId?: number; shift?: Shift | null; shiftName?: string; shiftDefaultId?: number } }>,
  ),
  userApproved: get('hr', '/employee/userApproved', () => ({}), gives<{ data: LeaveApprover[] }>),
  hrApproved: get('hr', '/employee/hrApproved', () => ({}), gives<{ data: LeaveApprover[] }>),
  getListFollower: get(
    'hr',
    '/employee/getListFollower',
    (query: string) => ({ query }),
    gives<{ data: { data: LeavePerson[] } }>,
  ),
  /** What a period costs, in the unit. `key` is the leave being edited, or 0; times are local "YYYY-MM-DD HH:mm". */
  getActualLeave: get(
    'hr',
    '/leave/getActualLeave',
    (
      timeLeaveType: number,
      key: Id,
      from: string,
      to: string,
      shiftId: Id | undefined,
      isHourly: boolean,
      leaveTypeUnit: number,
    ) => ({
      timeLeaveType,
      key,
      from,
      to,
      shiftId,
      isHourly,
      leaveTypeUnit,
    }),
    gives<{ data: { actuaLeave: number } }>,
  ),
  /** `isLock` true refuses, unlike the rule of the same name in salaryLock.ts. */
  checkLockSalary: get(
    'hr',
    '/salaryPeriod/checkLockSalary',
    (date: string) => ({ date }),
    gives<{ data: { isLock: boolean; messges: string } }>,
  ),
}
