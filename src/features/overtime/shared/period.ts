import { dayjs } from '@/core/time/day'
import { formatDate, readUtc } from '@/core/time/formatTime'
import { type OvertimeTicket, REASON_OVERTIME } from '@/services/hr/overtime'

export const wrongOrder = 'Thời gian làm thêm từ không được lớn hơn thời gian làm thêm đến. Vui lòng nhập lại.'

export const dateOf = (time: string) => readUtc(time).toDate()
/** The local day of a time of the service, "YYYY-MM-DD". */
export const dayOf = (time: string) => readUtc(time).format('YYYY-MM-DD')

/** Changes the date that it is given. */
export function formatSecond(date: Date) {
  date.setSeconds(0, 0)
  return date
}

/** Sets "HH:mm" on the date that it is given. */
export function formatTimePicker(date: Date, time: string) {
  if (time.trim()) date.setHours(Number.parseInt(time.slice(0, 2), 10), Number.parseInt(time.slice(3, 5), 10))
  return date
}

/** A local day and "HH:mm" as the service takes them. */
export const timeOn = (day: string, time: string) => formatTimePicker(new Date(`${day}T00:00:00`), time).toISOString()

/** A time that goes along when its ticket moves from one day to another: "22:00" stays 22:00. */
export function movedTime(time: string, oldDay: string, newDay: string) {
  const days = dayjs.utc(newDay).diff(dayjs.utc(oldDay), 'day')
  return timeOn(dayjs(dayOf(time)).add(days, 'day').format('YYYY-MM-DD'), formatDate(time, 'HH:mm'))
}

export const hoursText = (hours: number | null | undefined) => `${hours ?? 0} giờ`

export const reasonOf = ({ typeReason }: OvertimeTicket) =>
  REASON_OVERTIME.find(({ id }) => id === Number(typeReason))?.name
