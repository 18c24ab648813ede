/*
 * Checks how clocked, requested and overtime work turns into proposed times, real dates and
 * minutes. Most tables give clock times on days of March 2031, which the helpers turn into
 * records. The proposal then goes back through `spanOf` and `minutesOf`, as it would when an
 * editor sends it unchanged.
 */
import { dayjs } from '@/core/time/day'
import type { OverTimeMember } from '@/services/hr/attendance/approval'
import { inTimeZones } from '../../../../tests/timeZones'
import { clockedOfOverTime, clockedOfRecord, getOutSideTime, sentText, withFrame } from './approvalTimes'

/** "3 07:45" is that local time of 3 March, as the service writes it. */
const utc = (time?: string) => time && dayjs(`2031-03-0${time}`).utc().format('YYYY-MM-DDTHH:mm:ss')
const day = { checkinTime: '08:00', checkoutTime: '17:00', relaxBeginTime: '12:00', relaxEndTime: '13:00' }
const night = { checkinTime: '22:00', checkoutTime: '06:00', relaxBeginTime: '02:00', relaxEndTime: '02:30' }
/**
 * `shift` is spread after the status, so a row can replace the 2 with its own. A missing `to`
 * stays undefined, which means no check-out yet.
 */
const clocked = (shift: object, from: string, to?: string) =>
  clockedOfRecord({ status: 2, ...shift, checkin: utc(from), checkout: utc(to) })

// Clocked times are clamped to the shift and the break is taken off: 08:10 to 16:40 is 510
// minutes, less 60 makes 450. A missing check-out proposes the end of the shift. Without a shift
// the times stay as clocked, and equal times a day apart count as 1440 minutes.
test.each([
  [day, '3 07:45', '3 17:20', '3 08:00', '3 17:00', 480, false, false],
  [day, '3 08:10', '3 16:40', '3 08:10', '3 16:40', 450, true, true],
  [day, '3 08:00', undefined, '3 08:00', '3 17:00', 480, false, false],
  [night, '3 21:50', undefined, '3 22:00', '4 06:00', 450, false, false],
  [night, '3 22:00', '3 23:30', '3 22:00', '3 23:30', 90, false, true],
  [night, '4 00:20', '4 06:05', '4 00:20', '4 06:00', 310, true, false],
  [{}, '3 09:10', '3 15:00', '3 09:10', '3 15:00', 350, false, false],
  [{}, '3 08:00', '4 08:00', '3 08:00', '4 08:00', 1440, false, false],
  [day, '3 20:05', '3 20:10', '3 20:05', '3 20:05', 0, true, false],
  [{ ...day, status: 4 }, '3 08:10', '3 17:20', '3 08:10', '3 17:00', 470, true, false],
])('the proposal %#', (shift, from, to, start, end, minutes, isLate, isEarly) => {
  const { proposal, spanOf, minutesOf } = clocked(shift, from, to)
  // Formatting with the date shows that a night shift ends on the next day, which "HH:mm" alone
  // would hide.
  expect(Object.values(spanOf(proposal)).map(sentText)).toEqual([`2031-03-0${start}`, `2031-03-0${end}`])
  expect(minutesOf(proposal)).toBe(minutes)
  expect(proposal).toMatchObject({ isLate, isEarly })
})

// Requests are not clamped to the shift: 08:00 to 20:00 stays 720 minutes, less 60 for the break.
// The night row begins nine hours before its shift, so its 17 hours less 30 minutes make 990.
test.each([
  [day, '3 08:00', '3 20:00', 660],
  [day, '3 13:00', '3 16:00', 180],
  [night, '3 13:00', '4 06:00', 990],
])('a request is proposed as it was asked for %#', (shift, checkin, checkout, minutes) => {
  const asked = { checkin: `2031-03-0${checkin}`, checkout: `2031-03-0${checkout}` }
  const { proposal, spanOf, minutesOf } = clockedOfRecord({ status: 2, ...shift, ...asked }, true)
  expect(Object.values(spanOf(proposal)).map(sentText)).toEqual(Object.values(asked))
  expect([minutesOf(proposal), proposal.isLate, proposal.isEarly]).toEqual([minutes, false, false])
})

