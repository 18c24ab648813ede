import { type Done, get, gives, post, put } from '../../transport/operation.ts'
import type { Id } from '../employee.ts'
import type { EmployeeRequest } from '../employeeRequest.ts'
import type { Period, Shift } from './shift.ts'
import type { Timekeeping } from './timekeeping.ts'

/** A leave as timesheet, calendar and registration show it. */
export type LeaveFull = {
  id: number
  employeeId: number
  /** 1 waiting, 2 approved, 3 rejected. */
  status: number
  /** UTC. */
  from: string
  /** Local. */
  to: string
  /** UTC. */
  createdAt: string
  reason?: string
  shiftName?: string
  approverName?: string
  approverNote?: string
  leaveTypeName: string
  leaveTypeCode: string
  /** 0 whole day, 1 by the hour, 2 morning, 3 afternoon. */
  typeTimeLeave: number
  actualLeavingTime: number
  /** 1 months, otherwise days. */
  leaveTypeUnit?: number
  /** Who pays for it: one of `ELeavePay`. */
  payType?: number
  sickName?: string
}
export const ELeavePay = { paid: 1, unpaid: 2, socialInsurance: 3 } as const

/** A shift that somebody was given or has registered for. */
export type ShiftDistribution = {
  id: number
  employeeId: number
  departmentId: number
  /** A local day. */
  applyDay: string
  shiftId: number
  shiftName?: string
  shift?: Shift | null
  /** 1 waiting, 2 confirmed. */
  status: number
  /** 1 work, 0 busy. */
  typeDistribution: number
  employeeNote?: string
}

/** `fromTime` and `toTime` are local, `createdAt` is UTC. */
export type Holiday = { id: number; name: string; fromTime: string; toTime: string; createdAt: string }

export type TimeWorking = {
  employeeLeaveFulls?: LeaveFull[] | null
  employeeShiftDistributions?: ShiftDistribution[] | null
  employeeTimekeepings?: Timekeeping[] | null
  holidays?: Holiday[] | null
  /** Those that wait. */
  requestCreateTimekeeping?: EmployeeRequest[] | null
}

/** Hours. */
export type WorkingTotals = {
  totalActualTimekeepings: number
  totalApproveTimekeeping: number
  totalWaitingTimeKeeping: number
  totalRejectTimeKeeping: number
}

/** A local day of the coming registration period. */
export type RegistrationDay = { date: string; shifts: Shift[] | null }
export type RegistrationWeek = {
  employeeShiftDistributions?: ShiftDistribution[] | null
  hourOneDay?: number
  employeeLeaves?: LeaveFull[] | null
}
export type RegistrationChange = {
  ApproveTypeDistribution: number
  Status: number
  TypeDistribution: number
  EmployeeNote: string
}
export type NewRegistration = RegistrationChange & {
  ApplyDay: string
  ApproverId: number
  DepartmentId: number
  DistributorId: number
  EmployeeId: number
  IsOT: boolean
  JobTitleId: number
  ShiftId: number
  TimeframeId: number
}

export const ownTimeOperations = {
  getSalarySettings: get(
    'hr',
    '/setting/getSalarySettings',
    () => ({}),
    gives<{ data: { beginSalaryPeriod?: number; lockSalaryDay?: number; lockSalaryDataTime?: string } }>,
  ),
  gettotaltimeworking: get(
    'hr',
    '/timekeeping/gettotaltimeworking',
    (period: Period) => period,
    gives<{ data: WorkingTotals }>,
  ),
  getTimesheet: get(
    'hr',
    '/timekeeping/getTimesheet',
    (period: Period) => period,
    gives<{ data: Pick<TimeWorking, 'employeeTimekeepings' | 'employeeLeaveFulls'> }>,
  ),
  gettimeworking: get(
    'hr',
    '/schedule/gettimeworking',
    (from: string, to: string, withRequests: boolean) => ({ from, to, withRequests }),
    gives<{ data: TimeWorking }>,
  ),
  getMeShift: get(
    'hr',
    '/shift/getMeShift',
    (departmentId: Id) => ({ departmentId }),
    gives<{ data: RegistrationDay[] }>,
  ),
  getMeshiftdistributions: get(
    'hr',
    '/shiftDistribution/getMeshiftdistributions',
    (from: string, to: string, departmentId: Id, jobtitleId: Id, employeeId: Id) => ({
      from,
      to,
      departmentId,
      jobtitleId,
      employeeId,
    }),
    gives<{ data: { data: RegistrationWeek[] } }>,
  ),
  registCreateWorks: post('hr', '/shiftDistribution/registCreateWorks', (body: NewRegistration) => body, gives<Done>),
  registUpdateWorks: put(
    'hr',
    '/shiftDistribution/registUpdateWorks/:id',
    (id: Id, body: RegistrationChange) => ({ id, ...body }),
    gives<Done>,
  ),
}
