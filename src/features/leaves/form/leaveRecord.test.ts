/*
 * Runs the period, type and record functions on hand-written shifts and terms, without a service
 * call. Periods are computed from a shift and a time mode, then read back from the stored form to
 * prove that both directions agree. The later tests start from one shared `record`, which the
 * functions under test copy instead of changing, so the tests don't depend on their order.
 */
import type { Shift } from '@/services/hr/attendance/shift'
import type { LeaveType } from '@/services/hr/leave/terms'
import { changeToDateForMonthLeave, getDataTimeFromTo, hoursOn, periodOfLeave } from './leavePeriod'
import {
  chooseShift,
  chooseType,
  costOf,
  faultOf,
  newRecord,
  pickDay,
  pickTime,
  totalText,
  withDefaults,
} from './leaveRecord'
import { type LeaveTerms, noTerms } from './leaveTerms'
import { defaultType, mainTypes, regimeEntry, regimeKinds } from './leaveTypes'

/**
 * Weekdays only. The second frame in `shift` gives Saturday its own short hours, and Sunday has
 * none, which the cases on the 15th and 16th rely on.
 */
const days = { isMon: true, isTue: true, isWed: true, isThu: true, isFri: true }
const shift = (id: number, checkInTime: string, checkOutTime: string, pause?: [string, string]): Shift => ({
  id,
  name: '',
  timeframes: [
    {
      id,
      ...days,
      checkInTime,
      checkOutTime,
      isOvernight: checkOutTime < checkInTime,
      isRelax: !!pause,
      relaxBeginTime: pause?.[0],
      relaxEndTime: pause?.[1],
    },
    { id: 0, isSat: true, checkInTime: '08:00', checkOutTime: '12:00' },
  ],
})
/**
 * The pause splits the day: the morning ends at 12:00 and the afternoon begins at 13:00. Without a
 * pause, as in `noBreak`, both halves meet at 12:30, the middle of 08:00 to 17:00.
 */
const day = shift(1, '08:00', '17:00', ['12:00', '13:00'])
const night = shift(2, '22:00', '06:00', ['02:00', '02:30'])
/**
 * With `leaveTimeBaseOnShift` a whole day runs from check-in to check-out. Without it a day shift
 * gives 00:00 to 23:59, and a night shift noon to 11:59 on the next day.
 */
const shifts = {
  day,
  night,
  byHours: { ...day, leaveTimeBaseOnShift: true },
  nightByHours: { ...night, leaveTimeBaseOnShift: true },
  noBreak: shift(3, '08:00', '17:00'),
  nightNoBreak: shift(4, '22:00', '06:00'),
}

// 10 March 2031 is a Monday.
test.each([
  ['day', 0, '10', '12', '10 00:00', '12 23:59'],
  ['byHours', 0, '10', '12', '10 08:00', '12 17:00'],
  ['byHours', 0, '15', '17', '15 08:00', '17 17:00'],
  ['day', 2, '10', '10', '10 08:00', '10 12:00'],
  ['day', 3, '10', '10', '10 13:00', '10 17:00'],
  ['noBreak', 2, '10', '10', '10 08:00', '10 12:30'],
  ['noBreak', 3, '10', '10', '10 12:30', '10 17:00'],
  ['night', 0, '10', '11', '10 12:00', '12 11:59'],
  ['nightByHours', 0, '10', '10', '10 22:00', '11 06:00'],
  ['night', 2, '10', '10', '10 22:00', '11 02:00'],
  ['night', 3, '10', '10', '11 02:30', '11 06:00'],
  ['nightNoBreak', 2, '10', '10', '10 22:00', '11 02:00'],
] as const)('%s shift in mode %d from the %s to the %s, and read back', (name, timeLeaveId, first, last, from, to) => {
  const period = getDataTimeFromTo(
    { firstDay: `2031-03-${first}`, lastDay: `2031-03-${last}`, timeLeaveId },
    shifts[name],
  )
  expect([period.from, period.to]).toEqual([`2031-03-${from}`, `2031-03-${to}`])
  // Stored times carry an offset, so reading back also goes through the conversion to the +07:00
  // clock.
  const [start, end] = [from, to].map(time => `2031-03-${time.replace(' ', 'T')}:00+07:00`)
  // No time mode is kept here, so a half has to be recognised from the amount 0.5 and from whether
  // the start equals the check-in time.
  const stored = { from: start!, to: end!, isHourly: false, actualLeavingTime: timeLeaveId ? 0.5 : 1 }
  // The days must come back too: a night leave ending on the 12th at 11:59 has the 11th as its
  // last day, since twelve hours are taken off first.
  expect(periodOfLeave(stored, shifts[name])).toEqual(period)
})

