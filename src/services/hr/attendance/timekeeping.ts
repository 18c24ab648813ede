import type { Timeframe } from '../../../core/time/shiftHours.ts'
import type { Shift } from './shift.ts'

/*
 * One record holds two kinds of time. What was clocked is UTC: beside the hours of a shift, show `clockedAt` of it.
 * What a manager approved is local time without a zone: read it with `dayjs` or `formatLocalTime`.
 */

export const EEmployeeTimekeeping = { CHECKIN: 1, CHECKOUT: 2, APPROVED: 3, REJECTED: 4 } as const
export const EEmployeeSignOverTimeCheckInStatus = { DELETED: 0, ...EEmployeeTimekeeping } as const

/** The photo of a face check beside the enrolled one. */
export type CheckedFace = { url?: string; originalImage?: string; similarFaceRate?: number }

/** Where a check-in or check-out was made. The face is an object in lists, and JSON text in a record's detail. */
export type Trace<Face = CheckedFace> = { ipAddress?: string; locations?: string; checkInFace?: Face }

export type Timekeeping = {
  id: number
  employeeId: number
  employeeName?: string
  /** The employee code. */
  employeeUserId?: string
  departmentId: number
  departmentName?: string
  /** One of `EEmployeeTimekeeping`; 0 without a check-in. */
  status: number
  /** 1: made from the employee's request. */
  statusRequest?: number
  isCreatedByManager?: boolean
  /** Worked for another store than the employee's own. */
  isSupport?: boolean
  /** UTC. */
  checkin?: string | null
  /** UTC. */
  checkout?: string | null
  /** UTC: the planned end, where shifts are arranged in the application. */
  rpzkCheckoutTime?: string | null
  checkinTrace?: Trace | null
  checkoutTrace?: Trace | null
  /** The names of the chosen reasons. */
  checkinNote?: string | null
  checkoutNote?: string | null
  employeeNoteIn?: string | null
  employeeNoteOut?: string | null
  /** Local. */
  approveIn?: string | null
  /** Local. */
  approveOut?: string | null
  approverNote?: string | null
  approverName?: string
  /** Local: when it was approved or rejected. */
  approvedDate?: string
  actualWorkingHours?: number
  approvedWorkingHours?: number | null
  isLate?: boolean | null
  isEarly?: boolean | null
  shift?: Shift | null
  shiftName?: string
  shiftTypeName?: string
  rpzkTypeId?: number
  /** The shift's frame on that day. */
  timeframe?: Timeframe
}

/**
 * A work that was asked for or entered was never clocked, and may be half a shift. Approved without the mark, it is
 * not late or early, whatever its frame says.
 */
export const isClearedOf = (mark: 'isLate' | 'isEarly', record: Partial<Timekeeping>) =>
  record.status === EEmployeeTimekeeping.APPROVED &&
  (record.statusRequest === 1 || !!record.isCreatedByManager) &&
  record[mark] === false

/** The detail spells its traces with a capital. */
export type TimekeepingDetail = Omit<Timekeeping, 'checkinTrace' | 'checkoutTrace'> & {
  department?: { name: string } | null
  checkInTrace?: Trace<string> | null
  checkOutTrace?: Trace<string> | null
}

export type OverTimeCheckIn = {
  signOverTimeId: number
  shiftName: string
  /** One of `EEmployeeSignOverTimeCheckInStatus`: the status that approving work reads and writes. */
  status: number
  /** UTC. */
  checkIn?: string | null
  /** UTC. */
  checkOut?: string | null
  checkinTrace?: Trace | null
  checkoutTrace?: Trace | null
  checkInNote?: string | null
  checkOutNote?: string | null
  employeeNoteIn?: string | null
  employeeNoteOut?: string | null
  actualHours?: number
  /** Local "YYYY-MM-DD HH:mm". */
  approvedIn?: string | null
  /** Local "YYYY-MM-DD HH:mm". */
  approvedOut?: string | null
  approvedHours?: number
  approvedId?: number
  approvedNote?: string | null
  isLate?: boolean | null
  isEarly?: boolean | null
}

/** Overtime that somebody signed up for and then clocked. It names no department. */
export type OverTimeEntry = {
  id: number
  orgId: number
  employeeId: number
  /** Of the sign-up (2 approved, 3 rejected, 4 cancelled), not of the check-in. */
  status: number
  /** UTC, as are the three times below. */
  from: string
  to: string
  approvedFrom?: string
  approvedTo?: string
  /** Hours, as are the two totals. */
  relaxTime?: number
  actualTotal?: number
  approvedTotal?: number | null
  approveNote?: string | null
  overTimeCheckIn: OverTimeCheckIn | null
}

/** What `requestData` of a create-work request holds. Every time in it is local. */
export type RequestedWork = {
  employeeId: number
  departmentId: number
  departmentName?: string
  shiftId: number
  shiftName?: string
  /** "YYYY-MM-DD HH:mm". */
  checkin: string
  checkout: string
  /** The frame, "HH:mm". */
  checkinTime?: string
  checkoutTime?: string
  relaxBeginTime?: string
  relaxEndTime?: string
  checkinNote?: string | null
}
