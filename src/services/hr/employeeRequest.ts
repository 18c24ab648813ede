import { type Done, get, gives, type Page, post } from '../transport/operation.ts'
import type { DetailApproval } from './attendance/approval.ts'
import type { Id } from './employee.ts'

/** An employee asks a manager to decide on something they may not change alone. */
export type EmployeeRequest = {
  id: number
  type: RequestType
  /** Not on the scale of timekeeping records. */
  status: RequestStatus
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
  /** Of a request about work. One about a leave shares the leave's thread. */
  commentToken?: string
  /** Only where a manager or a schedule reads it. `userId` is the employee code. */
  requester?: {
    zeniId: number
    fullName?: string
    userId?: string
    jobtitleName?: string
    departmentName?: string
  } | null
}

/** In the order in which filters show them. No screen raises or decides the last three. */
export const ERequestType = {
  CREATE_TIMEKEEPING: 1,
  APPROVE_TIMEKEEPING: 3,
  REJECT_LEAVE: 0,
  APPROVE_LEAVE: 2,
  CHANGE_SHIFT: 4,
  APPROVE_CHANGE_SHIFT: 5,
  RESET_PASS: 6,
} as const
export type RequestType = (typeof ERequestType)[keyof typeof ERequestType]
export const ERequestStatus = { DELETE: 0, CREATE: 1, APPROVED: 2, REJECT: 3 } as const
export type RequestStatus = (typeof ERequestStatus)[keyof typeof ERequestStatus]

export const EMPLOYEE_REQUEST_TYPE_CREATE_TIMEKEEPING = ERequestType.CREATE_TIMEKEEPING
export const EMPLOYEE_REQUEST_STATUS_CREATE = ERequestStatus.CREATE

export type NewEmployeeRequest = Pick<
  EmployeeRequest,
  'type' | 'status' | 'requesterId' | 'dataId' | 'requestNote' | 'requestApproveDate' | 'requestData'
> & { RequestDepartmentId?: number; RequestShiftId?: number }

/** The service reads the first letter of these three in either case. `requestShiftId` is 0 for work without a shift. */
export type SentEmployeeRequest = Omit<NewEmployeeRequest, 'requestData'> &
  Pick<EmployeeRequest, 'requestDepartmentId' | 'requestShiftId'> & { requestData?: string; RequestData?: string }

/** `query` is an employee's code or name; null means all. */
export type RequestCondition = {
  page: number
  page_size: number
  query: string
  type: number | null
  jobtitleId: Id | null
  departmentId: Id | null
}

export type RequestDecision = { ApproverNote: string; Id: Id; RequestData?: null; Status: number }

/** The times of a timekeeping record that a request has asked for. */
export type TimeApproval = Partial<DetailApproval> &
  Pick<DetailApproval, 'ApproveStart' | 'ApproveEnd' | 'ApproveOTs' | 'Note' | 'Status'>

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
    (body: SentEmployeeRequest) => body,
    gives<Done>,
  ),
  postLeaveRequest: post('hr', '/employeeRequest/postLeaveRequest', (body: SentEmployeeRequest) => body, gives<Done>),
  /** Those that the user decides or has decided. */
  getListRequest: get(
    'hr',
    '/employeeRequest/getListRequest',
    (condition: RequestCondition) => condition,
    gives<Page<EmployeeRequest>>,
  ),
  getRequestById: get('hr', '/employeeRequest/getRequestById', (id: Id) => ({ id }), gives<{ data: EmployeeRequest }>),
  /** Sets the status alone: what an approval brings about is a call of its own, made before this one. */
  putEmployeeRequest: post('hr', '/employeeRequest/putEmployeeRequest', (body: RequestDecision) => body, gives<Done>),
  postApproveRequestTypeTime: post(
    'hr',
    '/timekeeping/postApproveRequestTypeTime',
    (body: TimeApproval, timekeepingId: Id) => ({ ...body, timekeepingId }),
    gives<Done>,
  ),
  getListEmployeeRequest: get(
    'hr',
    '/employeerequest/getbyfilter?type=:type&status=:status&requestApproveDate=:requestApproveDate&requesterId=:requesterId&requestDepartmentId=:requestDepartmentId&requestShiftId=:requestShiftId',
    (filter: Filter) => filter,
    gives<{ data: EmployeeRequest[] }>,
  ),
}
