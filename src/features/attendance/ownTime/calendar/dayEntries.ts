import type { Dayjs } from 'dayjs'
import { dayjs } from '@/core/time/day'
import { clockedAt, readUtc } from '@/core/time/formatTime'
import { setTimeForDate } from '@/core/time/workTime'
import type { Holiday, LeaveFull, ShiftDistribution, TimeWorking } from '@/services/hr/attendance/ownTime'
import type { Timekeeping } from '@/services/hr/attendance/timekeeping'
import type { EmployeeRequest } from '@/services/hr/employeeRequest'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { frameOf } from '../frameHours'

type Records = {
  leave: LeaveFull
  shift: ShiftDistribution
  timekeeping: Timekeeping
  holiday: Holiday
  request: EmployeeRequest
}
export type DayEntry = { [Kind in keyof Records]: { kind: Kind; record: Records[Kind] } }[keyof Records]

type Dated = DayEntry & { first: Dayjs; last?: Dayjs; createdAt: Dayjs }

const datedEntries = (answer: TimeWorking): Dated[] => [
  ...(answer.employeeLeaveFulls ?? []).map(
    (record): Dated => ({
      kind: 'leave',
      record,
      first: readUtc(shownTimes(record).from),
      last: dayjs(shownTimes(record).to),
      createdAt: readUtc(record.createdAt),
    }),
  ),
  ...(answer.employeeShiftDistributions ?? []).map((record): Dated => {
    const start = setTimeForDate(record.applyDay, frameOf(record)?.checkInTime)
    return { kind: 'shift', record, first: start, createdAt: start }
  }),
  ...(answer.employeeTimekeepings ?? []).map((record): Dated => {
    const start = readUtc(clockedAt(record.checkin || record.checkout))
    return { kind: 'timekeeping', record, first: start, createdAt: start }
  }),
  ...(answer.holidays ?? []).map(
    (record): Dated => ({
      kind: 'holiday',
      record,
      first: dayjs(record.fromTime),
      last: dayjs(record.toTime),
      createdAt: readUtc(record.createdAt),
    }),
  ),
  ...(answer.requestCreateTimekeeping ?? []).map(
    (record): Dated => ({
      kind: 'request',
      record,
      first: dayjs(record.requestApproveDate),
      createdAt: readUtc(record.createdAt),
    }),
  ),
]

/** What an answer holds for each of these days, "YYYY-MM-DD", earliest first. */
export function entriesByDay(answer: TimeWorking, days: string[]): Record<string, DayEntry[]> {
  const entries = datedEntries(answer).sort((one, other) => one.createdAt.diff(other.createdAt))
  const isOn = (day: string, { first, last }: Dated) =>
    first.isSame(day, 'day') || (first.isBefore(day) && !!last?.isValid() && !last.isBefore(day))
  return Object.fromEntries(days.map(day => [day, entries.filter(entry => isOn(day, entry))]))
}
