import { type Done, get, gives, type Page, post } from '../../transport/operation.ts'
import type { LeaveFull } from '../attendance/ownTime.ts'
import type { Period } from '../attendance/shift.ts'
import type { Id } from '../employee.ts'
import type { EmployeeRequest } from '../employeeRequest.ts'

/** A colleague as a leave names them. `id` is the id within HR, `userId` the employee code. */
export type LeavePerson = {
  id: number
  zeniId: number
  userId: string
  fullName: string
  jobtitleName?: string
  photo?: string
}

/** A leave, whole. `from` and `to` carry their zone. One that was cancelled has the status of a denied one. */
export type Leave = LeaveFull & {
  leaveTypeId: number
  shiftId?: number
  departmentId?: number
  isHourly: boolean
  sickType?: number
  employee: LeavePerson | null
  employeeDepartmentName?: string
  employeeJobTitleName?: string
  approverId?: number
  approver?: LeavePerson | null
  approverZeniId?: number
  follower?: { employeeName?: string; employee: LeavePerson | null }[] | null
  /** The requests that its owner has raised on it, decided ones too, the latest first. */
  requestLeave?: EmployeeRequest[] | null
  commentToken?: string
}

/** What the owner writes. Times are local "YYYY-MM-DD HH:mm". */
export type LeaveBody = {
  from: string
  to: string
  leaveTypeId?: number
  timeLeaveType: number
  isHourly: boolean
  actualLeavingTime: number
  reason: string
  shiftId?: number
  approverId?: number
  departmentId?: number
  sickType?: number
  follower: { EmployeeId: number; Employees: object }[]
}

/** `departmentId` lists ids, "7,9"; `positionId` is a job title; the days are "YYYY/MM/DD". */
export type SupervisorLeaveFilter = {
  status: number
  leavetype?: Id
  departmentId?: string
  positionId?: Id
  from?: string
  to?: string
}

const byId = (id: Id) => ({ id })
const withNote = (id: Id, note: string) => ({ id, note })

export const leaveOperations = {
  /** With `isSplit`, what exceeds the balance becomes a second, unpaid leave. */
  createLeave: post(
    'hr',
    '/leave/createLeave',
    (body: LeaveBody, isSplit: boolean) => ({ ...body, isSplit }),
    gives<Done>,
  ),
  updateLeave: post(
    'hr',
    '/leave/updateLeave',
    (id: Id, body: LeaveBody, isSplit: boolean) => ({ id, ...body, isSplit }),
    gives<Done>,
  ),
  removeLeave: post('hr', '/leave/removeLeave', byId, gives<Done>),
  /** The user's own leaves that touch the period, unpaged. */
  leaveHistory: get('hr', '/leave/history', (period: Period) => period, gives<{ data: { data: Leave[] } }>),
  meLeaveDetail: get('hr', '/leave/meLeaveDetail', byId, gives<{ data: Leave }>),
  getDetailOfMyLeave: get('hr', '/leave/getDetailOfMyLeave', byId, gives<{ data: Omit<Leave, 'id'> }>),

  getSupervisorLeaves: get(
    'hr',
    '/leave/getSupervisorLeaves',
    (filter: SupervisorLeaveFilter, page: number) => ({ ...filter, page }),
    gives<Page<Leave>>,
  ),
  /** Fails for everybody who can't decide on it. */
  getLeavesDeatail: get('hr', '/leave/getLeavesDeatail', byId, gives<{ data: Leave }>),
  /** The subject of an employee request. */
  getDetailLeaveRequest: get('hr', '/leave/getDetailLeaveRequest', byId, gives<{ data: Leave }>),
  getLeavesApprove: post('hr', '/leave/getLeavesApprove', withNote, gives<Done>),
  /** Cancels a leave that was approved. */
  getLeavesReject: post('hr', '/leave/getLeavesReject', withNote, gives<Done>),
  /** Approves a leave that was denied. */
  putLeavesApprove: post(
    'hr',
    '/leave/putLeavesApprove',
    (id: Id, body: { Follower: unknown[]; LeaveTypeId: number; approverNote: string }) => ({ id, ...body }),
    gives<Done>,
  ),
}
