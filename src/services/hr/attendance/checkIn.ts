import { type Done, get, getPrivate, gives, post } from '../../transport/operation.ts'
import type { Id } from '../employee.ts'
import type { CheckInFace } from './face.ts'
import type { Named, Shift } from './shift.ts'

/** Today's timekeeping of the user. A location is latitude and longitude joined by ";". */
export type CheckInStatus = {
  /** 0 before the check-in, 1 after it, 2 after the check-out. */
  status: number
  isMustCheckout?: boolean
  /** The company uses the device's position. */
  isLocation?: boolean
  /** The network address, or the position if one was sent, is allowed. */
  isIP?: boolean
  /** Nobody checks in where neither is allowed. */
  isMustMatch?: boolean
  clientIp?: string
  depLocations?: string
  /** The allowed distance in metres. */
  tolerate?: number
  /** Of the record; before the check-in a suggestion. */
  departmentId?: number
  departmentName?: string
  shiftId?: number
  shiftName?: string
  /** UTC. */
  checkinTime?: string | null
  /** UTC. */
  checkoutTime?: string | null
  checkinNote?: string | null
  employeeNoteIn?: string | null
  employeeNoteOut?: string | null
  /** The enrolled face. */
  checkInFace?: CheckInFace | null
}

export type CheckInPayload = {
  machineId: 'Mobile'
  departmentId: Id
  shiftId?: Id | null
  /** The `id` of the colleague, not their `zeniId`. */
  machineEmpId: number
  /** The name of the chosen reason. */
  note: string | null
  isRPZK: boolean
  /** JSON text of a `CheckedFace`. */
  checkInFace?: string
  employeeNoteIn?: string
  employeeNoteOut?: string
}

/** From where the people of a department may check in. */
export type AllowedPlace = { departmentId: number; ipAddresses: string[] | null; locations?: string; tolerate?: number }

export const checkInOperations = {
  /** Somebody who keeps no time gets a `message` and no `data`. */
  getCheckInStatus: getPrivate(
    'hr',
    '/checkin/getCheckInStatus',
    (location?: string) => ({ location }),
    gives<{ data?: CheckInStatus; message?: string }>,
  ),
  /** Whether the user's shifts are given out to them. */
  getMeDitribute: get('hr', '/shiftDistribution/getMeDitribute', () => ({}), gives<{ data: { isDitribute: boolean } }>),
  getShiftsCheckIn: get(
    'hr',
    '/shift/getShiftsCheckIn',
    (departmentId: Id) => ({ departmentId }),
    gives<{ data: { shiftId?: number; isRPZK?: boolean; shift?: Shift[] | null } }>,
  ),
  getDepartments_isGetAll: get(
    'hr',
    '/department/getDepartments_isGetAll',
    () => ({}),
    gives<{ data: Named[] | { data: Named[] } }>,
  ),
  /** Whether the address or the position is allowed there, with what the map shows of that department. */
  checkLocationDepart: get(
    'hr',
    '/checkin/checkLocationDepart',
    (departmentId: Id, location: string) => ({ departmentId, location }),
    gives<{ data: { isIp: boolean } & Pick<CheckInStatus, 'depLocations' | 'tolerate' | 'isMustMatch'> }>,
  ),
  postCheckIn: post(
    'hr',
    '/checkin/postCheckIn',
    (payload: CheckInPayload, location: string, isCheckout: boolean) => ({ ...payload, location, isCheckout }),
    gives<Done>,
  ),
  /** Without a department: those of the whole company. */
  getIpDepartment: get(
    'hr',
    '/department/getIpDepartment',
    (departmentId?: Id) => ({ departmentId }),
    gives<{ data: AllowedPlace[] }>,
  ),
  getisIp: get(
    'hr',
    '/checkin/getisIp',
    (ipAddress: string, departmentId: Id) => ({ ipAddress, departmentId }),
    gives<{ data: { isIp: boolean } }>,
  ),
}
