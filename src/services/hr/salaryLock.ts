import type { Dayjs } from 'dayjs'
import { type DateValue, dayjs } from '../../core/time/day.ts'
import { setTimeForDate } from '../../core/time/workTime.ts'

/** That day of a month; a shorter month has its last day instead. */
export const dayInMonth = (month: Dayjs, day: number) => month.date(Math.min(day, month.daysInMonth()))

type SalaryLock = {
  /** The day of the month on which a salary period begins. */
  beginSalaryPeriod: number
  /** The day and the time at which the period before it is locked. */
  lockSalaryDay: number
  lockSalaryDataTime: string
  fromDate: DateValue
  toDate: DateValue
}

/** Whether a range may still be processed: true while no part of it lies in a locked salary period. */
export const checkLockSalary = ({
  beginSalaryPeriod,
  lockSalaryDay,
  lockSalaryDataTime,
  fromDate,
  toDate,
}: SalaryLock) => {
  const now = dayjs()
  const dayOf = (months: number, day: number) => dayInMonth(now.startOf('month').add(months, 'month'), day)
  const lockOf = (months: number) => setTimeForDate(dayOf(months, lockSalaryDay), lockSalaryDataTime)

  const running = now.isBefore(dayOf(0, beginSalaryPeriod)) ? -1 : 0
  const begin = dayOf(running, beginSalaryPeriod)
  const lock = lockOf(running).isBefore(begin) ? lockOf(running + 1) : lockOf(running)
  const firstOpenDay = now.isAfter(lock, 'minute') ? begin : dayOf(running - 1, beginSalaryPeriod)
  return ![fromDate, toDate].some(date => dayjs(date).isBefore(firstOpenDay))
}
