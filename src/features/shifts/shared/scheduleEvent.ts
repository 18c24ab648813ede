import type { ScheduleKind, TypeScheduleStatus } from '@/services/hr/attendance/schedule'
import type { Timekeeping } from '@/services/hr/attendance/timekeeping'
import type { Id } from '@/services/hr/employee'
import type { PlannedShift, ScheduleOvertime } from '@/services/hr/shifts/schedule'

/* Every time text in an event is local, also what was clocked: show it with `formatLocalTime`. */

export type ScheduleMark = (typeof TypeScheduleStatus)[number]

export type ShiftInformation = Omit<PlannedShift, 'id' | 'employeeTimekeeping'> & {
  employeeName?: string
  /** Clocked outside the allowed addresses and places. */
  isCheckInLocation?: boolean
  isCheckOutLocation?: boolean
  employeeTimekeeping?: Partial<Timekeeping>
}

/** One card of a schedule. */
export type ScheduleEvent = {
  /** Both pieces of a night shift have the same. */
  id: string
  /** Tells the pieces apart, and outlasts a reload. */
  key: string
  type: ScheduleKind
  color: string
  /** The place of its record in the answer. */
  index: number
  startDate: Date
  endDate: Date
  description?: string | null
  checkInTime?: string | null
  checkOutTime?: string | null
  approverNote?: string | null
  /** With the break. */
  totalHours?: number
  typeShiftName?: string
  typeShift?: number
  typeIcon?: number
  isNightShift?: boolean
  /** The whole shift, on the pieces of one that was cut at midnight. */
  nightShiftStartDate?: Date
  nightShiftEndDate?: Date
  shiftInformation?: ShiftInformation
  status?: ScheduleMark[]
  employeeLeaveFull?: { shiftName?: string }
  dataOvertime?: ScheduleOvertime
}

export type StoreEmployeeColumn = {
  user: { zeni_Id: Id; jobtitleName?: string; userName: string }
  events: ScheduleEvent[]
}

export type ShiftDetailParams = {
  type: ScheduleKind
  status?: ScheduleMark[]
  shiftInformation: ShiftInformation | ScheduleOvertime
}
