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

export const calculateDaysArray = (date: DateValue, numberOfDays: number) =>
  Array.from({ length: numberOfDays }, (_, index) => dayjs(date).add(index, 'day').format(DATE_STR_FORMAT))

/** The days of the page that shows this date. A week begins on its Monday, a shorter page on the date itself. */
export const daysOfPage = (date: DateValue, numberOfDays: number) =>
  calculateDaysArray(numberOfDays === 7 ? dayjs(date).startOf('week') : date, numberOfDays)

/** "28/12 - 03/01/2027" */
export const daysText = (days: string[]) =>
  `${days.length > 1 ? `${dayjs(days[0]).format('DD/MM')} - ` : ''}${dayjs(days.at(-1)).format('DD/MM/YYYY')}`
