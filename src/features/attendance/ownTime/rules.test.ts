/*
 * Checks the rules of the attendance screens with tables of cases: salary periods, lateness and
 * standard hours, the timesheet and its counters, work requests, the calendar, and the frames open
 * for registration. The fixtures near the top are shared by many tests, so a change to one of them
 * shifts expected numbers further down. Clock times are written as local time and converted by
 * `utc`, which keeps the expectations free of the time zone of the machine.
 */
import type { LeaveFull } from '@/services/hr/attendance/ownTime'
import type { Timekeeping } from '@/services/hr/attendance/timekeeping'
import { entriesByDay } from './calendar/dayEntries'
import { addWeeks, daysOfWeek, formatCalendarHeader, weeksToLoad } from './calendar/weeks'
import { calculateTotalTime, onValidateRequestData, requestOf } from './createWork/workRequest'
import { handleStandardWorkHour, missedMinutes } from './frameHours'
import { canPick, countText, fillFrames } from './registration/registerFrames'
import { countersOf } from './timesheet/counters'
import { dayGroups } from './timesheet/dayGroups'
import { ETab, periodOfTab } from './timesheet/salaryPeriod'

/**
 * Reads the text as local time and returns it in UTC without milliseconds or the final Z. At seven
 * hours ahead of UTC, 08:00 becomes 01:00 of the same day.
 */
const utc = (local: string) => new Date(local).toISOString().slice(0, 19)
/**
 * Nine hours less a break of one, hence the 8 standard hours expected below.
 */
const dayFrame = { checkInTime: '08:00', checkOutTime: '17:00', relaxBeginTime: '12:00', relaxEndTime: '13:00' }
const nightFrame = { checkInTime: '22:00', checkOutTime: '06:00' }
/**
 * `from` is converted to UTC while `to` stays local text, matching how `touches` reads the two
 * ends. The default status 2 stands for an approved leave; tests that need a waiting one pass 1.
 */
const leave = (from: string, to: string, more?: Partial<LeaveFull>) =>
  ({ id: 1, status: 2, from: utc(from), to, payType: 1, actualLeavingTime: 1, ...more }) as LeaveFull

// A begin day that a month lacks moves to its last day: 31 gives 30 April, so the period before it
// ends on 29 April, and 30 gives 28 February. Without a begin day the period is the calendar
// month.
test.each([
  [5, '2031-05-03', ETab.current, '2031-04-05', '2031-05-04'],
  [5, '2031-05-05', ETab.current, '2031-05-05', '2031-06-04'],
  [5, '2031-05-05', ETab.previous, '2031-04-05', '2031-05-04'],
  [undefined, '2031-03-31', ETab.previous, '2031-02-01', '2031-02-28'],
  [31, '2031-04-15', ETab.current, '2031-03-31', '2031-04-29'],
  [31, '2031-04-30', ETab.current, '2031-04-30', '2031-05-30'],
  [30, '2031-03-01', ETab.current, '2031-02-28', '2031-03-29'],
  [30, '2031-03-01', ETab.previous, '2031-01-30', '2031-02-27'],
])('salary period from day %s on %s, tab %s', (begin, today, tab, fromDate, toDate) => {
  expect(periodOfTab(tab, begin, today)).toEqual({ fromDate, toDate })
})

// A night frame runs into the next day: leaving at 23:30 is 390 minutes before 06:00, and coming
// at 00:05 is 125 minutes after 22:00. For a frame that starts at midnight, 23:50 of the day
// before is early arrival and not lateness. The break is not taken off the minutes, so 20:05
// against 08:00 gives 725.
test.each([
  [dayFrame, '05 08:07', '05 16:58', 7, 2, 8],
  [dayFrame, '05 08:00', '06 00:30', 0, 0, 8],
  [dayFrame, '05 20:05', '05 20:10', 725, 0, 8],
  [nightFrame, '05 22:10', '05 23:30', 10, 390, 8],
  [nightFrame, '06 00:05', '06 06:00', 125, 0, 8],
  [{ checkInTime: '00:00', checkOutTime: '07:00' }, '05 23:50', '06 07:00', 0, 0, 7],
])('late, early and standard hours in %j from %s to %s', (timeframe, from, to, late, early, hours) => {
  const record = { timeframe, checkin: utc(`2031-05-${from}`), checkout: utc(`2031-05-${to}`) }
  expect(missedMinutes(record)).toEqual({ late, early })
  expect(handleStandardWorkHour(timeframe)).toBe(hours)
})

