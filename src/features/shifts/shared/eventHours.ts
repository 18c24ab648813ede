import { getTextDateByShift, handleConvertDataBreakShift } from '@/core/time/scheduleTimes'
import { formatTimeToInt } from '@/core/time/workTime'
import { RPZKTypeShiftInfo } from '@/services/hr/attendance/schedule'
import type { ScheduleEvent } from './scheduleEvent'

const minutesOfDay = 24 * 60

export const isDayOff = (event: ScheduleEvent) => event.shiftInformation?.type === RPZKTypeShiftInfo.Off

/** "8", "7.5": one decimal at most. */
export const hoursNumber = (hours: number) => String(Math.round(Number((hours * 10).toFixed(6))) / 10)

/** The length of the break, which may lie across midnight; nothing where there is none. */
export function breakHoursOf(event: Pick<ScheduleEvent, 'shiftInformation'>) {
  const { relaxBeginTime, relaxEndTime } = handleConvertDataBreakShift(event)
  if (!relaxBeginTime || !relaxEndTime) return undefined
  return ((formatTimeToInt(relaxEndTime) - formatTimeToInt(relaxBeginTime) + minutesOfDay) % minutesOfDay) / 60
}

/** The time text and the hours of the whole shift, also for one of its pieces. */
export const wholeShiftOf = (event: ScheduleEvent) =>
  getTextDateByShift(event.nightShiftStartDate ?? event.startDate, event.nightShiftEndDate ?? event.endDate)
