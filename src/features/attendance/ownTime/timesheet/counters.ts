import { dayjs, isoDay } from '@/core/time/day'
import { clockedAt, formatLocalTime, formatTime } from '@/core/time/formatTime'
import { settupWeed, type Timeframe } from '@/core/time/shiftHours'
import { clampToWindow, type Span, workedMinutes } from '@/core/time/workTime'
import { ELeavePay, type LeaveFull, type TimeWorking } from '@/services/hr/attendance/ownTime'
import type { Period } from '@/services/hr/attendance/shift'
import { EEmployeeTimekeeping, type Timekeeping } from '@/services/hr/attendance/timekeeping'
import { ELeaveStatus } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { ELeaveUnit } from '@/services/hr/leave/terms'
import { handleStandardWorkHour, missedMinutes } from '../frameHours'

const sumOf = (numbers: number[]) => numbers.reduce((sum, one) => sum + one, 0)

/** The days of a range on which a frame applies. */
export function calculateBreakTimeBetweenRangeDate({
  fromDate,
  toDate,
  timeframe,
}: Period & { timeframe?: Timeframe }) {
  let count = 0
  for (let day = dayjs(fromDate); !day.isAfter(toDate, 'day') && day.isValid(); day = day.add(1, 'day')) {
    if (timeframe?.[settupWeed(day).isDay]) count++
  }
  return count
}

const everyDay: Timeframe = {
  isSun: true,
  isMon: true,
  isTue: true,
  isWed: true,
  isThu: true,
  isFri: true,
  isSat: true,
}

/** Those of the shift that somebody is on leave from, or else of one that they worked: Saturday may have its own. */
function framesOf({ shiftName }: LeaveFull, records: Timekeeping[]) {
  const framed = records.filter(({ shift, timeframe }) => shift?.timeframes?.length || timeframe)
  const { shift, timeframe } = framed.find(record => record.shiftName === shiftName) ?? framed[0] ?? {}
  return shift?.timeframes ?? [timeframe ?? everyDay]
}

/** A leave takes half a day of a frame that is no longer than that. */
const dayIn = (frame: Timeframe) => (frame.checkInTime && handleStandardWorkHour(frame) <= 4 ? 0.5 : 1)

/**
 * A leave that reaches beyond the period counts with its working days inside. Its last period takes what the ones before
 * it have left, so that holidays and nights are counted once.
 */
function daysWithin(leave: LeaveFull, period: Period, frames: Timeframe[]) {
  const times = shownTimes(leave)
  const from = formatTime(times.from, 'YYYY-MM-DD')
  const to = formatLocalTime(times.to, 'YYYY-MM-DD') || from
  const amount = (leave.leaveTypeUnit === ELeaveUnit.months ? undefined : leave.actualLeavingTime) || undefined
  const daysTo = (toDate: string) => {
    const days = frames.map(
      timeframe => dayIn(timeframe) * calculateBreakTimeBetweenRangeDate({ fromDate: from, toDate, timeframe }),
    )
    return Math.min(amount ?? Infinity, sumOf(days))
  }
  const before = daysTo(isoDay(dayjs(period.fromDate).subtract(1, 'day')))
  return (to > period.toDate ? daysTo(period.toDate) : (amount ?? daysTo(to))) - before
}

/** Whether somebody was away from their shift, but for what a leave covers and what the manager has let pass. */
function isMissed(record: Timekeeping, mark: 'isLate' | 'isEarly', leaves: LeaveFull[]) {
  const { late, early } = missedMinutes(record)
  const minutes = mark === 'isLate' ? late : early
  if (!minutes || (record.status === EEmployeeTimekeeping.APPROVED && record[mark] === false)) return false
  const clocked = dayjs(clockedAt(mark === 'isLate' ? record.checkin : record.checkout)).startOf('minute')
  const missed =
    mark === 'isLate'
      ? { start: clocked.subtract(minutes, 'minute'), end: clocked }
      : { start: clocked, end: clocked.add(minutes, 'minute') }
  const { relaxBeginTime, relaxEndTime } = record.timeframe ?? {}
  const minutesOf = (span: Span) => workedMinutes(span, relaxBeginTime, relaxEndTime)
  const covered = leaves.map(shownTimes).map(({ from, to }) => minutesOf(clampToWindow(missed, from, to)))
  return minutesOf(missed) > sumOf(covered)
}

/** Only approved leave counts. Its days are unknown as long as one of them doesn't say who pays. */
export function countersOf({ employeeTimekeepings, employeeLeaveFulls }: TimeWorking, period: Period) {
  const records = employeeTimekeepings ?? []
  const approved = (employeeLeaveFulls ?? []).filter(leave => leave.status === ELeaveStatus.APPROVED)
  const isKnown = approved.every(leave => leave.payType)
  const daysOf = (payType: number) =>
    isKnown
      ? sumOf(
          approved
            .filter(leave => leave.payType === payType)
            .map(leave => daysWithin(leave, period, framesOf(leave, records))),
        )
      : undefined
  return {
    late: records.filter(record => isMissed(record, 'isLate', approved)).length,
    early: records.filter(record => isMissed(record, 'isEarly', approved)).length,
    paid: daysOf(ELeavePay.paid),
    unpaid: daysOf(ELeavePay.unpaid),
    socialInsurance: daysOf(ELeavePay.socialInsurance),
  }
}