// The times are the same in each row, 12:30 to 16:00 in a frame from 08:00 to 17:00, which the
// clock makes 270 late and 60 early. For a request or a manager's entry the marks decide instead,
// so `isLate` alone brings back the 270 but not the 60.
test.each([
  ['asked for and approved', { status: 3, statusRequest: 1, isLate: false, isEarly: false }, 0, 0],
  ['entered by the manager', { status: 3, isCreatedByManager: true, isLate: false, isEarly: false }, 0, 0],
  ['approved with the mark of lateness', { status: 3, statusRequest: 1, isLate: true, isEarly: false }, 270, 0],
  ['clocked', { status: 3, isLate: false, isEarly: false }, 270, 60],
])('a part of a shift, %s', (_, marks, late, early) => {
  const times = { timeframe: dayFrame, checkin: utc('2031-05-05 12:30'), checkout: utc('2031-05-05 16:00') }
  expect(missedMinutes({ ...times, ...marks })).toEqual({ late, early })
})

// An empty filter lets everything through, newest first. Option 1 takes statuses 1 and 2 along
// with the waiting leave, option 2 takes status 3, and -1 finds the entry that has a checkout
// note.
test.each([
  [[], [4, 3, 2, 'leave', 1]],
  [[1], [2, 'leave', 1]],
  [[2], [3]],
  [
    [3, -1],
    [4, 2],
  ],
])('the timesheet filtered by %j', (options, expected) => {
  // The number serves as id, status and day of the month at once, so the expected lists can be
  // read as any of them.
  const employeeTimekeepings = [1, 2, 3, 4].map(
    status =>
      ({
        id: status,
        status,
        checkin: utc(`2031-05-0${status} 06:00`),
        checkoutNote: status === 2 ? 'Mưa' : '',
      }) as Timekeeping,
  )
  const employeeLeaveFulls = [leave('2031-05-01 13:00', '2031-05-01 17:00', { status: 1 })]
  const entries = dayGroups({ employeeTimekeepings, employeeLeaveFulls }, options).flatMap(day => day.list)
  // The leave has id 1 like the first timekeeping, so it is named by word to tell the two apart.
  expect(entries.map(entry => (entry.isLeave ? 'leave' : entry.id))).toEqual(expected)
})

// The waiting leave adds nothing. The unpaid one has 5 days, of which 1 and 2 May lie in the
// period. The last one gives the 10 calendar days from 22 to 31 May, although its
// `actualLeavingTime` is 6.
test('counters take approved leave, as far as it lies in the period', () => {
  const employeeLeaveFulls = [
    leave('2031-05-05 08:00', '2031-05-05 12:00', { actualLeavingTime: 0.5 }),
    leave('2031-05-06 08:00', '2031-05-06 17:00', { status: 1 }),
    leave('2031-04-28 08:00', '2031-05-02 17:00', { payType: 2, actualLeavingTime: 5 }),
    leave('2031-05-22 08:00', '2031-11-21 17:00', { payType: 3, actualLeavingTime: 6, leaveTypeUnit: 1 }),
  ]
  const counters = countersOf({ employeeLeaveFulls }, { fromDate: '2031-05-01', toDate: '2031-05-31' })
  expect(counters).toMatchObject({ paid: 0.5, unpaid: 2, socialInsurance: 10 })
  // A leave without a pay type makes the paid count unknown, which must stay distinct from 0.
  const untold = { employeeLeaveFulls: [leave('2031-05-06 08:00', '2031-05-06 17:00', { payType: undefined })] }
  expect(countersOf(untold, { fromDate: '2031-05-01', toDate: '2031-05-31' }).paid).toBeUndefined()
  // Without `actualLeavingTime` the days the leave covers are counted, here the 6th and the 7th.
  const unmeasured = {
    employeeLeaveFulls: [leave('2031-05-06 08:00', '2031-05-07 17:00', { actualLeavingTime: undefined })],
  }
  expect(countersOf(unmeasured, { fromDate: '2031-05-01', toDate: '2031-05-31' }).paid).toBe(2)
})

