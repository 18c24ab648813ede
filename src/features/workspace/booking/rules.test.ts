/*
 * Pins down the rules of booking: on which days a rule falls, how it reads, how it moves along,
 * and how hours are counted and sent. The cases are tables of input and expected result, many of
 * them around one Tuesday in March 2031. Hours are numbers that may pass 24 when a booking runs
 * into the next day. One test runs in several time zones, because moments must survive the way
 * through the form.
 */
import { BookingConstants, type BookingRepeat } from '@/services/ic/booking'
import { isRepeatedOn, monthlyByDay, monthlyByWeekday, once, weeklyOn } from '@/services/ic/bookingRepeat'
import { inTimeZones } from '../../../../tests/timeZones'
import { configParams, hourText, isOver, timeOf, withHour } from './bookingTime'
import { getColor } from './getColor'
import { isOffRule, movedRule, repeatType } from './repeatTexts'

const tuesday = '2031-03-04'
const everyMonth = (rule: BookingRepeat, periodTime: number) => ({ ...rule, periodTime })

// The first date counts even off its rule. With Sundays every three weeks from Tuesday 4 March,
// the 9th still belongs to the first week, as weeks run from Monday, and the next is the 30th. The
// 7th is already in the second week of its month, so Friday 4 April is not hit.
test.each([
  ['once', once, tuesday, ['03-04']],
  ['every week', weeklyOn([2]), tuesday, ['03-04', '03-11', '03-18', '03-25', '04-01', '04-08']],
  [
    'every other week, on two days',
    weeklyOn([4, 2], 2),
    tuesday,
    ['03-04', '03-06', '03-18', '03-20', '04-01', '04-03'],
  ],
  ['every week without a day', weeklyOn([]), '2031-03-09', ['03-09', '03-16', '03-23', '03-30', '04-06']],
  ['first on another day than its rule', weeklyOn([0], 3), tuesday, ['03-04', '03-09', '03-30']],
  ['every month by day', monthlyByDay(tuesday), tuesday, ['03-04', '04-04']],
  ['on the 31st, which April lacks', monthlyByDay('2031-03-31'), '2031-03-31', ['03-31']],
  ['in the second week', monthlyByWeekday('2031-03-07'), '2031-03-07', ['03-07']],
  ['in the first week', monthlyByWeekday(tuesday), tuesday, ['03-04', '04-01']],
  ['every other month', everyMonth(monthlyByDay(tuesday), 2), tuesday, ['03-04']],
])('a booking %s', (_, rule, first, expected) => {
  // Covers 39 days, 1 March to 8 April; Date.UTC carries day 32 over into April. Staying in UTC
  // keeps toISOString from slipping to a neighbouring day.
  const days = Array.from({ length: 39 }, (_, index) =>
    new Date(Date.UTC(2031, 2, 1 + index)).toISOString().slice(0, 10),
  )
  expect(days.filter(day => isRepeatedOn(rule, first, day)).map(day => day.slice(5))).toEqual(expected)
})

// Weekdays are named from Monday on, however they are stored: [0, 4, 2] reads as Tuesday,
// Thursday, Sunday. A period of 1 is worded without a number.
test.each([
  [once, 'Không lặp lại'],
  [weeklyOn([]), 'Hàng tuần'],
  [weeklyOn([0, 4, 2], 2), 'Mỗi 2 tuần vào Thứ 3, Thứ 5, Chủ nhật'],
  [monthlyByDay('2031-03-05'), 'Ngày 5 hàng tháng'],
  [everyMonth(monthlyByDay('2031-03-05'), 3), 'Ngày 5 mỗi 3 tháng'],
  [monthlyByWeekday('2031-03-07'), 'Hàng tháng vào Thứ 6 tuần thứ 2'],
  [{ ...once, type: BookingConstants.RepeatType_Sequence }, 'Lặp lại liên tục'],
])('%j reads as "%s"', (rule, text) => {
  expect(repeatType(rule)).toBe(text)
})

// The move goes from a Tuesday to a Wednesday. A rule that follows from the day alone is built
// anew and keeps its period. Of two weekdays the old one is swapped, so [2, 5] becomes [3, 5],
// while [2, 3] already holds Wednesday and stays.
test.each([
  ['its weekday', weeklyOn([2], 2), 'Mỗi 2 tuần vào Thứ 4'],
  ['its day of the month', monthlyByDay(tuesday), 'Ngày 12 hàng tháng'],
  ['two weekdays', weeklyOn([2, 5]), 'Hàng tuần vào Thứ 4, Thứ 6'],
  ['two weekdays, of which it leaves one for the other', weeklyOn([2, 3]), 'Hàng tuần vào Thứ 3, Thứ 4'],
])('a booking with a rule for %s moves from the 4th to the 12th', (_, rule, text) => {
  expect(repeatType(movedRule(rule, tuesday, '2031-03-12'))).toBe(text)
})

