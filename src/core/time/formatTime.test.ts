/*
 * Checks the Vietnamese texts for dates, weekdays, elapsed time and lengths of employment against
 * a fixed clock. Relative words such as "Hôm nay" depend on that clock, so moving it changes many
 * expected texts.
 */
import { inTimeZones } from '../../../tests/timeZones'
import { dateDifference } from './dateDifference'
import { dayText, formatLocalTime, formatLocalTime_relative, formatTime, formatWeekDay } from './formatTime'
import { dateTimeWithCondition, formatCommonStringDate } from './shortDate'
import { fromNowText, TimeAgo } from './timeAgo'

// Must stand before the tables: the calls in the first one run while the file loads, not inside
// its tests.
jest.setSystemTime(new Date('2026-12-20T09:00:00+07:00'))

/**
 * `formatTime` takes a time without zone as UTC and shows 08:30; `formatLocalTime` leaves it at
 * 01:30.
 */
const zoneless = '2026-12-20T01:30:00'
test.each([
  ['', formatTime(null, 'HH:mm')],
  ['', formatTime('', 'DD/MM/YYYY')],
  ['', formatTime('soon', 'DD/MM/YYYY')],
  ['Hôm nay 08:30', formatTime(zoneless, 'DD/MM/YYYY HH:mm')],
  ['20/12/2026 08:30', formatTime(zoneless, 'DD/MM/YYYY HH:mm', true)],
  ['Hôm nay 01:30', formatLocalTime(zoneless, 'DD/MM/YYYY HH:mm')],
  ['Hôm nay 01:00', formatLocalTime('2026-12-19T18:00:00Z', 'DD/MM/YYYY HH:mm')],
  ['08:30 Hôm qua', formatTime('2026-12-19T01:30:00', 'HH:mm DD/MM/YYYY')],
  ['2026-12-19', formatTime('2026-12-19T01:30:00', 'YYYY-MM-DD')],
  ['Ngày mai', formatLocalTime('2026-12-21', 'DD/MM/YYYY')],
  ['2 giờ trước', formatLocalTime_relative('2026-12-20T07:00:00', 'DD/MM/YYYY HH:mm')],
  ['19/12/2026 07:00', formatLocalTime_relative('2026-12-19T07:00:00', 'DD/MM/YYYY HH:mm')],
  ['Chủ nhật', formatWeekDay('2026-12-19T17:00:00')],
  ['08:05 3 thg 1', formatCommonStringDate('2026-01-03T08:05:00')],
  ['08:05 3 thg 1, 2025', formatCommonStringDate('2025-01-03T08:05:00')],
  [' 3 thg 1, 2025', formatCommonStringDate('2025-01-03T08:05:00', false, false)],
  ['03:00 1 thg 1', formatCommonStringDate('2025-12-31T20:00:00', true)],
  ['08:00 5 thg 3', dateTimeWithCondition('2026-03-05T08:00:00')],
  ['08:00 - 09:00 5 thg 3', dateTimeWithCondition('2026-03-05T08:00:00', '2026-03-05T09:00:00')],
  ['08:00 5 thg 3, 2025 - 09:00 5 thg 3, 2026', dateTimeWithCondition('2025-03-05T08:00:00', '2026-03-05T09:00:00')],
])('"%s"', (expected, text) => expect(text).toBe(expected))

// The day must not depend on the device's zone. 17:00Z is already midnight of the 31st at +07:00,
// while 16:59:59 without a zone stays on the 30th as written.
inTimeZones(['Pacific/Honolulu', 'Asia/Ho_Chi_Minh', 'Pacific/Auckland'], () =>
  test.each([
    ['2031-03-31', '31/03/2031'],
    ['2031-03-31T00:00:00', '31/03/2031'],
    ['2031-03-30T16:59:59', '30/03/2031'],
    ['2031-03-30T17:00:00Z', '31/03/2031'],
    ['2031-03-31T23:59:00+07:00', '31/03/2031'],
    ['', ''],
    ['soon', ''],
  ])('the day of "%s"', (value, text) => expect(dayText(value)).toBe(text)),
)

const day = 86_400
// One second is the least, also for a time still ahead; 364 days are twelve months and not yet a
// year.
test.each([
  [-100, '1 giây'],
  [0, '1 giây'],
  [59, '59 giây'],
  [61, '1 phút'],
  [30 * day, '1 tháng'],
  [364 * day, '12 tháng'],
  [365 * day, '1 năm'],
])('%i seconds ago', (seconds, text) => expect(TimeAgo(Date.now() - seconds * 1000)).toBe(text))

// Negative seconds lie in the future, as when a server's clock runs ahead, and still read as just
// past.
test.each([
  [3700, '1 giờ trước'],
  [-90, 'vài giây trước'],
])('a comment written %i seconds ago', (seconds, text) => {
  expect(fromNowText(new Date(Date.now() - seconds * 1000).toISOString())).toBe(text)
})

test.each([null, undefined, 'soon'])('no time since %s', value => expect(TimeAgo(value)).toBeNull())

// From 2024-09-19 it is 27 whole months, so 2 years and 3 months. A count of zero is left out, as
// in "1 năm", and a start in the future gives 0 days instead of a negative number.
test.each([
  ['2026-12-08', '12 ngày'],
  ['2025-12-20', '1 năm'],
  ['2024-09-19', '2 năm 3 tháng'],
  ['2027-02-01', '0 ngày'],
])('employed since %s', (start, text) => expect(dateDifference(start, new Date())).toBe(text))
