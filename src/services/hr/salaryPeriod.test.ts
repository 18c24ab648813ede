/*
 * Checks which period `setupTime` starts from, around its look-back of 15 days.
 */
import { setupTime } from './salaryPeriod'

// 15 April less 15 days is 31 March, so March still shows.
test.each([
  [1, '2031-04-15', '2031-03-01'],
  [1, '2031-04-16', '2031-04-01'],
  [26, '2031-03-27', '2031-02-26'],
  [26, '2031-04-09', '2031-02-26'],
  [26, '2031-04-10', '2031-03-26'],
  [undefined, '2031-04-09', '2031-02-23'],
])('where salaries begin on day %s, the approval lists of %s go back to %s', (beginDay, today, fromDate) => {
  jest.setSystemTime(new Date(`${today}T08:00`))
  expect(setupTime(beginDay)).toEqual({ fromDate, toDate: today })
})
