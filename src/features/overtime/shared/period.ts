import { type DateValue, dayjs } from '@/core/time/day'
import { dayText, onCompanyClock, readUtc, timeOn } from '@/core/time/formatTime'
import { type OvertimeTicket, REASON_OVERTIME } from '@/services/hr/overtime'

export const wrongOrder = 'Thời gian làm thêm từ không được lớn hơn thời gian làm thêm đến. Vui lòng nhập lại.'

export const dateOf = (time: string) => readUtc(time).toDate()
/**
 * Overtime lies beside the hours of the shifts, so its days and times are those of the company's clock on every device.
 * When somebody signed up or decided is a moment of the device.
 */
export const clockText = (time: DateValue, pattern: string) => dayText(time, pattern)
export const dayOf = (time: DateValue) => clockText(time, 'YYYY-MM-DD')

/** Changes the date that it is given. */
export function formatSecond(date: Date) {
  date.setSeconds(0, 0)
  return date
}

/** A time that goes along when its ticket moves from one day to another: "22:00" stays 22:00. */
export function movedTime(time: string, oldDay: string, newDay: string) {
  const days = dayjs.utc(newDay).diff(dayjs.utc(oldDay), 'day')
  return timeOn(dayjs.utc(dayOf(time)).add(days, 'day').format('YYYY-MM-DD'), clockText(time, 'HH:mm'))
}

const dayAfter = (time: string, days: number) => onCompanyClock(time).add(days, 'day').format('YYYY-MM-DD')

/** The day on which the work ends at "HH:mm": before the start's time of the day, that is the night after. */
export const endDayFor = (from: string, time = '') => dayAfter(from, time && time < clockText(from, 'HH:mm') ? 1 : 0)

/** The day on which work through a night begins at "HH:mm": after the end's time of the day, that is the one before. */
export const startDayFor = (to: string, time = '') => dayAfter(to, time > clockText(to, 'HH:mm') ? -1 : 0)

export const hoursText = (hours: number | null | undefined) => `${hours ?? 0} giờ`

export const reasonOf = ({ typeReason }: OvertimeTicket) =>
  REASON_OVERTIME.find(({ id }) => id === Number(typeReason))?.name
