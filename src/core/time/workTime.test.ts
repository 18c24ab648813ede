import { getHoursByShiftInTimeFrame, leaveTimesOf } from './shiftHours'
import { getHoursRelaxTime, getTimeKeepingOverShift, RangeTime } from './workTime'

const monday = '2026-12-21'
const at = (time: string) => `${monday} ${time}`

test.each([
  ['08:00', '17:00', '12:00', '13:00', 1],
  ['08:00', '12:30', '12:00', '13:00', 0.5],
  ['12:30', '17:00', '12:00', '13:00', 0.5],
  ['13:00', '17:00', '12:00', '13:00', 0],
  ['22:00', '06:00', '02:00', '03:00', 1],
  ['22:00', '06:00', '24:00', '01:00', 1],
  ['22:00', '06:00', '23:30', '00:30', 1],
  ['00:00', '06:00', '23:30', '00:30', 0.5],
  ['08:00', '17:00', '12:30', '12:30', 0],
  ['08:00', '17:00', '', null, 0],
])('from %s to %s with a break from %s to %s', (from, to, begin, end, hours) => {
  expect(getHoursRelaxTime(begin, end, at(from), at(to))).toBe(hours)
})

test.each([
  [at('08:07:59'), '08:00', 7 / 60],
  [at('07:59'), '08:00', 0],
  [at('23:50'), '00:00', 0],
  [at('00:10'), '22:00', 130 / 60],
  [at('17:30'), '', 0],
  [null, '08:00', 0],
])('%s is after %s', (moment, time, hours) => expect(getTimeKeepingOverShift(moment, time)).toBe(hours))

test('the hours between two clock times of one day', () => {
  expect(RangeTime('08:00', '17:30')).toBe(9.5)
  expect(RangeTime('22:00', '06:00')).toBe(-16)
  expect(RangeTime('08:00', '')).toBe(0)
})

const frame = (checkInTime: string, checkOutTime: string, ...rest: string[]) => ({
  checkInTime,
  checkOutTime,
  relaxBeginTime: rest[0],
  relaxEndTime: rest[1],
  isRelax: rest.length > 0,
  isOvernight: checkOutTime < checkInTime,
  isMon: true,
})
const morning = { id: 2 }
const afternoon = { id: 3 }

test.each([
  ['a break', frame('08:00', '17:00', '12:00', '13:00'), 8, '12:00', '13:00'],
  ['no break', frame('08:00', '17:00'), 9, '12:30', '12:30'],
  ['a night', frame('22:00', '06:00'), 8, '02:00', '02:00'],
  ['a night with a break', frame('22:00', '06:00', '02:00', '02:20'), 460 / 60, '02:00', '02:20'],
])('a shift with %s and its halves', (_, timeframe, actualTime, firstEnd, secondStart) => {
  const hours = getHoursByShiftInTimeFrame([{ isTue: true }, timeframe], monday)
  expect(hours).toMatchObject({ actualTime, relaxBeginTime: firstEnd, relaxEndTime: secondStart })
  expect(leaveTimesOf(null, morning, hours)).toEqual({ timeFrom: timeframe.checkInTime, timeTo: firstEnd })
  expect(leaveTimesOf(null, afternoon, hours)).toEqual({ timeFrom: secondStart, timeTo: timeframe.checkOutTime })
})

test('a whole day of leave', () => {
  const day = getHoursByShiftInTimeFrame([frame('08:00', '17:00')], monday)
  const night = getHoursByShiftInTimeFrame([frame('22:00', '06:00')], monday)
  const none = getHoursByShiftInTimeFrame([frame('08:00', '17:00')], '2026-12-22')
  expect(none).toMatchObject({ checkInTime: '', actualTime: 0 })
  expect(leaveTimesOf(null, { id: 0 }, day)).toEqual({ timeFrom: '00:00', timeTo: '23:59' })
  expect(leaveTimesOf(null, { id: 0 }, night)).toEqual({ timeFrom: '12:00', timeTo: '11:59' })
  expect(leaveTimesOf({ leaveTimeBaseOnShift: true }, { id: 0 }, night)).toEqual({ timeFrom: '22:00', timeTo: '06:00' })
  expect(leaveTimesOf(null, morning, none)).toEqual({ timeFrom: '00:00', timeTo: '12:00' })
  expect(leaveTimesOf(null, null, day)).toEqual({ timeFrom: '00:00', timeTo: '23:59' })
})