test.each([
  ['a short Saturday stays whole', '15', 0],
  ['a day without a frame is whole', '16', undefined],
])('%s when it is edited', (_, date, typeTimeLeave) => {
  // 01:00Z and 05:00Z are 08:00 and 12:00 at +07:00, exactly the Saturday frame. The amount 0.5
  // alone would make the 15th a morning; the kept mode 0 prevents it. On the 16th there is no
  // check-in time to tell a half by.
  const [from, to] = [`2031-03-${date}T01:00:00Z`, `2031-03-${date}T05:00:00Z`]
  expect(periodOfLeave({ from, to, isHourly: false, actualLeavingTime: 0.5, typeTimeLeave }, day).timeLeaveId).toBe(0)
})

// Six months after 31 August is cut to 28 February, as 2031 is no leap year, and one day less
// gives the 27th.
test.each([
  ['2031-01-15', '2031-07-14 08:00'],
  ['2030-08-31', '2031-02-27 08:00'],
])('six months from %s', (start, to) => {
  expect(changeToDateForMonthLeave(hoursOn(start, '08:00', '17:00'), 6).to).toBe(to)
})

/**
 * `type` and `numOfLeaveDefault` together decide between main and regime: 1 is main whatever the
 * default, 0 only with a default of 0, and 2 never.
 */
const kind = (id: number, type: number, numOfLeaveDefault: number, more?: Partial<LeaveType>): LeaveType => ({
  id,
  name: '',
  type,
  numOfLeaveDefault,
  isAnualLeave: false,
  isHourly: false,
  ...more,
})
const annual = { isAnualLeave: true }
/**
 * Kind 3 alone has a balance row, with six months left, so the other types have no limit. Shift 9
 * differs from the day shift in allowing no half days.
 */
const terms: LeaveTerms = {
  ...noTerms,
  types: [
    kind(1, 1, 12, annual),
    kind(2, 0, 0, annual),
    kind(3, 0, 12, annual),
    kind(4, 2, 0),
    kind(5, 1, 0, { isHourly: true }),
  ],
  balances: [{ leaveTypeId: 3, leaveTypeName: '', usable: 6, leaveTypeUnit: 1 }],
  shifts: [day, night, { ...day, id: 9, approveType: 2 }],
  defaultShiftId: day.id,
}
/**
 * Comes out with type 2 and the day shift, for the whole of 10 March.
 */
const record = withDefaults(newRecord('2031-03-10'), terms)

test('types are main or regime kinds, and the last annual main one is the default', () => {
  expect(mainTypes(terms).map(({ id }) => id)).toEqual([1, 2, 5, regimeEntry.id])
  expect(regimeKinds(terms).map(({ id }) => id)).toEqual([3, 4])
  // Type 3 is annual and comes later, but it is a regime kind, so the search from the end passes
  // it over.
  expect(defaultType(terms)?.id).toBe(2)
})

test('the other end follows a day that passes it', () => {
  expect(pickDay(record, 'from', '2031-03-12', terms)).toMatchObject({
    from: '2031-03-12 00:00',
    to: '2031-03-12 23:59',
  })
  expect(pickDay(record, 'to', '2031-03-07', terms)).toMatchObject({ from: '2031-03-07 00:00', to: '2031-03-07 23:59' })
})

