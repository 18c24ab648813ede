import { type DateValue, dayjs } from '@/core/time/day'
import { clockedAt, formatTime } from '@/core/time/formatTime'
import { getHoursByShiftInTimeFrame } from '@/core/time/shiftHours'
import { shiftWindow } from '@/core/time/workTime'
import type { CheckInPayload, CheckInStatus } from '@/services/hr/attendance/checkIn'
import type { Shift } from '@/services/hr/attendance/shift'

/** `CheckOut`: checked in, and the company wants a check-out. `Success`: nothing is left to do today. */
export const EnumCheckInStatus = {
  CheckIn: 0,
  CheckOut: 1,
  Success: 2,
  0: 'CheckIn',
  1: 'CheckOut',
  2: 'Success',
} as const

export function getCheckInStatusName({ status, isMustCheckout }: Partial<CheckInStatus>) {
  if (status === 1 && isMustCheckout) return EnumCheckInStatus.CheckOut
  return status === 1 || status === 2 ? EnumCheckInStatus.Success : EnumCheckInStatus.CheckIn
}

export const wrongPlaceText =
  'Bạn đang chấm công tại địa chỉ IP và vị trí không hợp lệ. Vì thế bạn không thể chấm công, vui lòng liên hệ quản lý của bạn để được hỗ trợ.'

export const outsideIpText = (clientIp?: string | null) =>
  `Bạn đang chấm công ngoài IP cho phép của công ty${clientIp ? ` (${clientIp})` : ''}.\nVui lòng ghi rõ lý do.`

export type DepartmentRule = { isIp: boolean } & Pick<CheckInStatus, 'depLocations' | 'tolerate' | 'isMustMatch'>

/** Today's record as it holds at the chosen department. What another department has answered plays no part. */
export function atDepartment(record: CheckInStatus, rule: DepartmentRule | undefined, isOwn: boolean) {
  const map = isOwn ? record : rule
  const checkInData: CheckInStatus = {
    ...record,
    isIP: rule ? rule.isIp : record.isIP,
    depLocations: map?.depLocations,
    tolerate: map?.tolerate,
  }
  const isMustMatch = rule?.isMustMatch ?? record.isMustMatch
  // The network of the user's own department doesn't open another one that says itself that it wants a match.
  const isAllowed = rule?.isIp || (record.isIP && (isOwn || !rule?.isMustMatch))
  return { checkInData, isBlocked: !!isMustMatch && !isAllowed }
}

type Choices = {
  record: CheckInStatus
  departmentId: number | null
  shiftId: number | null
  /** The name of the chosen reason. */
  reason: string | null
}

/** Why this can't be sent, if so. */
export function faultOf({ record, departmentId, shiftId, reason }: Choices) {
  if (!record.isIP && !record.isLocation && !reason) return outsideIpText(record.clientIp)
  if (departmentId === null) return 'Không tìm thấy đơn vị chấm công, vui lòng thử lại sau.'
  if (record.status === 0 && shiftId === null) return 'Không tìm thấy ca làm việc, vui lòng thử lại sau.'
}

/**
 * Whether somebody has come only just now, for a shift that goes on: right after a check-in the same button in the same
 * place ends the shift, and nobody but the manager can undo that.
 */
export function isHardlyIn({ checkinTime }: CheckInStatus, shift: Shift | undefined, moment: DateValue) {
  const [checkIn, now] = [checkinTime, moment].map(time => dayjs(clockedAt(time)))
  const { checkInTime, checkOutTime } = getHoursByShiftInTimeFrame(shift?.timeframes, checkIn)
  const isOver = !!checkOutTime && shiftWindow(checkIn, checkInTime, checkOutTime).end.diff(now, 'minute') <= 30
  return now!.diff(checkIn, 'minute') < 30 && !isOver
}

export type FaceProof = { originalImage: string; url: string; similarFaceRate?: number }
type Sender = { employeeId: number; isRPZK: boolean; typedNote: string; face?: FaceProof }

export function payloadOf({ record, departmentId, shiftId, reason }: Choices, sender: Sender): CheckInPayload {
  const typed = sender.typedNote.trim()
  const isCheckout = getCheckInStatusName(record) === EnumCheckInStatus.CheckOut
  return {
    machineId: 'Mobile',
    departmentId: departmentId!,
    shiftId: record.status === 0 ? shiftId : record.shiftId,
    machineEmpId: sender.employeeId,
    note: reason,
    isRPZK: sender.isRPZK,
    ...(sender.face?.url && { checkInFace: JSON.stringify(sender.face) }),
    ...(typed && (isCheckout ? { employeeNoteOut: typed } : { employeeNoteIn: typed })),
  }
}

/** Whether the service's record shows that a send has arrived. After midnight a check-out leaves the next day's record. */
export const hasArrived = ({ status }: CheckInStatus, isCheckout: boolean) => (isCheckout ? status !== 1 : status !== 0)

/** The record as a send leaves it. */
export const recordAfter = (record: CheckInStatus, isCheckout: boolean, now: string): CheckInStatus =>
  isCheckout ? { ...record, status: 2, checkoutTime: now } : { ...record, status: 1, checkinTime: now }

const timeOf = (moment?: string | null) => formatTime(moment, 'HH:mm') || '--/--'
const dateOf = (moment?: string | null) => formatTime(moment, 'DD/MM/YYYY', true) || '--/--/--'

/** What stands under the clock once something is recorded. */
export function resultOf({ status, checkinTime, checkoutTime }: CheckInStatus, isCheckOutSuccess: boolean) {
  if (status === 1) return { title: 'Chấm công thành công', line: `${timeOf(checkinTime)} ${dateOf(checkinTime)}` }
  if (!isCheckOutSuccess) return undefined
  return {
    title: 'Kết ca thành công ',
    line: `Chấm công: ${timeOf(checkinTime)} - Kết ca: ${timeOf(checkoutTime)} ${dateOf(checkoutTime)}`,
  }
}
