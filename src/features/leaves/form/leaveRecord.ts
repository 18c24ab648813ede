/*
 * Turns what the user picks into a new leave record without changing the old one or calling a
 * service. A record begins in `newRecord` or `getUpdateLeaveInfo`; picking a shift, type, time
 * mode or day then works out its times again, so days, clock times and mode stay in step.
 * `faultOf` names the first thing that keeps it from being sent, and `bodyOf` gives it the shape
 * of the request. The terms are passed in because shifts, balances and regime kinds decide how a
 * choice turns out.
 */
import { isSameId } from '@/core/isSameId'
import { dayjs } from '@/core/time/day'
import { GetHourByShiftTimeFrame } from '@/core/time/shiftHours'
import { getAvatarByEmployeeId } from '@/services/avatars'
import type { Named } from '@/services/hr/attendance/shift'
import type { Leave, LeaveBody, LeavePerson } from '@/services/hr/leave/leave'
import { hoursText, short } from '@/services/hr/leave/leaveAmount'
import { ETypeTimeLeave } from '@/services/hr/leaveRules'
import {
  allowsHalfDays,
  changeToDateForMonthLeave,
  clockOf,
  getDataTimeFromTo,
  hoursOn,
  type LeavePeriod,
  periodOfLeave,
} from './leavePeriod'
import type { LeaveTerms } from './leaveTerms'
import { defaultType, getUnitByLeaveTypeId, isInMonths, regimeEntry, regimeKinds, usableOf } from './leaveTypes'

const { FULL } = ETypeTimeLeave

export type Follower = Omit<LeavePerson, 'zeniId'> & { check?: boolean }

/** The leave being written. */
export type LeaveRecord = LeavePeriod & {
  /** A main type or a regime kind; the regime entry only while it has no kinds. */
  leaveTypeId?: number
  /**
   * Copied from the chosen type. While it is set, the leave stays on one shift day and its clock
   * times are the user's own.
   */
  isHourly: boolean
  shiftId?: number
  approverId?: number
  departmentId?: number
  /**
   * Only its id is sent; the name is for display.
   */
  sickKind?: Named
  reason: string
  follower: Follower[]
}

/**
 * Undefined when the terms list no matching shift. The callers pass that on, and `allowsHalfDays`
 * then answers yes.
 */
export const shiftOf = ({ shiftId }: { shiftId?: number }, { shifts }: LeaveTerms) =>
  shifts.find(({ id }) => isSameId(id, shiftId))

/**
 * The times are placeholders for a whole day until `withDefaults` works them out from a shift.
 */
export const newRecord = (day: string): LeaveRecord => ({
  ...hoursOn(day, '00:00', '23:59'),
  isHourly: false,
  reason: 'Bị ốm',
  follower: [],
})

/**
 * Replaces both times with those of the shift and mode. Times that the user picked by hand are
 * lost here, so `pickTime` and hourly days go through `withHours` instead.
 */
function withPeriod(record: LeaveRecord, terms: LeaveTerms): LeaveRecord {
  const period = getDataTimeFromTo(record, shiftOf(record, terms))
  return record.isHourly ? onOneDay({ ...record, ...period }) : { ...record, ...period }
}

/** Where the end's time would come before the start's, as in a night shift, the day's end takes its place. */
function onOneDay(record: LeaveRecord): LeaveRecord {
  const [from, to] = [clockOf(record.from), clockOf(record.to)]
  // A whole day in a night shift runs from 12:00 to 11:59 on the next day. On one day that end
  // would come first, so the leave becomes 12:00 to 23:59.
  return { ...record, ...hoursOn(record.firstDay, from, to > from ? to : '23:59') }
}

/**
 * The whole balance is taken at once: six months left make a leave of six months. Below one month
 * the period stays as it is, since adding no months and taking off a day would put the end before
 * the start.
 */
function withMonths(record: LeaveRecord, terms: LeaveTerms): LeaveRecord {
  const usable = usableOf(record.leaveTypeId, terms) ?? 0
  return isInMonths(record.leaveTypeId, terms) && usable >= 1
    ? { ...record, ...changeToDateForMonthLeave(record, usable) }
    : record
}

