import { GetHourByShiftTimeFrame } from '@/core/time/shiftHours'
import { breakMinutes, formatTimeToInt, minutesIn, spanOn } from '@/core/time/workTime'
import type { Shift } from '@/services/hr/attendance/shift'
import type { NewEmployeeRequest } from '@/services/hr/employeeRequest'
import { askedSpan, workRequest } from '../../shared/workRequest'

export type WorkForm = {
  /** From the working-time configuration. */
  employeeId?: number
  departmentId?: number
  departmentName?: string
  /** "YYYY-MM-DD" */
  day?: string
  shiftId?: number
  shiftName?: string
  /** The shift's frame on that day, "HH:mm" as all times here. */
  checkinTime?: string
  checkoutTime?: string
  relaxBeginTime?: string
  relaxEndTime?: string
  isOverNight?: boolean
  isRelax?: boolean
  /** What the employee asks for. */
  checkin?: string
  checkout?: string
  reasonId?: number
}

/** The form with a shift and its frame on the form's day; without a shift, with neither. */
export function getTimeFrames(form: WorkForm, shift: Shift | undefined): WorkForm {
  const frame = GetHourByShiftTimeFrame(shift?.timeframes, form.day)
  const { checkInTime, checkOutTime, relaxBeginTime, relaxEndTime, isOverNight, isRelax } = frame
  return {
    ...form,
    shiftId: shift?.id,
    shiftName: shift?.name,
    checkinTime: checkInTime,
    checkoutTime: checkOutTime,
    checkin: checkInTime,
    checkout: checkOutTime,
    relaxBeginTime,
    relaxEndTime,
    isOverNight,
    isRelax,
  }
}

/** Hours. Work that touches the break loses all of it. */
export function calculateTotalTime({ checkin, checkout, relaxBeginTime, relaxEndTime }: WorkForm) {
  if (!checkin || !checkout) return 0
  const work = spanOn(undefined, checkin, checkout)
  const pause =
    breakMinutes(work, relaxBeginTime, relaxEndTime) && minutesIn(spanOn(undefined, relaxBeginTime, relaxEndTime))
  return Math.max(0, minutesIn(work) - pause) / 60
}

/** Why the times can't be sent, if they can't. A frame that runs past midnight takes any. */
export function onValidateRequestData({ isOverNight, checkin, checkout, checkinTime, checkoutTime }: WorkForm) {
  if (!checkinTime) return 'Ca làm việc này không áp dụng cho ngày hôm nay'
  const isBefore = (one?: string, other?: string) => formatTimeToInt(one) < formatTimeToInt(other)
  if (isBefore(checkoutTime, checkinTime)) return undefined
  if (isBefore(checkin, checkinTime)) {
    return isOverNight
      ? 'Thời gian chấm công không nằm trong khung giờ của ca làm việc'
      : 'Thời gian vào ca không nằm trong khung giờ của ca làm việc'
  }
  if (isBefore(checkoutTime, checkout)) return 'Thời gian kết thúc ca không nằm trong khung giờ của ca làm việc'
  if (!isBefore(checkin, checkout)) return 'Giờ ra phải lớn hơn giờ vào'
}

type Sender = { requesterId: number; note: string; reasonName?: string }

export function requestOf(form: WorkForm, { requesterId, note, reasonName }: Sender): NewEmployeeRequest {
  const { day = '', isOverNight: _, isRelax: __, reasonId, ...work } = form
  const subject = {
    ...work,
    employeeId: work.employeeId ?? requesterId,
    ...(reasonId !== undefined && { checkinNote: reasonName ?? null }),
  }
  return {
    ...workRequest({ requesterId, day, note, subject, span: askedSpan(day, work) }),
    RequestDepartmentId: work.departmentId,
    RequestShiftId: work.shiftId,
  }
}