inTimeZones(['Asia/Tokyo', 'Europe/Paris'], () =>
  test('a manager on a journey approves the hours of the shift', () => {
    // Seven hours ahead of UTC these are 07:56 and 17:03, which clamp to 08:00 and 17:00. By
    // Tokyo's clock the check-in would be 09:56 and count as late.
    const record = { status: 2, ...day, checkin: '2031-03-03T00:56:00', checkout: '2031-03-03T10:03:00' }
    const { proposal, spanOf } = clockedOfRecord(record)
    expect(proposal).toEqual({ timeIn: '08:00', timeOut: '17:00', isLate: false, isEarly: false })
    expect(sentText(spanOf(proposal).start)).toBe('2031-03-03 08:00')
  }),
)

// 3 March 2031 is a Monday.
test.each([
  ['its own day', ['isMon', '08:00', '17:00'], '3 08:10', '3 08:00'],
  ['the night before', ['isMon', '22:00', '06:00'], '4 00:20', '3 22:00'],
  ['the coming midnight', ['isTue', '00:00', '08:00'], '3 23:50', '4 00:00'],
  ['no day of the shift', ['isSat', '08:00', '17:00'], '2 10:00', undefined],
])('work belongs to the frame of %s', (_, [flag, checkInTime, checkOutTime], checkin, start) => {
  // Only the flagged weekday has hours. `withFrame` tries the day itself, the day before and the
  // day after, so 00:20 on Tuesday finds Monday's night. 2 March is a Sunday: Saturday is tried
  // too, but its shift does not start there.
  const timeframes = [{ id: 1, [flag!]: true, checkInTime, checkOutTime }]
  const record = { id: 1, employeeId: 1, departmentId: 1, status: 2, checkin: utc(checkin) }
  const { frame } = clockedOfRecord(withFrame({ ...record, shift: { id: 1, name: '', timeframes } }))
  expect(frame?.start.format('D HH:mm')).toBe(start)
})

// Only the part of the break inside the span is taken off: 12:30 to 17:00 loses 30 minutes, and
// 12:10 to 12:40 has nothing left. In the last row the end is two hours past 17:00, but no more
// than the one hour worked can lie outside.
test.each([
  ['12:30', '17:00', 4, 0],
  ['08:00', '12:30', 4, 0],
  ['12:10', '12:40', 0, 0],
  ['13:30', '18:30', 5, 1.5],
  ['18:00', '19:00', 1, 1],
])('%s to %s of a day shift is %d hours, %d of them after it', (timeIn, timeOut, hours, outside) => {
  const record = clocked(day, '3 08:00')
  expect(record.minutesOf({ timeIn, timeOut }) / 60).toBe(hours)
  expect(getOutSideTime(record, record.spanOf({ timeIn, timeOut }).end, hours)).toBe(outside)
})

// The break is a fixed 30 minutes wherever the times lie: 18:00 to 00:30 is 390 less 30. An end of
// 17:00 stays on the same evening, before the start, and the negative result is raised to 0.
test.each([
  ['18:00', '21:00', 150],
  ['18:00', '00:30', 360],
  ['18:00', '17:00', 0],
])('%s to %s of an evening with half an hour of break is %d minutes', (timeIn, timeOut, minutes) => {
  // The stored late mark survives although 17:55 is before the start. With no check-out, the
  // approved end of 21:00 is proposed and nobody is early.
  const overTimeCheckIn = { status: 2, checkIn: utc('3 17:55'), isLate: true }
  const entry = { approvedFrom: utc('3 18:00'), approvedTo: utc('3 21:00'), relaxTime: 0.5, overTimeCheckIn }
  const { minutesOf, proposal } = clockedOfOverTime(entry as OverTimeMember)
  expect(minutesOf({ timeIn, timeOut })).toBe(minutes)
  expect(proposal).toEqual({ timeIn: '18:00', timeOut: '21:00', isLate: true, isEarly: false })
})