/** Fills in what nobody has chosen yet. */
export function withDefaults(record: LeaveRecord, terms: LeaveTerms): LeaveRecord {
  // The copy keeps the assignments below out of the caller's record.
  let next = { ...record }
  next.approverId ??= terms.approvers?.[0]?.id
  next.departmentId ??= terms.departmentId
  // The shift goes first because choosing a type works out the times from it.
  if (next.shiftId === undefined) next = chooseShift(next, terms.defaultShiftId, terms)
  // The regime entry is chosen again because its kinds may have been loaded since, and
  // `chooseType` then puts the first of them in its place. Any other type already chosen stays.
  const type = next.leaveTypeId === regimeEntry.id ? regimeEntry : next.leaveTypeId === undefined && defaultType(terms)
  return type ? chooseType(next, type.id, terms) : next
}

/**
 * Keeps the stored times instead of working them out from the shift, so opening a leave doesn't
 * change it.
 */
export function getUpdateLeaveInfo(leave: Leave, terms: LeaveTerms): LeaveRecord {
  const { leaveTypeId, isHourly, shiftId, approverId, departmentId, sickType, sickName = '', reason } = leave
  const sickKind = sickType ? { id: sickType, name: sickName } : undefined
  const follower = (leave.follower ?? []).flatMap(({ employee }) => {
    // A follower without an employee id can't be sent back and is dropped.
    if (!employee?.id) return []
    const { id, userId, fullName, jobtitleName } = employee
    return { id, userId, fullName, jobtitleName, photo: getAvatarByEmployeeId(id), check: true }
  })
  const period = periodOfLeave(leave, shiftOf(leave, terms))
  // A null shift becomes undefined, which is what `faultOf` tests for.
  return {
    ...period,
    leaveTypeId,
    isHourly,
    shiftId: shiftId ?? undefined,
    approverId,
    departmentId,
    sickKind,
    reason: reason || 'Bị ốm',
    follower,
  }
}

export function chooseShift(record: LeaveRecord, shiftId: number | undefined, terms: LeaveTerms) {
  // A half day doesn't survive the move to a shift that allows only whole ones.
  const timeLeaveId = allowsHalfDays(shiftOf({ shiftId }, terms)) ? record.timeLeaveId : FULL
  return withPeriod({ ...record, shiftId, timeLeaveId }, terms)
}

/**
 * A half mode also shortens the leave to its first day: 10 to 12 March in the morning mode becomes
 * the morning of the 10th.
 */
export const chooseTimeMode = (record: LeaveRecord, timeLeaveId: number, terms: LeaveTerms) =>
  withPeriod({ ...record, timeLeaveId }, terms)

/** A main type, the regime entry or a regime kind. */
export function chooseType(record: LeaveRecord, id: number, terms: LeaveTerms): LeaveRecord {
  // While there are no kinds the entry's own id stays, and `faultOf` refuses it.
  const leaveTypeId = id === regimeEntry.id ? (regimeKinds(terms)[0]?.id ?? id) : id
  // Choosing the same type again must not reset anything: an hourly night leave ending at 01:00
  // would otherwise be set to 23:59.
  if (leaveTypeId === record.leaveTypeId) return record
  const isHourly = !!terms.types.find(type => isSameId(type.id, leaveTypeId))?.isHourly
  const next = { ...record, leaveTypeId, isHourly }
  if (isHourly) return onOneDay(next)
  // The end of a leave in months was not the user's choice, and a hidden time mode is none either.
  if (isInMonths(record.leaveTypeId, terms)) next.lastDay = next.firstDay
  if (isInMonths(leaveTypeId, terms)) next.timeLeaveId = FULL
  // The months come last, because their end takes its clock time from the start that `withPeriod`
  // has just set.
  return withMonths(withPeriod(next, terms), terms)
}

/** The other end follows where it has to. */
export function pickDay(record: LeaveRecord, key: 'from' | 'to', day: string, terms: LeaveTerms): LeaveRecord {
  // Hours have a single day, so it doesn't matter which end was picked.
  if (record.isHourly) return withHours({ ...record, firstDay: day }, terms)
  // Days are "YYYY-MM-DD", so comparing them as text puts them in order of time.
  const firstDay = key === 'from' || day < record.firstDay ? day : record.firstDay
  const lastDay = key === 'to' || day > record.lastDay ? day : record.lastDay
  const next = withPeriod({ ...record, firstDay, lastDay }, terms)
  // Only a new start reckons the months again; an end picked by hand stands.
  return key === 'from' ? withMonths(next, terms) : next
}

