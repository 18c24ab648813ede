import { minutesText } from '@/core/time/hoursText'
import type { Timeframe } from '@/core/time/shiftHours'
import { formatTimeToInt, minutesIn, spanOn, workedMinutes } from '@/core/time/workTime'
import type { Named, Shift } from '@/services/hr/attendance/shift'
import type { SentEmployeeRequest } from '@/services/hr/employeeRequest'
import type { GeneralStoreSetting, StoreSetting } from '@/services/hr/setting'
import { type ApproveOption, approvedTime, customOption, frameOn, optionsOf } from '../shared/approveOptions'
import { askedSpan, workRequest } from '../shared/workRequest'

/** Work in a shift that the manager had assigned, or in one that the system doesn't know of. */
export const ETabType = { ShiftCreated: 1, NewShift: 2 } as const
export type ETabType = (typeof ETabType)[keyof typeof ETabType]

/** What the company's settings let the form offer. Allowing neither type of shift allows both. */
export function offerOf(types?: StoreSetting, kinds?: GeneralStoreSetting) {
  const [isNew, isArranged] = [!!kinds?.isActiveRequestNewShift, !!kinds?.isActiveRequestArrangedShift]
  return {
    hasTabs: isNew && isArranged,
    firstTab: isNew && !isArranged ? ETabType.NewShift : ETabType.ShiftCreated,
    hasBothTypes: !types?.isFixedShift === !types?.isFlexibleShift,
    isFreeAtFirst: !types?.isFixedShift || !!types.isFlexibleShift,
  }
}

export type TimeKey = 'timeIn' | 'timeOut'

/** When somebody has worked. */
export type Draft = {
  /** "YYYY-MM-DD" */
  day: string
  shift?: Shift
  option?: ApproveOption
  /** "HH:mm" */
  timeIn?: string
  timeOut?: string
  /** The time that was last picked by hand: a fault stands under it. */
  picked?: TimeKey
  isNightShift?: boolean
}

export const checkTypeShift = (shift: Shift | undefined) =>
  shift?.approveType === 0 ? [customOption] : optionsOf(shift)

/** The part of the frame that an option claims. Without a frame on that day the times stay. */
export function withOption(draft: Draft, option: ApproveOption | undefined): Draft {
  const frame = frameOn(draft.shift, draft.day)
  if (!frame) return { ...draft, option }
  const { start, end } = approvedTime(frame, draft.day, option ?? customOption).span
  return { ...draft, option, picked: undefined, timeIn: start.format('HH:mm'), timeOut: end.format('HH:mm') }
}

export const withShift = ({ day }: Draft, shift: Shift) =>
  withOption({ day, shift }, frameOn(shift, day) && checkTypeShift(shift)[0])

/** Times of one's own are no longer those of the option. */
export const withTime = (draft: Draft, key: TimeKey, time: string): Draft => ({
  ...draft,
  [key]: time,
  picked: key,
  option: checkTypeShift(draft.shift).find(option => option === customOption),
})

const isBefore = (one?: string | null, other?: string | null) => formatTimeToInt(one) < formatTimeToInt(other)

export function hasNightFrame({ shift, day }: Draft) {
  const frame = frameOn(shift, day)
  return !!frame && isBefore(frame.checkOutTime, frame.checkInTime)
}

/** Only work at night may end at an earlier time of day than it began. */
export const isInOrder = (draft: Draft) =>
  isBefore(draft.timeIn, draft.timeOut) || !!draft.isNightShift || hasNightFrame(draft)

export function timeErrors(draft: Draft): Partial<Record<TimeKey, string>> {
  const { picked, timeIn, timeOut } = draft
  if (!picked) return {}
  if (!timeIn) return { [picked]: 'Vui lòng nhập thời gian (Từ)' }
  if (!timeOut) return { [picked]: 'Vui lòng nhập thời gian (Đến)' }
  if (isInOrder(draft)) return {}
  return picked === 'timeIn'
    ? { timeIn: 'Thời gian (Từ) phải nhỏ hơn thời gian (Đến)' }
    : { timeOut: 'Thời gian (Đến) không được vượt quá thời gian bắt đầu.' }
}

/** On real dates. With the night switch, the same time twice is a whole day. */
export function spanOf({ day, shift, timeIn, timeOut, isNightShift }: Draft) {
  const frame = frameOn(shift, day)
  const { start, end } = askedSpan(day, {
    checkin: timeIn,
    checkout: timeOut,
    checkinTime: frame?.checkInTime ?? undefined,
    checkoutTime: frame?.checkOutTime ?? undefined,
  })
  return { start, end: isNightShift && end.isSame(start) ? end.add(1, 'day') : end }
}

/** "8h" for an option, "8h0" for times of one's own; only a break within the work is taken off. */
export function totalOf(draft: Draft) {
  const { day, shift, option = customOption, picked, timeIn, timeOut } = draft
  if (!timeIn || !timeOut) return undefined
  const frame = frameOn(shift, day)
  if (frame && !picked) return approvedTime(frame, day, option).total
  return minutesText(workedMinutes(spanOf(draft), frame?.relaxBeginTime, frame?.relaxEndTime))
}

const hoursText = (minutes: number) => `${minutes % 60 ? (minutes / 60).toFixed(1) : minutes / 60}h`

/** "Khung giờ: 08:00 - 17:00. Nghỉ giữa ca: 12:00 - 13:00 (1h). Thời gian làm việc: 8h" */
export function describeFrame(frame: Timeframe | undefined, day: string) {
  if (!frame) return 'Ca này không có khung giờ vào ngày đã chọn.'
  const { checkInTime, checkOutTime, relaxBeginTime, relaxEndTime } = frame
  const span = spanOn(day, checkInTime, checkOutTime)
  const [first, last] = [span.start, span.end].map(date => date.format('D [thg] M'))
  const times = frame.isOvernight
    ? `Khung giờ: ${checkInTime} ${first} - ${checkOutTime} ${last} (Ca qua đêm).`
    : `Khung giờ: ${checkInTime} - ${checkOutTime}.`
  const pause =
    relaxBeginTime && relaxEndTime
      ? ` Nghỉ giữa ca: ${relaxBeginTime} - ${relaxEndTime} (${hoursText(minutesIn(spanOn(day, relaxBeginTime, relaxEndTime)))}).`
      : ''
  return `${times}${pause} Thời gian làm việc: ${hoursText(workedMinutes(span, relaxBeginTime, relaxEndTime))}`
}

/** Times in the wrong order keep the button off where there is no shift; with one they are refused when sent. */
export const isComplete = (draft: Draft) => !!draft.timeIn && !!draft.timeOut && (!!draft.shift || isInOrder(draft))

type Sender = { requesterId: number; department: Named; note: string }

export function requestOf(draft: Draft, { requesterId, department, note }: Sender): SentEmployeeRequest {
  const { day, shift } = draft
  const frame = frameOn(shift, day)
  const subject = {
    relaxBeginTime: frame?.relaxBeginTime,
    relaxEndTime: frame?.relaxEndTime,
    checkoutTime: frame?.checkOutTime,
    checkinTime: frame?.checkInTime,
    employeeId: requesterId,
    departmentId: department.id,
    departmentName: department.name,
    shiftId: shift?.id ?? 0,
    shiftName: shift?.name || `${draft.timeIn} - ${draft.timeOut}`,
    isNightShift: shift ? frame?.isOvernight : !!draft.isNightShift,
  }
  return {
    requestDepartmentId: department.id,
    requestShiftId: subject.shiftId,
    ...workRequest({ requesterId, day, note, subject, span: spanOf(draft) }),
  }
}