/**
 * Saturday has the morning alone, 4 hours against 8, so it weighs half a day in the leave counts.
 */
const office = [
  { ...dayFrame, isMon: true, isTue: true, isWed: true, isThu: true, isFri: true },
  { checkInTime: '08:00', checkOutTime: '12:00', isSat: true },
]
/**
 * Takes the weekday flags and the break from the office frame, and replaces its hours.
 */
const everyNight = [{ ...office[0], ...nightFrame, isSat: true, isSun: true }]
const shiftOf = (timeframes: object[]) => ({ timeframe: timeframes[0], shift: { id: 1, name: 'Ca', timeframes } })

// The 31st of May 2031 is a Saturday.
test.each([
  ['from Friday to Monday', office, '05-30 08:00', '06-02 17:00', 2.5, 1.5, 1],
  ['with a holiday on the 3rd', office, '05-30 08:00', '06-04 17:00', 3.5, 1.5, 2],
  ['for the last night', everyNight, '05-31 22:00', '06-01 06:00', 1, 1, 0],
  ['for two nights', everyNight, '05-31 22:00', '06-02 06:00', 2, 1, 1],
])('a leave %s is counted once, in two periods', (_, timeframes, from, to, actualLeavingTime, may, june) => {
  // The timekeeping has no clock times; it is there to supply the shift, from whose frames the
  // working days of the leave are known.
  const records = {
    employeeTimekeepings: [{ status: 3, ...shiftOf(timeframes) } as Timekeeping],
    employeeLeaveFulls: [leave(`2031-${from}`, `2031-${to}`, { actualLeavingTime })],
  }
  // Both months are counted from the same records, and their results must add up to
  // `actualLeavingTime`. From Friday to Monday, May gets 1 + 0.5 and June 1. With the holiday,
  // June gets 3.5 - 1.5 = 2 and not 3. A night counts for the day on which it begins.
  const paidIn = (fromDate: string, toDate: string) => countersOf(records, { fromDate, toDate }).paid
  expect([paidIn('2031-05-01', '2031-05-31'), paidIn('2031-06-01', '2031-06-30')]).toEqual([may, june])
})

const morning = leave('2031-05-05 08:00', '2031-05-05 12:00', { typeTimeLeave: 2 })
const lastHours = leave('2031-05-05 15:00', '2031-05-05 17:00', { typeTimeLeave: 1 })
// The results are numbers of occurrences, not minutes. After a morning off until 12:00 the break
// still follows, so 13:00 is on time and 13:10 is late. A waiting leave excuses nothing. In the
// last row the manager's marks outweigh the clock, so coming at 08:10 is not counted.
test.each([
  ['the morning off', [morning], {}, '13:00', '17:00', 0, 0],
  ['the morning off, and late for the afternoon', [morning], {}, '13:10', '17:00', 1, 0],
  ['the morning off, not approved', [{ ...morning, status: 1 }], {}, '13:00', '17:00', 1, 0],
  ['the last hours off', [lastHours], {}, '08:00', '15:00', 0, 0],
  ['the last hours off, and gone before them', [lastHours], {}, '08:00', '14:59', 0, 1],
  ['a manager who lets it pass', [], { status: 3, isLate: false, isEarly: true }, '08:10', '16:00', 0, 1],
])('late and early with %s', (_, employeeLeaveFulls, marks, from, to, late, early) => {
  const times = { timeframe: dayFrame, checkin: utc(`2031-05-05 ${from}`), checkout: utc(`2031-05-05 ${to}`) }
  const employeeTimekeepings = [{ status: 2, ...times, ...marks } as Timekeeping]
  const period = { fromDate: '2031-05-01', toDate: '2031-05-31' }
  expect(countersOf({ employeeTimekeepings, employeeLeaveFulls }, period)).toMatchObject({ late, early })
})

