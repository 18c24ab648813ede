import { type DateValue, dayjs, isoDay } from '@/core/time/day'
import { isDayOff } from '../shared/eventHours'
import type { ScheduleEvent } from '../shared/scheduleEvent'

/** The schedule reaches two calendar months each way. */
export const scheduleWindow = (now: DateValue) => ({
  from: dayjs(now).subtract(2, 'month'),
  to: dayjs(now).add(2, 'month'),
})

/** Why a date can't be shown, if it can't. */
export function refusalOf(date: DateValue, now: DateValue) {
  const { from, to } = scheduleWindow(now)
  if (!from.isAfter(date) && !to.isBefore(date)) return undefined
  return `Ngày bạn chọn đang vượt quá thời gian cho phép hiển thị của hệ thống (từ ${from.format('L')} - ${to.format('L')})`
}

export type DayGroup = { day: string; events: ScheduleEvent[] }

/** The events by the day on which they begin. Today is always there. */
export function groupByDay(events: ScheduleEvent[], today: string): DayGroup[] {
  const days = new Map<string, ScheduleEvent[]>([[today, []]])
  for (const event of events) {
    const day = isoDay(event.startDate)
    days.set(day, [...(days.get(day) ?? []), event])
  }
  return [...days].map(([day, events]) => ({ day, events })).sort((one, other) => (one.day < other.day ? -1 : 1))
}

const anHour = 3_600_000

/** The whole of the next shift, if it begins within an hour and isn't clocked yet. */
export function comingShiftOf(events: ScheduleEvent[], now: number) {
  const shift = events.find(event => {
    const wait = +(event.nightShiftStartDate ?? event.startDate) - now
    return event.type === 'new' && !isDayOff(event) && wait > 0 && wait <= anHour
  })
  return shift && { startDate: shift.startDate, endDate: shift.nightShiftEndDate ?? shift.endDate }
}
