import { type DateValue, dayjs, isoDay } from '@/core/time/day'
import { GetHourByShiftTimeFrame, leaveTimesOf } from '@/core/time/shiftHours'
import { setTimeForDate, spanInWindow, spanOn } from '@/core/time/workTime'
import type { Shift } from '@/services/hr/attendance/shift'
import type { Leave } from '@/services/hr/leave/leave'
import { timeModeChoices } from '@/services/hr/leave/timeMode'
import { ETypeTimeLeave } from '@/services/hr/leaveRules'

const { FULL, MORNING, AFTERNOON } = ETypeTimeLeave

/**
 * `from` and `to` are local "YYYY-MM-DD HH:mm". The days are those on which the first and the last shift begin: a
 * night shift ends on the day after.
 */
export type LeavePeriod = { firstDay: string; lastDay: string; from: string; to: string; timeLeaveId: number }

const timeText = (date: DateValue) => dayjs(date).format('YYYY-MM-DD HH:mm')
export const clockOf = (time: string) => time.slice(11)

export const allowsHalfDays = (shift: Shift | undefined) => ![1, 2, 5].includes(shift?.approveType ?? 0)

/** Gives the days their times, from the shift and the time mode. */
export function getDataTimeFromTo(period: Omit<LeavePeriod, 'from' | 'to'>, shift: Shift | undefined): LeavePeriod {
  const { firstDay, timeLeaveId } = period
  const spanOf = (day: string) => {
    const hours = GetHourByShiftTimeFrame(shift?.timeframes, day)
    const { timeFrom, timeTo } = leaveTimesOf(shift, { id: timeLeaveId }, hours)
    return timeLeaveId !== FULL && hours.isOverNight
      ? spanInWindow(spanOn(day, hours.checkInTime, hours.checkOutTime), timeFrom, timeTo)
      : spanOn(day, timeFrom, timeTo)
  }
  const lastDay = timeLeaveId === FULL ? period.lastDay : firstDay
  return { firstDay, lastDay, timeLeaveId, from: timeText(spanOf(firstDay).start), to: timeText(spanOf(lastDay).end) }
}

/** A leave by the hour begins and ends on one day. In a night shift an end before the start is the next morning's. */
export const hoursOn = (day: string, from: string, to: string, isAtNight?: boolean): LeavePeriod => ({
  firstDay: day,
  lastDay: day,
  from: `${day} ${from}`,
  to: `${isAtNight && to < from ? isoDay(dayjs(day).add(1, 'day')) : day} ${to}`,
  timeLeaveId: FULL,
})

/** So many months from the start, less a day. */
export function changeToDateForMonthLeave(period: LeavePeriod, months: number): LeavePeriod {
  const lastDay = isoDay(dayjs(period.firstDay).add(months, 'month').subtract(1, 'day'))
  return { ...period, lastDay, to: timeText(setTimeForDate(lastDay, clockOf(period.from))) }
}

/** On the company's clock, like the hours of its shifts: editing on a journey must not move the leave. */
const storedTime = (time: string) =>
  timeText(/(Z|[+-]\d\d:\d\d)$/.test(time) ? dayjs.utc(time).add(7, 'hour').format('YYYY-MM-DDTHH:mm') : time)

type Stored = Pick<Leave, 'from' | 'to' | 'isHourly' | 'actualLeavingTime'> & { typeTimeLeave?: number }

/** The period of a stored leave, with its times as they are. */
export function periodOfLeave(leave: Stored, shift: Shift | undefined): LeavePeriod {
  const [from, to] = [storedTime(leave.from), storedTime(leave.to)]
  if (leave.isHourly) return hoursOn(isoDay(from), clockOf(from), clockOf(to), to > from)
  const { checkInTime, isOverNight } = GetHourByShiftTimeFrame(shift?.timeframes, from)
  const half = clockOf(from) === checkInTime ? MORNING : AFTERNOON
  // A short day costs less than one and is whole all the same, so the amount decides only where no mode is kept.
  const timeLeaveId =
    timeModeChoices.find(({ id }) => id === leave.typeTimeLeave)?.id ??
    (leave.actualLeavingTime < 1 && checkInTime ? half : FULL)
  const shiftDayOf = (time: string) => isoDay(dayjs(time).subtract(isOverNight ? 12 : 0, 'hour'))
  return { firstDay: shiftDayOf(from), lastDay: shiftDayOf(to), from, to, timeLeaveId }
}
