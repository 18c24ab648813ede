import { get, gives, post } from '../../transport/operation.ts'
import type { Id } from '../employee.ts'

type ShiftTerms = {
  isNightShift?: boolean
  shiftId?: number
  typeShift?: number
  /** "HH:mm". */
  relaxBeginTime?: string | null
  relaxEndTime?: string | null
  shiftFixedId?: number | null
  shiftFixedName?: string | null
  shiftStatus?: number
}

/** A shift that the planner offers. */
export type Slot = ShiftTerms & { itemCode: string; timeFrom: string; timeTo: string }

/** A shift to work, a busy mark or a day off. The first two belong to a slot by their `settingCode` alone. */
export type RegisterEntry = ShiftTerms & {
  id: number | string
  registerTime: { timeFrom?: string; timeTo?: string } | null
  settingCode: string
  itemCode: string
  description?: string
  createdBy?: Id
  createdAt?: string
}

export type AssignDay = {
  date: string
  assignJobtitleTimes: { jobtitleId: number; timeSettings?: Slot[] | null }[] | null
}

export type Campaign = {
  id: number
  campagignTime: {
    startDate?: string
    /** Missing while registration isn't open. */
    endDateRegister?: string
    /** One of `E_RPZKPeriodType`. */
    periodType: number
  } | null
  assignDays?: AssignDay[] | null
  genericWeekId?: Id
  monthId?: Id
}

export type RegisterEntries = {
  registerDay?: RegisterEntry[] | null
  registerBusyShifts?: RegisterEntry[] | null
  registerOffDays?: RegisterEntry[] | null
}

/** What one employee asks for in a campaign. It goes back with every field that it came with. */
export type Registration = RegisterEntries & {
  campagign?: Campaign | null
  /** It has been sent at least once. */
  isRegisterCompleted?: boolean
  departmentId?: Id
}

export type EmployeeRegistration = RegisterEntries & { zeniId: Id; fullName: string; jobtitleName?: string }

export const shiftRegistrationOperations = {
  /** Of the department's current campaign, or of the one that a notice names. */
  getResgister_shift: get(
    'hr',
    '/shiftRegister/getResgister_shift',
    (departmentId: Id | undefined, shiftTicketId?: Id) => ({ departmentId, shiftTicketId }),
    gives<{ data: Registration | null }>,
  ),
  callSubmitRegister: post(
    'hr',
    '/shiftRegister/callSubmitRegister',
    (record: Registration) => record,
    gives<{ data: Registration }>,
  ),
  /** One of the two ids is empty. */
  getListShiftRegisterByUser: get(
    'hr',
    '/shiftRegister/getListShiftRegisterByUser',
    (departmentId: Id | undefined, genericWeekId: Id, monthId: Id, query: string) => ({
      departmentId,
      genericWeekId,
      monthId,
      query,
    }),
    gives<{ data: EmployeeRegistration[] }>,
  ),
}