// For a rule on the 31st, April's last day stands in: the smaller of 31 and 30 is 30, so the 30th
// fits and the 29th doesn't. A rule without any days never counts as left.
test.each([
  [weeklyOn([3, 5]), '2031-03-26', false],
  [weeklyOn([3, 5]), '2031-03-27', true],
  [weeklyOn([]), '2031-03-27', false],
  [monthlyByDay('2031-03-31'), '2031-03-31', false],
  [monthlyByDay('2031-03-31'), '2031-04-30', false],
  [monthlyByDay('2031-03-31'), '2031-04-29', true],
  // The services may count the weeks of a month otherwise.
  [monthlyByWeekday('2031-03-19'), '2031-04-23', false],
  [monthlyByWeekday('2031-03-19'), '2031-04-24', true],
  [{ ...once, daysOfWeek: null, daysOfMonth: null }, '2031-04-20', false],
])('%j leaves out %s: %s', (rule, day, expected) => {
  expect(isOffRule(rule, day)).toBe(expected)
})

// An empty name and a missing one get the same colour. CalendaWeek appends two digits of opacity
// to these values, so they have to stay in the six-digit form.
test.each([
  ['Trần Văn Bình', '#30C894'],
  ['Lê Thu Hà', '#00B2FF'],
  ['Lê Hà', '#FC625D'],
  ['Nguyễn  Đức Anh', '#30C894'],
  ['an', '#FDBD41'],
  ['Zoe', '#275FBC'],
  ['', '#30C894'],
  [null, '#30C894'],
])('the colour of "%s"', (name, color) => {
  expect(getColor(name)).toBe(color)
})

// The fraction is a part of an hour: 0.15 is 9 minutes. 5/60 has no exact binary form, so cutting
// off instead of rounding could lose a minute. 25.5 is 1:30 on the next day, and a missing end
// reads "--".
test.each([
  [8.15, '8:09'],
  [9.5, '9:30'],
  [14 + 5 / 60, '14:05'],
  [12, '12:00'],
  [25.5, '1:30'],
  [timeOf({ startTime: '2031-03-04T01:00:00Z', endTime: undefined as never }).endHour, '--'],
])('%d hours read as %s', (hours, text) => {
  expect(hourText(hours)).toBe(text)
})

// A new start leaves the end alone while it is still later; otherwise the end moves too, up to 24
// at most. A picked end of 00:00 means 24. One that isn't after the start gives undefined, but
// 02:00 becomes 26 where the booking already ran past midnight.
test.each([
  ['startHour', '14:00', 9, 10, [14, 15]],
  ['startHour', '09:30', 9, 10, [9.5, 10]],
  ['startHour', '23:30', 9, 11, [23.5, 24]],
  ['endHour', '00:00', 23, 24, [23, 24]],
  ['endHour', '00:30', 23, 24, undefined],
  ['endHour', '09:00', 9, 10, undefined],
  ['endHour', '02:00', 22, 25.5, [22, 26]],
] as const)('%s picked as %s for a booking from %d to %d', (which, picked, startHour, endHour, hours) => {
  const time = withHour({ date: tuesday, startHour, endHour }, which, picked)
  expect(time && [time.startHour, time.endHour]).toEqual(hours)
})

test.each([
  ['2031-03-31', 9.5, true],
  ['2031-03-31', 10, true],
  ['2031-03-31', 10.5, false],
  ['2031-03-30', 24, true],
  ['2031-04-01', 0.5, false],
])('a booking of %s up to %d is over at 10:00 on the 31st: %s', (date, endHour, expected) => {
  // 03:00Z is 10:00 at UTC+7, the clock the cases are written in. A booking that ends at that very
  // minute is over.
  jest.setSystemTime(new Date('2031-03-31T03:00Z'))
  expect(isOver({ date, startHour: 0, endHour })).toBe(expected)
})

const room = { id: 101, name: 'Phòng họp Sen Hồng' }

inTimeZones(['Asia/Ho_Chi_Minh', 'UTC', 'America/New_York'], () =>
  test('what the form takes over and sends back is the same moment, also across midnight', () => {
    // At UTC+7 this is 22:00 to 1:30, hours 22 to 25.5, so it crosses midnight there and not in
    // the other two zones.
    const times = { startTime: '2031-03-08T15:00:00.000Z', endTime: '2031-03-08T18:30:00.000Z' }
    const model = configParams(timeOf(times), once, room, ' Kiểm kê ', [])!
    // Both sides go through toISOString, so the moment is compared and not how configParams writes
    // it.
    expect([model.startTime, model.endTime].map(time => new Date(time).toISOString())).toEqual(Object.values(times))
    expect(model.note).toBe('Kiểm kê')
  }),
)

// Undefined tells the caller that there is no request to make.
test.each([
  ['no resource', undefined, 9, 10],
  ['no time between start and end', room, 9, 9],
])('with %s there is nothing to send', (_, resource, startHour, endHour) => {
  expect(configParams({ date: tuesday, startHour, endHour }, once, resource, '', [])).toBeUndefined()
})