/**
 * Puts the clock times on the first day again. If that day's shift runs overnight, 23:00 to 01:00
 * ends on the next day.
 */
function withHours(record: LeaveRecord, terms: LeaveTerms): LeaveRecord {
  const { isOverNight } = GetHourByShiftTimeFrame(shiftOf(record, terms)?.timeframes, record.firstDay)
  return { ...record, ...hoursOn(record.firstDay, clockOf(record.from), clockOf(record.to), isOverNight) }
}

/**
 * The date written here is provisional: `withHours` reads only the clock time and decides the
 * end's day itself.
 */
export const pickTime = (record: LeaveRecord, key: 'from' | 'to', time: string, terms: LeaveTerms) =>
  withHours({ ...record, [key]: `${record.firstDay} ${time}` }, terms)

/**
 * Both texts have the same fixed format, so their order is that of the times. Equal times are a
 * fault too.
 */
export const periodFault = ({ from, to }: LeavePeriod) =>
  to > from ? undefined : 'Thời gian kết thúc phải sau thời gian bắt đầu.'

export const timeModeFault = (record: LeaveRecord, terms: LeaveTerms) =>
  record.timeLeaveId === FULL || allowsHalfDays(shiftOf(record, terms)) ? undefined : wholeDaysOnly
export const wholeDaysOnly = 'Ca làm việc này chỉ cho phép nghỉ nguyên ngày.'

/** Why the record can't be sent. */
export function faultOf(record: LeaveRecord, terms: LeaveTerms) {
  if (!record.reason.trim()) return 'Vui lòng nhập lý do nghỉ phép.'
  if (record.shiftId === undefined) return 'Vui lòng chọn ca làm việc.'
  if (record.leaveTypeId === undefined) return 'Vui lòng chọn loại phép.'
  // The entry only stands for its kinds and is no type that could be sent.
  if (record.leaveTypeId === regimeEntry.id) return 'Vui lòng chọn loại chế độ.'
  return timeModeFault(record, terms) ?? periodFault(record)
}

/**
 * The two shift days stay behind, as `from` and `to` carry the period. The time mode goes out
 * under another name, and the fields not taken out here go as they are.
 */
export function bodyOf(record: LeaveRecord, actualLeavingTime: number): LeaveBody {
  const { firstDay: _, lastDay: __, timeLeaveId, follower, sickKind, ...fields } = record
  return {
    ...fields,
    actualLeavingTime,
    sickType: sickKind?.id,
    timeLeaveType: timeLeaveId,
    follower: follower.map(one => ({ EmployeeId: one.id, Employees: one })),
  }
}

export function totalText(record: LeaveRecord, amount: number, terms: LeaveTerms) {
  const unit = getUnitByLeaveTypeId(record.leaveTypeId, terms)
  if (record.isHourly) return `${amount.toFixed(2)} ${unit} ${hoursText(amount)}`
  // Only a leave in months shows its dates, since the user didn't pick its end.
  const days = [record.from, record.to].map(time => dayjs(time).format('DD/MM/YYYY')).join(' - ')
  return isInMonths(record.leaveTypeId, terms)
    ? `${short(amount)} ${unit} (${days})`
    : `${short(amount)} ${unit}`.trim()
}

/** What the amount does to the balance; nothing for a type without a limit. */
export function costOf({ leaveTypeId }: LeaveRecord, amount: number, terms: LeaveTerms) {
  const usable = usableOf(leaveTypeId, terms)
  if (usable === undefined) return undefined
  const unit = getUnitByLeaveTypeId(leaveTypeId, terms)
  // The balance is already rounded by `usableOf`, so the amount is rounded the same way before
  // they are compared.
  const isTooMuch = short(amount) > usable
  // With 6 left, an amount of 8 reads as 2 missing and an amount of 4 as 2 remaining.
  const outcome = `${isTooMuch ? 'còn thiếu' : 'sau phiếu này còn'} ${short(Math.abs(usable - amount))} ${unit}`
  return { isTooMuch, text: `Khả dụng ${usable} ${unit}, ${outcome}` }
}
