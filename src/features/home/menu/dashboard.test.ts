/*
 * Checks the figures of the dashboard at their edges: shortened counts, the span of dates for the
 * forms, and the percentages of ratings.
 */
import { monthToToday, nFormatter, sharesOf } from './dashboard'

test.each([
  [0.5, '0'],
  [8.25, '8.3'],
  [999, '999'],
  [1000, '1K'],
  ['12345', '12.3K'],
  [999_999, '1000K'],
  [2_500_000, '2.5M'],
  [null, '0'],
])('%s is written %s', (value, expected) => {
  expect(nFormatter(value)).toBe(expected)
})

test.each([
  ['2031-03-31', '28/02/2031', '31/03/2031'],
  ['2031-01-15', '15/12/2030', '15/01/2031'],
])('on %s the forms are asked for from %s', (today, from, to) => {
  // `monthToToday` reads this clock. 03:00 UTC falls on the same calendar day in zones from UTC-3
  // to UTC+14.
  jest.setSystemTime(new Date(`${today}T03:00Z`))
  expect(monthToToday()).toEqual({ from, to })
})

test('the parts of all ratings', () => {
  const shares = (counts: object) => sharesOf(counts).map(({ share }) => share)
  // 3 of 4 ratings make 75 and 1 of 4 makes 25. The count "3" comes as text and must be added as a
  // number.
  expect(shares({ totalCount1Star: 1, totalCount5Star: '3' })).toEqual([75, 0, 0, 0, 25])
  expect(shares({ totalCount1Star: 1, totalCount2Star: 2 })).toEqual([0, 0, 0, 66.7, 33.3])
  expect(shares({})).toEqual([0, 0, 0, 0, 0])
})
