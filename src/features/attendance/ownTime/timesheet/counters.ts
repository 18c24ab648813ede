import { dayjs } from '@/core/time/day'
import { formatLocalTime, formatTime } from '@/core/time/formatTime'
import { settupWeed, type Timeframe } from '@/core/time/shiftHours'
import { ELeavePay, type LeaveFull, type TimeWorking } from '@/services/hr/attendance/ownTime'
import type { Period } from '@/services/hr/attendance/shift'
import { ELeaveStatus } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { missedMinutes } from '../frameHours'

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

const everyDay = { isSun: true, isMon: true, isTue: true, isWed: true, isThu: true, isFri: true, isSat: true }

/** A leave of months or of unknown length, or one that reaches beyond the period, counts with its working days inside. */
function daysWithin(leave: LeaveFull, period: Period, timeframe: Timeframe = everyDay) {
  const times = shownTimes(leave)
  const from = formatTime(times.from, 'YYYY-MM-DD')
  const to = formatLocalTime(times.to, 'YYYY-MM-DD') || from
  const amount = leave.leaveTypeUnit === 1 ? undefined : leave.actualLeavingTime
  if (amount && from >= period.fromDate && to <= period.toDate) return amount
  const days = calculateBreakTimeBetweenRangeDate({
    fromDate: dayjs(from).isAfter(period.fromDate) ? from : period.fromDate,
    toDate: dayjs(to).isBefore(period.toDate) ? to : period.toDate,
    timeframe,
  })
  return Math.min(days, amount || days)
}

/** Only approved leave counts. Its days are unknown as long as one of them doesn't say who pays. */
export function countersOf({ employeeTimekeepings, employeeLeaveFulls }: TimeWorking, period: Period) {
  const missed = (employeeTimekeepings ?? []).map(missedMinutes)
  const usualFrame = employeeTimekeepings?.find(record => record.timeframe)?.timeframe
  const approved = (employeeLeaveFulls ?? []).filter(leave => leave.status === ELeaveStatus.APPROVED)
  const isKnown = approved.every(leave => leave.payType)
  const daysOf = (payType: number) =>
    isKnown
      ? approved
          .filter(leave => leave.payType === payType)
          .reduce((sum, leave) => sum + daysWithin(leave, period, usualFrame), 0)
      : undefined
  return {
    late: missed.filter(({ late }) => late).length,
    early: missed.filter(({ early }) => early).length,
    paid: daysOf(ELeavePay.paid),
    unpaid: daysOf(ELeavePay.unpaid),
    socialInsurance: daysOf(ELeavePay.socialInsurance),
  }
}