/**
 * The form spells its fields `checkinTime` and `checkoutTime`, unlike `dayFrame`, so the two
 * fixtures cannot stand in for each other.
 */
const dayForm = { checkinTime: '08:00', checkoutTime: '17:00', relaxBeginTime: '12:00', relaxEndTime: '13:00' }
const nightForm = {
  checkinTime: '22:00',
  checkoutTime: '06:00',
  relaxBeginTime: '02:00',
  relaxEndTime: '02:30',
  isOverNight: true,
}

// The part of the break that falls inside the asked time is taken off: 10:00 to 15:00 gives 4
// hours, and a request wholly within the break gives 0. On a night shift, times after midnight are
// sent with the next date, so 00:30 becomes the 6th and 5.5 hours less 0.5 gives 5.
test.each([
  [dayForm, '08:00', '12:00', 4, '05 08:00', '05 12:00'],
  [dayForm, '10:00', '15:00', 4, '05 10:00', '05 15:00'],
  [dayForm, '12:10', '12:50', 0, '05 12:10', '05 12:50'],
  [nightForm, '22:00', '06:00', 7.5, '05 22:00', '06 06:00'],
  [nightForm, '22:00', '23:30', 1.5, '05 22:00', '05 23:30'],
  [nightForm, '22:00', '01:00', 3, '05 22:00', '06 01:00'],
  [nightForm, '00:30', '06:00', 5, '06 00:30', '06 06:00'],
])('asking for work %#', (frame, checkin, checkout, hours, from, to) => {
  const form = { ...frame, day: '2031-05-05', checkin, checkout }
  expect(onValidateRequestData(form)).toBeUndefined()
  expect(calculateTotalTime(form)).toBe(hours)
  // `requestData` is JSON text, so it is parsed before the dates are compared.
  const sent = JSON.parse(requestOf(form, { requesterId: 1, note: '' }).requestData)
  expect([sent.checkin, sent.checkout]).toEqual([`2031-05-${from}`, `2031-05-${to}`])
})

// Each row spoils a form that is otherwise valid. The same 07:59 is refused in different words for
// a day shift and for one marked as overnight.
test.each([
  [{ checkinTime: '' }, 'không áp dụng'],
  [{ checkin: '07:59' }, 'Thời gian vào ca'],
  [{ checkin: '07:59', isOverNight: true }, 'Thời gian chấm công'],
  [{ checkout: '17:01' }, 'Thời gian kết thúc ca'],
  [{ checkin: '15:00', checkout: '09:00' }, 'Giờ ra phải lớn hơn'],
])('a request with %j is refused', (fields, words) => {
  expect(onValidateRequestData({ ...dayForm, checkin: '08:00', checkout: '17:00', ...fields })).toContain(words)
})

// On the 7th the holiday comes first because it was created in January and the leave in May,
// although the leave starts earlier. The 4th is put before the week to show that a day outside the
// leave stays empty.
test('the calendar shows a leave on each of its days, and sorts a day by creation', () => {
  const holiday = {
    id: 1,
    name: 'Lễ',
    fromTime: '2031-05-07T00:00:00',
    toTime: '2031-05-07T23:59:00',
    createdAt: '2031-01-01T00:00:00',
  }
  const employeeLeaveFulls = [leave('2031-05-05 06:00', '2031-05-07 17:00', { createdAt: '2031-05-01T00:00:00' })]
  const days = entriesByDay({ employeeLeaveFulls, holidays: [holiday] }, ['2031-05-04', ...daysOfWeek('2031-05-05')])
  expect(Object.values(days).map(day => day.map(({ kind }) => kind).join())).toEqual([
    '',
    'leave',
    'leave',
    'holiday,leave',
    '',
    '',
    '',
    '',
  ])
})

