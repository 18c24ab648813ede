import { SerializeParam } from '../../../core/text/query.ts'
import { type Done, get, getPrivate, gives, post } from '../../transport/operation.ts'
import type { Colleague, Id } from '../employee.ts'
import type { Named, Period } from './shift.ts'
import type { OverTimeCheckIn, OverTimeEntry, Timekeeping, TimekeepingDetail } from './timekeeping.ts'

export const EApproveStatus = { approve: 3, reject: 4 } as const

/** One employee's records of a period. */
export type EmployeeWorks = {
  zeniId: number
  fullName: string
  userId: string
  timekeepingApproves?: Timekeeping[] | null
  employeeSignOverTimes?: OverTimeEntry[] | null
}

/** The rows of the approval lists. */
export type TimekeepingMember = Timekeeping & { zeniId: number; overTimeCheckIn?: undefined }
export type OverTimeMember = OverTimeEntry & {
  overTimeCheckIn: OverTimeCheckIn
  zeniId: number
  /** UTC: that of `overTimeCheckIn`. */
  checkin?: string | null
  employeeName: string
  employeeUserId: string
  statusRequest?: number
}
export type WorkMember = TimekeepingMember | OverTimeMember

/** Everybody who worked one shift on one day. */
export type ShiftGroup = {
  id?: number
  name: string
  timeframes?: { checkInTime?: string | null; checkOutTime?: string | null }[] | null
  approveType?: number
  /** "DD/MM/YYYY". */
  date: string
  dataMember: WorkMember[]
}

/** In spite of their names the three keys hold one id each; null means all. */
export type WorkFilter = Period & Partial<Record<'employeeIds' | 'departmentIds' | 'jobtitleIds', Id | null>>

export type QuickApproveScope = Period & { departmentId?: Id | null; jobtitleId?: Id | null }
export type QuickApproveCondition = {
  /** 0 all, 1 the full shift, 2 more than half of it, 3 less. */
  timekeeppingStatus?: number
  /** 0 all, 2 allowed, 1 not allowed. */
  ipStatus?: number
  /** 0 all, 2 with a note, 1 without. */
  noteStatus?: number
  /** 0 the whole day, 1 half of it, 3 as clocked, 2 reject. */
  approveType: number
}
type QuickApproveQuery = { $query: string } & Partial<Record<keyof (QuickApproveScope & QuickApproveCondition), string>>

export type QuickApproval = { Status: number; isQuickApprove: true }
export type DetailApproval = {
  Status: number
  ApproveDepartmentId: number
  ApproveShiftId?: number
  /** Local "YYYY-MM-DD HH:mm", both. */
  ApproveStart: string
  ApproveEnd: string
  ApproveIsEarly: boolean
  ApproveIsLate: boolean
  ApproveOTs: unknown[]
  Note: string | null
  checkinNote: string | null
}

/** A list's check-in names its sign-up in `signOverTimeId`; one of the two ids must be there. */
export type OverTimeApproval = Partial<OverTimeCheckIn> & {
  status: number
  id?: number
  orgId?: number
  employeeId?: number
  checkinTime?: string
  checkoutTime?: string
}

/** Work that a manager records for somebody, approved at once. */
export type NewWork = {
  EmployeeId: Id
  DepartmentId: Id
  ShiftId: Id
  /** Local "YYYY-MM-DD HH:mm", all four. */
  Checkin: string
  Checkout: string
  ApproveIn: string
  ApproveOut: string
  ApproverNote: string
  IsEarly: boolean
  IsLate: boolean
  OTHours: unknown[]
  checkinNote?: string | null
  Status: number
}

/** How the service names the shift of work that has none. */
export const noShiftId = 1_000_000_000

type WorkDone = Record<'employeeId' | 'departmentId' | 'shiftId', Id> & Record<'checkin' | 'checkout', string>

/** Work that is approved just as it was done. */
export const newWorkOf = ({ employeeId, departmentId, shiftId, checkin, checkout }: WorkDone): NewWork => ({
  ApproveIn: checkin,
  ApproveOut: checkout,
  ApproverNote: '',
  Checkin: checkin,
  Checkout: checkout,
  DepartmentId: departmentId,
  EmployeeId: employeeId,
  IsEarly: false,
  IsLate: false,
  OTHours: [],
  ShiftId: shiftId || noShiftId,
  Status: EApproveStatus.approve,
})

export type DepartmentEmployee = {
  employeeId: number
  fullName: string
  userId: string
  zeniId: number
  jobtitleId?: number
}

const ofDepartment = (departmentId: Id) => ({ departmentId })
const byId = (id: Id) => ({ id })

export const workApprovalOperations = {
  /** The departments whose work the user approves. */
  getApproveDepartments: get('hr', '/supervisor/getApproveDepartments', () => ({}), gives<{ data: Named[] }>),
  getJobtitlesOfDepartment: get('hr', '/supervisor/getJobtitlesOfDepartment', ofDepartment, gives<{ data: Named[] }>),
  getEmployeesOfDepartment: get(
    'hr',
    '/supervisor/getEmployeesOfDepartment',
    ofDepartment,
    gives<{ data: DepartmentEmployee[] }>,
  ),
  getColleagueByEmployeeId: get('hr', '/employee/getColleagueByEmployeeId', byId, gives<{ data: Colleague }>),
  getListFramesWorks: getPrivate(
    'hr',
    '/timekeeping/getListFramesWorks',
    (filter: WorkFilter) => filter,
    gives<{ data: { data: EmployeeWorks[] } }>,
  ),
  getApprovedDetail: getPrivate('hr', '/timekeeping/getApprovedDetail', byId, gives<{ data: TimekeepingDetail }>),
  /** For a record with `statusRequest` 1. `requestData` is JSON text of a `RequestedWork` with its `shift`. */
  getApprovedDetailRequest: getPrivate(
    'hr',
    '/timekeeping/getApprovedDetailRequest',
    byId,
    gives<{ data: { requestData: string; requesterId: number } }>,
  ),
  /** `typeTimeApprove`: 1 the whole shift, 2 its first half, 3 its second, 4 or none as clocked within the shift. */
  postApprovedWorks: post(
    'hr',
    '/supervisor/checkin/approve?timekeepingId=:timekeepingId',
    (
      timekeepingId: Id,
      $body: QuickApproval | DetailApproval,
      typeTimeApprove?: number,
    ): { timekeepingId: Id; $body: QuickApproval | DetailApproval; $query: string; typeTimeApprove?: string } => ({
      timekeepingId,
      $body,
      $query: typeTimeApprove ? `&typeTimeApprove=${typeTimeApprove}` : '',
    }),
    gives<Done>,
  ),
  postApproveOverTime: post('hr', '/overtime/postApproveOverTime', (body: OverTimeApproval) => body, gives<Done>),
  postCreateWorks: post('hr', '/supervisor/checkin/create', (work: NewWork) => work, gives<Done>),
  /** Starts a job on the service; `total` is how many records it will handle. */
  getQuickApprove: post(
    'hr',
    '/timekeeping/getQuickApprove',
    (asked: QuickApproveCondition & QuickApproveScope): QuickApproveQuery => ({ $query: SerializeParam(asked) }),
    gives<{ data: { total: number } }>,
  ),
  /** Of the user's latest job, also when it has long ended. */
  getRunlogApprove: get(
    'hr',
    '/timekeeping/getRunlogApprove',
    () => ({}),
    gives<{ data: { totalRun: number; totalRuned: number } }>,
  ),
}
