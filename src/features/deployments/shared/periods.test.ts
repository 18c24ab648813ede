/*
 * Pins the texts and the lateness rule of the period helpers, with the clock held at one moment.
 * The dates are written in +07:00 and passed on as UTC strings.
 */
import { inTimeZones } from '../../../../tests/timeZones'
import { formatCompletionTime, formatDateTime, isLate, renderStrAndEnd } from './periods'

// The helpers drop the year when it is the current one, so without a fixed clock '05/03' would
// become '05/03/2026' in any other year.
jest.setSystemTime(new Date('2026-06-20T09:00:00+07:00'))

/**
 * Midnight on 2026-03-05 becomes 2026-03-04T17:00:00.000Z, so reading the string's own date would
 * give the day before.
 */
const day = (date: string, time: string) => new Date(`${date}T${time}:00+07:00`).toISOString()
/**
 * Whole days are recognised by exactly 00:00 and 23:59; any other time brings the hours into the
 * text.
 */
const whole = (from: string, to = from) => [day(from, '00:00'), day(to, '23:59')] as const

test.each([
  ['05/03', whole('2026-03-05')],
  ['05/03/2025', whole('2025-03-05')],
  ['05/03 - 12/03', whole('2026-03-05', '2026-03-12')],
  ['05/03 08:00 - 05/03 17:30', [day('2026-03-05', '08:00'), day('2026-03-05', '17:30')] as const],
  ['28/12/2026 - 03/01/2027', whole('2026-12-28', '2027-01-03')],
  ['', [day('2026-03-05', '08:00'), undefined] as const],
])('the period "%s"', (text, [start, end]) => expect(formatCompletionTime(start, end)).toBe(text))

test.each([
  ['05/03 - 12/03 ', whole('2026-03-05', '2026-03-12')],
  ['05/03 08:00 - 12/03 17:30 ', [day('2026-03-05', '08:00'), day('2026-03-12', '17:30')] as const],
  ['28/12/2025 - 03/01/2026 ', [day('2025-12-28', '08:00'), day('2026-01-03', '17:30')] as const],
])('the programme\'s period "%s"', (text, [start, end]) => expect(renderStrAndEnd(start, end)).toBe(text))

test('a time with its year, and lateness from the minute after the end', () => {
  const end = day('2026-03-05', '17:30')
  expect(formatDateTime(end, true, true)).toBe('05/03 17:30')
  expect(formatDateTime(end, true, false)).toBe('05/03/2026 17:30')
  expect([null, end, day('2026-03-05', '17:31')].map(at => isLate(at, end))).toEqual([false, false, true])
})

// The zones lie on either side of +07:00. On the device's own clock this period would start on
// 30/03 in Honolulu and end on 02/04 in Auckland.
inTimeZones(['Pacific/Honolulu', 'Pacific/Auckland'], () =>
  test('whole days stay whole, and the same', () => {
    const period = whole('2026-03-31', '2026-04-01')
    expect([formatCompletionTime(...period), renderStrAndEnd(...period)]).toEqual(['31/03 - 01/04', '31/03 - 01/04 '])
  }),
)
