import { dayjs } from '../../core/time/day.ts'
import { BookingConstants, type BookingRepeat } from './booking.ts'

/** The 1st to the 6th are week 1, the 7th to the 13th week 2, and so on up to 5. */
export const weekOfMonth = (dayOfMonth: number) => Math.floor(dayOfMonth / 7) + 1

const rule = (type: number, lists: Partial<BookingRepeat> = {}): BookingRepeat => ({
  type,
  daysOfWeek: [],
  weekDayNosOfMonth: [],
  daysOfMonth: [],
  periodTime: 1,
  ...lists,
})

export const once = rule(BookingConstants.RepeatType_None)
export const weeklyOn = (daysOfWeek: number[], periodTime = 1) =>
  rule(BookingConstants.RepeatType_Week, { daysOfWeek, periodTime })
/** On the same day of every month. */
export const monthlyByDay = (day: string) =>
  rule(BookingConstants.RepeatType_Month, { daysOfMonth: [String(dayjs(day).date())] })
/** On the same weekday of the same week of every month. */
export const monthlyByWeekday = (day: string) =>
  rule(BookingConstants.RepeatType_Month, {
    weekDayNosOfMonth: [weekOfMonth(dayjs(day).date())],
    daysOfWeek: [dayjs(day).day()],
  })

export const isRepeated = (repeat: BookingRepeat | null | undefined): repeat is BookingRepeat =>
  !!repeat && repeat.type !== BookingConstants.RepeatType_None

/**
 * Whether a booking that begins on `first` also stands on `day`, both "YYYY-MM-DD". Its first day always counts, and a
 * weekly rule without days keeps to the weekday of that.
 */
export function isRepeatedOn(repeat: BookingRepeat | null | undefined, first: string, day: string) {
  if (day <= first || !isRepeated(repeat)) return day === first
  const { type, periodTime } = repeat
  const daysOfWeek = repeat.daysOfWeek ?? []
  const daysOfMonth = repeat.daysOfMonth ?? []
  const [start, date] = [dayjs(first), dayjs(day)]
  const isDue = (unit: 'week' | 'month') =>
    date.startOf(unit).diff(start.startOf(unit), unit) % Math.max(1, periodTime) === 0
  if (type === BookingConstants.RepeatType_Week) {
    return (daysOfWeek.length ? daysOfWeek : [start.day()]).includes(date.day()) && isDue('week')
  }
  if (type !== BookingConstants.RepeatType_Month) return false
  const isNamed = daysOfMonth.length
    ? daysOfMonth.some(one => Number(one) === date.date())
    : daysOfWeek.includes(date.day()) && !!repeat.weekDayNosOfMonth?.includes(weekOfMonth(date.date()))
  return isNamed && isDue('month')
}