// Week 0 has two loaded weeks on either side and asks for nothing. Week 1 lacks week 3, and a run
// of four is asked for at once. Week 20 has nothing loaded around it, so it asks for itself and
// two on each side.
test.each([
  [0, []],
  [1, [3, 4, 5, 6]],
  [-1, [-6, -5, -4, -3]],
  [20, [18, 19, 20, 21, 22]],
])('with five weeks loaded, week %s asks for %j', (shown, expected) => {
  const week = (offset: number) => addWeeks('2031-05-05', offset)
  const loaded = [-2, -1, 0, 1, 2].map(week)
  expect(weeksToLoad(week(shown), one => loaded.includes(one))).toEqual(expected.map(week))
})

// The comparison is exact, so the two leading spaces in the third row are part of the expected
// text.
test.each([
  ['2031-05-05', 'MM', 'Tháng 5'],
  ['2031-04-28', 'MM', 'Tháng 4 - Tháng 5'],
  ['2031-04-28', 'M', '  Tháng 5'],
  ['2031-12-29', 'M', 'Tháng 12 - Tháng 1'],
])('the week of %s under %s', (week, format, text) => {
  expect(formatCalendarHeader(daysOfWeek(week), format)).toBe(text)
})

// The dates lie a century ahead because `canPick` compares them with the real current day. The
// night of 30 May runs into the leave yet stays open, since `fillFrames` attaches only leaves that
// touch the calendar day of the frame.
test.each([
  ['2131-05-30', true, true],
  ['2131-05-31', false, false],
  ['2131-06-01', false, false],
  ['2131-06-02', false, false],
  ['2131-06-03', true, true],
])('during a leave from 31 May to 2 June, %s is open for days: %s, for nights: %s', (date, byDay, byNight) => {
  const week = { isMon: true, isTue: true, isWed: true, isThu: true, isFri: true, isSat: true, isSun: true }
  // The ids must differ, because `fillFrames` skips a frame whose id the day already has.
  const timeframes = [dayFrame, nightFrame].map((frame, id) => ({ id, ...frame, ...week }))
  const employeeLeaves = [leave('2131-05-31 00:00', '2131-06-02 23:59')]
  const frames = fillFrames({ date, shifts: [{ id: 1, name: 'Ca', timeframes }] }, { employeeLeaves })
  expect(frames.map(canPick)).toEqual([byDay, byNight])
})

// The shared frame appears once, under the first shift, and the Tuesday frame is left out on a
// Monday. Shift 2 has two registrations for the day and the later one, 9, is taken. The morning
// leave closes the day frame and leaves the night open.
test('the frames of a day to register', () => {
  const shared = { id: 1, ...dayFrame, isMon: true }
  const shifts = [
    { id: 1, name: 'Ngày', timeframes: [shared, { id: 2, ...dayFrame, isTue: true }] },
    { id: 2, name: 'Đêm', timeframes: [shared, { id: 3, ...nightFrame, isMon: true }] },
  ]
  const date = '2131-05-07T00:00:00'
  const given = { employeeId: 1, departmentId: 1, applyDay: date, status: 1 }
  const frames = fillFrames(
    { date, shifts },
    {
      employeeShiftDistributions: [
        { ...given, id: 7, shiftId: 1, typeDistribution: 0 },
        { ...given, id: 8, shiftId: 2, typeDistribution: 0 },
        { ...given, id: 9, shiftId: 2, typeDistribution: 1 },
      ],
      employeeLeaves: [leave('2131-05-07 08:00', '2131-05-07 12:00')],
    },
  )
  expect(frames.map(frame => [frame.nameShifts, frame.checkShift, canPick(frame)])).toEqual([
    ['Ngày', 7, false],
    ['Đêm', 9, true],
  ])
  // The day frame is registered as busy, so the count and the 8 hours come from the night frame
  // alone.
  expect(countText({ date, frames })).toBe('(1 ca - Tổng: 8 giờ)')
  // Without frames the words depend on the date: a day still ahead is not registered yet, while a
  // past one was not registered.
  expect([date, '2020-01-01'].map(date => countText({ date, frames: [] }))).toEqual(['Chưa đăng ký', 'Không đăng ký'])
})