test('a kind in months sets the end, which a main type takes back', () => {
  // The entry resolves to kind 3, the first regime kind. Picking the start then reckons the end
  // again: 15 January plus six months, less a day.
  const months = pickDay(chooseType(record, regimeEntry.id, terms), 'from', '2031-01-15', terms)
  expect(totalText(months, 6, terms)).toBe('6 tháng (15/01/2031 - 14/07/2031)')
  expect(chooseType(months, 1, terms).to).toBe('2031-01-15 23:59')
})

test('a balance that was reckoned down to its last hour suffices for it', () => {
  const { leaveTypeId = 0 } = record
  // In floating point 1 - 0.9 falls just short of 0.1. Compared unrounded, the last hour would
  // count as too much.
  const balances = [{ leaveTypeId, leaveTypeName: '', usable: 1 - 0.9, leaveTypeUnit: 0 }]
  expect(costOf(record, 0.1, { ...terms, balances })).toEqual({
    isTooMuch: false,
    text: 'Khả dụng 0.1 ngày, sau phiếu này còn 0 ngày',
  })
})

test('a shift without half days takes the half day back, and a stored one is not sent', () => {
  expect(chooseShift({ ...record, timeLeaveId: 2 }, 9, terms)).toMatchObject({ timeLeaveId: 0, to: '2031-03-10 23:59' })
  // A stored leave can hold a half day along with such a shift because reading it doesn't pass
  // through `chooseShift`. The check before sending has to catch it.
  expect(faultOf({ ...record, timeLeaveId: 2, shiftId: 9 }, terms)).toMatch('nguyên ngày')
})

test('hours lie on one day, in their order', () => {
  // The end is on the 12th before the type changes, so this also shows that an hourly type pulls
  // it back to the first day.
  const hours = pickTime(chooseType(pickDay(record, 'to', '2031-03-12', terms), 5, terms), 'from', '15:00', terms)
  // Picking the end's day moves the start as well, and both keep their clock times.
  expect(pickDay(hours, 'to', '2031-03-14', terms)).toMatchObject({ from: '2031-03-14 15:00', to: '2031-03-14 23:59' })
  expect(faultOf(pickTime(hours, 'to', '15:01', terms), terms)).toBeUndefined()
  expect(faultOf(pickTime(hours, 'to', '15:00', terms), terms)).toMatch('phải sau')
  expect(totalText(hours, 0.125, terms)).toBe('0.13 ngày (1 giờ)')
})

// An end of 01:00 rolls over to 1 April only in the night shift. An end equal to the start is no
// period in either shift.
test.each([
  ['night', 2, '01:00', '2031-04-01 01:00'],
  ['night', 2, '23:30', '2031-03-31 23:30'],
  ['night', 2, '23:00', undefined],
  ['day', 1, '01:00', undefined],
])('hours in a %s shift (%i) on the 31st from 23:00 to %s', (_, shiftId, time, to) => {
  const hourly = chooseType(chooseShift(withDefaults(newRecord('2031-03-31'), terms), shiftId, terms), 5, terms)
  const hours = pickTime(pickTime(hourly, 'from', '23:00', terms), 'to', time, terms)
  if (!to) return expect(faultOf(hours, terms)).toMatch('phải sau')
  expect([hours.to, faultOf(hours, terms)]).toEqual([to, undefined])
  // The order of the replacements matters: the other way round, 31 March would become 1 April and
  // then 2 April.
  expect(pickDay(hours, 'from', '2031-04-01', terms).to).toBe(to.replace('04-01', '04-02').replace('03-31', '04-01'))
  const stored = [hours.from, hours.to].map(text => `${text.replace(' ', 'T')}:00+07:00`)
  const kept = { from: stored[0]!, to: stored[1]!, isHourly: true, actualLeavingTime: 0.25 }
  // Reading back goes by the stored dates, not by the shift, to find out whether the end lies on
  // the next morning.
  expect(periodOfLeave(kept, night).to).toBe(to)
})
