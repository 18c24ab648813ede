/*
 * Pins the first day that `checkLockSalary` leaves open, by trying a range that starts exactly
 * there and one that starts a minute earlier.
 */
import { checkLockSalary } from './salaryLock'

const from1 = { beginSalaryPeriod: 1, lockSalaryDay: 5, lockSalaryDataTime: '17:00' }
const from26 = { beginSalaryPeriod: 26, lockSalaryDay: 3, lockSalaryDataTime: '09:00' }
/**
 * The lock on the 28th follows the begin on the 26th within one month, so it isn't moved to the
 * next.
 */
const lockedInside = { beginSalaryPeriod: 26, lockSalaryDay: 28, lockSalaryDataTime: '09:00' }
const fromLast = { beginSalaryPeriod: 31, lockSalaryDay: 5, lockSalaryDataTime: '09:00' }

// At 17:00 the lock's own minute still counts as open; 17:01 closes February. A begin day of 31
// becomes 28 February.
test.each([
  ['2026-03-04 12:00', from1, '2026-02-01'],
  ['2026-03-05 17:00', from1, '2026-02-01'],
  ['2026-03-05 17:01', from1, '2026-03-01'],
  ['2026-01-04 12:00', from1, '2025-12-01'],
  ['2026-03-27 12:00', from26, '2026-02-26'],
  ['2026-04-01 12:00', from26, '2026-02-26'],
  ['2026-04-03 09:01', from26, '2026-03-26'],
  ['2026-04-25 12:00', from26, '2026-03-26'],
  ['2026-03-27 12:00', lockedInside, '2026-02-26'],
  ['2026-04-01 12:00', lockedInside, '2026-03-26'],
  ['2026-03-31 12:00', fromLast, '2026-02-28'],
  ['2026-04-30 12:00', fromLast, '2026-03-31'],
])('at %s the first open day', (now, period, firstOpenDay) => {
  jest.setSystemTime(new Date(now))
  const open = `${firstOpenDay} 00:00`
  const locked = new Date(new Date(open).getTime() - 60_000)
  expect(checkLockSalary({ ...period, fromDate: open, toDate: now })).toBe(true)
  expect(checkLockSalary({ ...period, fromDate: locked, toDate: now })).toBe(false)
})
