import { get, gives } from '../../transport/operation.ts'
import type { Holiday, LeaveFull } from '../attendance/ownTime.ts'
import type { Named } from '../attendance/shift.ts'
import type { Timekeeping } from '../attendance/timekeeping.ts'
import type { Id } from '../employee.ts'
import type { EmployeeRequest } from '../employeeRequest.ts'

/* Times are local text without a zone, except what was clocked: that is UTC, as in every timekeeping. */

/** What a planned shift and a timekeeping both say of their shift. */
export type ShiftFacts = {
  start?: string
  end?: string
  /** Whose shift it is. */
  zeniId?: Id
  departmentId?: number
  description?: string
  typeShiftName?: string
  /** 2 is a special duty, drawn with a band that holds the icon `typeIcon`, 1 to 6. */
  typeShift?: number
  typeIcon?: number
  isNightShift?: boolean
  workingAreaId?: number
  /** "support" for somebody who is lent to the store. */
  typeUser?: string
}

export type PlannedShift = ShiftFacts & {
  id: number
  /** With the break. */
  totalHours?: number
  /** "HH:mm". */
  relaxBeginTime?: string
  relaxEndTime?: string
  /** One of `RPZKTypeShiftInfo`. */
  type?: number
  employeeTimekeeping?: Timekeeping | null
}

export type ScheduleRequest = Pick<
  EmployeeRequest,
  'id' | 'type' | 'status' | 'requestNote' | 'requestData' | 'requestDepartmentId'
> & { requester?: { zeniId?: Id } | null }

export type ScheduleOvertime = {
  id: number
  start: string
  end: string
  employee?: { zeniId?: Id; fullName?: string } | null
  approver?: { fullName?: string } | null
  approvedFrom?: string
  approvedTo?: string
  approvedDate?: string
  approveNote?: string | null
  /** Hours; the break is already taken off the total. */
  actualTotal?: number
  relaxTime?: number
  /** Ids of `SCHEDULE_ARRAY` and `REASON_OVERTIME`. */
  scheduleId?: number
  typeReason?: number | string
  reasonDetail?: string
}

export type WorkLists = {
  events?: PlannedShift[] | null
  /** Those that belong to no planned shift. */
  employeeTimekeepings?: (Timekeeping & ShiftFacts)[] | null
  requestCreateTimekeeping?: ScheduleRequest[] | null
  overtimes?: ScheduleOvertime[] | null
}

export type PersonalSchedule = WorkLists & {
  employeeLeaveFulls?: Pick<LeaveFull, 'id' | 'status' | 'reason' | 'from' | 'to' | 'shiftName'>[] | null
  holidays?: (Holiday & { reason?: string })[] | null
}

export type StoreEmployee = {
  id: number
  zeniId: Id
  fullName: string
  employeePosition?: { jobtitle?: { name?: string } | null } | null
}
export type StoreSchedule = WorkLists & { employees?: StoreEmployee[] | null }

export type WorkingArea = Named
/** When a store is at work, in minutes since midnight. */
export type WorkingWindow = { timeFrom?: number; timeTo?: number }

export const scheduleOperations = {
  /** Both ends are ISO texts in UTC. */
  getShift_personal_timeworking_mobile: get(
    'hr',
    '/schedule/getShift_personal_timeworking_mobile',
    (from: string, to: string) => ({ from, to }),
    gives<{ data: PersonalSchedule }>,
  ),
  /** All that touches a day "YYYY-MM-DD", or its week from Monday. */
  getShift_store: get(
    'hr',
    '/schedule/getShift_store',
    (departmentId: Id, date: string, isWeek: boolean) => ({ departmentId, date, isWeek }),
    gives<{ data: StoreSchedule }>,
  ),
  getWorkingAreas: get('hr', '/schedule/getWorkingAreas', () => ({}), gives<{ data: WorkingArea[] }>),
  /** Without a department: the user's own. */
  getWorkingWindow: get(
    'hr',
    '/schedule/getWorkingWindow',
    (departmentId?: Id) => ({ departmentId }),
    gives<{ data: WorkingWindow }>,
  ),
}
