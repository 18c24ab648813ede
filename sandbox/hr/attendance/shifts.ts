/*
 * Defines the shifts and works out what they mean on a given day. A shift has frames, each with
 * hours for certain weekdays; planOf picks the frame of the day and returns its span and a
 * function that counts hours without the break. Works, requests and registrations go through
 * planOf, so a shift that doesn't apply is refused in one place. Clock values here read as local
 * time, and utcText turns them into stored UTC.
 */
import type { Dayjs } from 'dayjs'
import { isSameId } from '../../../src/core/isSameId.ts'
import { dayjs } from '../../../src/core/time/day.ts'
import { settupWeed, type Timeframe } from '../../../src/core/time/shiftHours.ts'
import { RangeTime, type Span, spanOn, workedMinutes } from '../../../src/core/time/workTime.ts'
import { noShiftId } from '../../../src/services/hr/attendance/approval.ts'
import { type Shift, shiftOperations } from '../../../src/services/hr/attendance/shift.ts'
import { departments, type Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'

/* The sandbox may run in any zone, so it counts with the company's clock: dates in UTC mode that read as UTC+7. */
export const clockOfLocal = (local: string) => dayjs.utc(local)
/**
 * A stored 20:00 reads as 03:00 on the next day. Without a value it gives the present moment, so a
 * null time is read as now and not as missing.
 */
export const clockOfUtc = (utc?: string | null) => dayjs.utc(utc ?? undefined).add(7, 'hour')
export const localText = (clock: Dayjs) => clock.format('YYYY-MM-DDTHH:mm:ss')
/**
 * The inverse of clockOfUtc: 06:00 on the 5th is stored as 23:00 on the 4th. Passing a value that
 * is already UTC would take the seven hours off twice.
 */
export const utcText = (clock: Dayjs) => localText(clock.subtract(7, 'hour'))
export const dayOf = (clock: Dayjs) => clock.format('YYYY-MM-DD')

const weekdays = { isMon: true, isTue: true, isWed: true, isThu: true, isFri: true }
const everyDay = { ...weekdays, isSat: true, isSun: true }

/**
 * Overnight is found by comparing text, 06:00 being smaller than 22:00, which holds only while
 * times are written with two-digit hours.
 */
const frame = (
  id: number,
  days: Timeframe,
  checkInTime: string,
  checkOutTime: string,
  relaxBeginTime = '',
  relaxEndTime = '',
) => ({
  id,
  checkInTime,
  checkOutTime,
  relaxBeginTime,
  relaxEndTime,
  isRelax: !!relaxBeginTime,
  totalRelax: RangeTime(relaxBeginTime, relaxEndTime),
  isOvernight: checkOutTime < checkInTime,
  ...days,
})

export const shiftTypes = [
  { id: 1, name: 'Ca cố định' },
  { id: 2, name: 'Ca xoay' },
]

const shift = (
  id: number,
  name: string,
  approveType: number,
  ...timeframes: NonNullable<Shift['timeframes']>
): Shift => ({
  id,
  name,
  approveType,
  timeframes,
  isMustCheckout: true,
  leaveTimeBaseOnShift: true,
  shiftTypeId: 2,
})
/**
 * Two frames give this shift full hours from Monday to Friday and four hours on Saturday. It has
 * none for Sunday, so planOf refuses it then.
 */
export const officeShift: Shift = {
  ...shift(
    1,
    'Ca hành chính',
    7,
    frame(11, weekdays, '08:00', '17:00', '12:00', '13:00'),
    frame(12, { isSat: true }, '08:00', '12:00'),
  ),
  isMustCheckout: false,
  shiftTypeId: 1,
}
export const dayShift = shift(2, 'Ca ngày', 4, frame(21, everyDay, '08:00', '17:00', '12:00', '13:00'))
export const lateShift = shift(3, 'Ca chiều', 3, frame(31, everyDay, '14:00', '22:00'))
export const nightShift = shift(4, 'Ca đêm', 4, frame(41, everyDay, '22:00', '06:00', '02:00', '02:30'))
/**
 * The office shift has to stay first, because shiftsOf drops the first entry for stores.
 */
export const shifts = [officeShift, dayShift, lateShift, nightShift]

/** No department has it in its plan, and it is approved by whole days. */
const trainingShift: Shift = { ...dayShift, id: 9, name: 'Ca đào tạo', approveType: 2, leaveTimeBaseOnShift: false }
/** The shifts from which an employee may take leave. */
export const jobShifts = [...shifts, trainingShift]

/** Stands in for the shift of work that has none. */
export function freeShift({ start, end }: Span) {
  // Clock times become the hours of the frame, valid on all days. An end past midnight reads as
  // smaller than the start and makes the frame overnight.
  const [from, to] = [start.format('HH:mm'), end.format('HH:mm')]
  return shift(noShiftId, `${from} - ${to}`, 4, frame(0, everyDay, from, to))
}

/**
 * Only the four regular shifts are found, not the training shift or one made by freeShift. That is
 * why a work carries its shift along and isn't looked up again by id.
 */
export const shiftBy = (id: unknown) => shifts.find(one => isSameId(one.id, id))
/**
 * An unknown department counts as an office and gets all four shifts.
 */
export const shiftsOf = (departmentId: unknown) => (departments.find(departmentId)?.isStore ? shifts.slice(1) : shifts)
export const frameOn = ({ timeframes }: Shift, day: string) => timeframes!.find(one => one[settupWeed(day).isDay])

/** A shift on a day, with the hours that a part of it counts for. */
export function planOf(wanted: Shift | undefined, day: string) {
  const timeframe = wanted && frameOn(wanted, day)
  // Both an unknown shift and a known one without hours on that weekday end here, so callers can
  // pass the result of shiftBy unchecked.
  if (!timeframe) throw new Refusal('Ca làm việc này không áp dụng cho ngày đã chọn')
  const minutesOf = (span: Span) => workedMinutes(span, timeframe.relaxBeginTime, timeframe.relaxEndTime)
  return {
    shift: wanted,
    timeframe,
    span: spanOn(clockOfLocal(day), timeframe.checkInTime, timeframe.checkOutTime),
    // From 08:00 to 17:00 is 540 minutes; less the break from 12:00 to 13:00 that leaves 480, or 8
    // hours. A negative result counts as 0.
    hoursOf: (span: Span) => Math.max(0, minutesOf(span)) / 60,
  }
}

/**
 * The person must hold a main position in a known department, since callers read the result
 * without checking it.
 */
export const departmentOf = (person: Person) => departments.find(person.mainPosition?.departmentId)!
/**
 * On Sundays office staff fall back to the day shift, as the office shift has no frame then and
 * planOf would refuse it.
 */
export const usualShift = (person: Person, day: string) =>
  departmentOf(person).isStore || !frameOn(officeShift, day) ? dayShift : officeShift

answer(shiftOperations.getList_shifts)(() => ({ data: shifts }))
answer(shiftOperations.getShiftTypes)(() => ({ data: shiftTypes }))
// With a day, the answer is what the department works; without one, it is the wider list that
// includes the training shift.
answer(shiftOperations.getShiftJob)(({ day, departmentId }, me) => ({
  data: day ? shiftsOf(departmentId ?? departmentOf(me).id) : jobShifts,
}))
