import { localeConfigCalendar } from '@/core/time/calendarTexts'
import { type DateValue, dayjs } from '@/core/time/day'

export const DATE_STR_FORMAT = 'YYYY-MM-DD'
export const availableNumberOfDays = [1, 3, 5, 7] as const
export type NumberOfDays = (typeof availableNumberOfDays)[number]

/** `{ title: 'T4', date: 30 }` */
export const getFormattedDate = (date: DateValue) => ({
  title: localeConfigCalendar.dayNamesShort[dayjs(date).day()],
  date: dayjs(date).date(),
})

/** "tháng 12 2026" */
export const getCurrentMonth = (date: DateValue) => dayjs(date).format('MMMM YYYY')

export function calculateDaysArray(date: DateValue, numberOfDays: number, rightToLeft = false) {
  const days = Array.from({ length: numberOfDays }, (_, index) => dayjs(date).add(index, 'day').format(DATE_STR_FORMAT))
  return rightToLeft ? days.reverse() : days
}

/** Sunday is 0. */
const weekStart = (date: DateValue, weekStartsOn: number) =>
  dayjs(date).subtract((dayjs(date).day() + 7 - weekStartsOn) % 7, 'day')

/** The days of the page that shows this date. A week begins on its Monday, a shorter page on the date itself. */
export const daysOfPage = (date: DateValue, numberOfDays: number, weekStartsOn = 1) =>
  calculateDaysArray(numberOfDays === 7 ? weekStart(date, weekStartsOn) : date, numberOfDays)

/** A time of this week, whose days count from Monday, 1, to Sunday, 7. */
export const createFixedWeekDate = (isoWeekday: number, hours: number, minutes = 0, seconds = 0) =>
  weekStart(new Date(), 1)
    .add(isoWeekday - 1, 'day')
    .startOf('day')
    .hour(hours)
    .minute(minutes)
    .second(seconds)
    .toDate()

/** "28/12 - 03/01/2027" */
export const daysText = (days: string[]) =>
  `${days.length > 1 ? `${dayjs(days[0]).format('DD/MM')} - ` : ''}${dayjs(days.at(-1)).format('DD/MM/YYYY')}`
