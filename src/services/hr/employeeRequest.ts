import { type Done, get, gives, post } from '../transport/operation.ts'
import type { Id } from './employee.ts'

/** An employee asks a manager to decide on something they may not change alone. */
export type EmployeeRequest = {
  id: number
  /** 0 cancel a leave, 1 create work, 2 approve a denied leave, 3 approve work. */
  type: number
  /** 0 deleted, 1 waiting, 2 approved, 3 rejected. */
  status: number
  /** The employee's id within HR. */
  requesterId: number
  /** The leave or the timekeeping record concerned. */
  dataId: number | null
  requestNote: string
  requestApproveDate: string
  /** JSON text: the leave or the work itself. */
  requestData: string
  requestDepartmentId?: number
  requestShiftId?: number
  requestShiftName?: string
  /** UTC. */
  createdAt?: string
  approverNote?: string
}

export const EMPLOYEE_REQUEST_TYPE_CREATE_TIMEKEEPING = 1
export const EMPLOYEE_REQUEST_STATUS_CREATE = 1

export type NewEmployeeRequest = Pick<
  EmployeeRequest,
  'type' | 'status' | 'requesterId' | 'dataId' | 'requestNote' | 'requestApproveDate' | 'requestData'
> & { RequestDepartmentId?: number; RequestShiftId?: number }

type Filter = Partial<Record<'type' | 'status' | 'requesterId' | 'requestDepartmentId' | 'requestShiftId', Id>> & {
  requestApproveDate?: string
}

export const employeeRequestOperations = {
  /** What waits for the user's decision. */
  getCountRequest: get(
    'hr',
    '/employeeRequest/getCountRequest',
    () => ({}),
    gives<{ data: { requestCount?: number; leaveCount?: number } }>,
  ),
  /** Sends a request of any type, in spite of its name. */
  suggestRemoveLeave: post(
    'hr',
    '/employeeRequest/suggestRemoveLeave',
    (body: NewEmployeeRequest) => body,
    gives<Done>,
  ),
  getListEmployeeRequest: get(
    'hr',
    '/employeerequest/getbyfilter?type=:type&status=:status&requestApproveDate=:requestApproveDate&requesterId=:requesterId&requestDepartmentId=:requestDepartmentId&requestShiftId=:requestShiftId',
    (filter: Filter) => filter,
    gives<{ data: EmployeeRequest[] }>,
  ),
}
