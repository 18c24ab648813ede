import type { Dayjs } from 'dayjs'
import { dayNames } from './calendarTexts.ts'
import { type DateValue, dayjs } from './day.ts'

const dayWord = (token: string) => {
  const dayAt = (days: number) => dayjs().add(days, 'day').format('L')
  if (token === dayAt(0)) return 'Hôm nay'
  if (token === dayAt(-1)) return 'Hôm qua'
  if (token === dayAt(1)) return 'Ngày mai'
  return token
}

export const readUtc = (value: DateValue) => dayjs.utc(value).local()

/** A time on the clock of the companies, which is Vietnam's, wherever the device is. */
export const onCompanyClock = (value: DateValue) => dayjs.utc(value).add(7, 'hour')

/**
 * The moment at which the device's own clock shows what the company's showed at this one. Work and leave belong to the
 * hours of their shifts, which have no zone, wherever somebody looks at them. Never to be sent as a moment.
 */
export function clockedAt(value: DateValue) {
  const moment = value ? dayjs(onCompanyClock(value).format('YYYY-MM-DDTHH:mm:ss')) : undefined
  return moment?.isValid() ? moment.toISOString() : ''
}

/** The moment at which the company's clock shows this day and "HH:mm", as the services take it. */
export const timeOn = (day: string, time = '') => new Date(`${day}T${time || '00:00'}:00+07:00`).toISOString()

/** A day without a time, such as a birthday or the end of a contract: the same on every device. */
export const dayText = (value: DateValue, pattern = 'DD/MM/YYYY') => {
  const day = value ? onCompanyClock(value) : undefined
  return day?.isValid() ? day.format(pattern) : ''
}

/** Without `keepDate`, a whole date "DD/MM/YYYY" in the text becomes a word where there is one. */
const formatter = (read: (value: DateValue) => Dayjs) => (value: DateValue, pattern: string, keepDate?: boolean) => {
  const day = value ? read(value) : undefined
  if (!day?.isValid()) return ''
  const text = day.format(pattern)
  return keepDate ? text : text.split(' ').map(dayWord).join(' ')
}

/** For most times of the services: a text without a zone is UTC. */
export const formatTime = formatter(readUtc)
/** A text without a zone is local time. */
export const formatLocalTime = formatter(value => dayjs(value))
export const formatTimeNoti = formatLocalTime

/** A moment of today as the time from now, "một giờ trước". */
export const formatLocalTime_relative = (value: DateValue, pattern: string, keepDate?: boolean) => {
  const text = formatLocalTime(value, pattern, true)
  return !keepDate && text.split(' ').includes(dayjs().format('L')) ? dayjs(value).fromNow() : text
}

export const formatDate = (value: DateValue, pattern: string) => formatTime(value, pattern, true)
export const getDateShort = formatDate

export const formatWeekDay = (value: DateValue) => (value && dayNames[readUtc(value).day()]) || ''

/** Over what happened on a day: "Hôm nay", "Thứ Năm, 05/03/2031". */
export const dayTitle = (value: DateValue) =>
  readUtc(value).isSame(dayjs(), 'day') ? 'Hôm nay' : `${formatWeekDay(value)}, ${formatTime(value, 'L', true)}`
