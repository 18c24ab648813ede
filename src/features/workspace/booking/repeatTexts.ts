import { dayjs } from '@/core/time/day'
import { BookingConstants, type BookingRepeat } from '@/services/ic/booking'
import { monthlyByDay, monthlyByWeekday, weeklyOn } from '@/services/ic/bookingRepeat'

const weekdays = ['Chủ nhật', 'Thứ 2', 'Thứ 3', 'Thứ 4', 'Thứ 5', 'Thứ 6', 'Thứ 7']
/** Sunday is 0. */
export const getDayOfWeek = (weekday: number) => weekdays[weekday] ?? ''

/** "Thứ 3, 04/03" */
export const weekdayText = (day: string) => `${getDayOfWeek(dayjs(day).day())}, ${dayjs(day).format('DD/MM')}`

const fromMonday = (days: number[]) => [...days].sort((one, other) => ((one + 6) % 7) - ((other + 6) % 7))

export function repeatType({ type, periodTime, ...repeat }: BookingRepeat) {
  const isOften = periodTime > 1
  const weeks = repeat.weekDayNosOfMonth ?? []
  const names = fromMonday(repeat.daysOfWeek ?? [])
    .map(getDayOfWeek)
    .join(', ')
  switch (type) {
    case BookingConstants.RepeatType_Week: {
      const every = isOften ? `Mỗi ${periodTime} tuần` : 'Hàng tuần'
      return names ? `${every} vào ${names}` : every
    }
    case BookingConstants.RepeatType_Month:
      if (!weeks.length)
        return `Ngày ${(repeat.daysOfMonth ?? []).join(', ')} ${isOften ? `mỗi ${periodTime} tháng` : 'hàng tháng'}`
      return `${isOften ? `Mỗi ${periodTime} tháng vào` : 'Hàng tháng vào'} ${names} tuần thứ ${weeks.join(', ')}`
    case BookingConstants.RepeatType_Sequence:
      return 'Lặp lại liên tục'
    default:
      return 'Không lặp lại'
  }
}

/** Rules that follow from the day of the booking alone. */
export const usualRules = [(day: string) => weeklyOn([dayjs(day).day()]), monthlyByDay, monthlyByWeekday] as const

export const isSameRule = (one: BookingRepeat, other: BookingRepeat) => repeatType(one) === repeatType(other)

/** A date was moved away from the days of its rule, or is the first one and never stood on them. */
export function isOffRule({ daysOfWeek, daysOfMonth }: BookingRepeat, day: string) {
  const date = dayjs(day)
  // In a short month the 31st may be its last day.
  if (daysOfMonth?.length) return !daysOfMonth.some(one => Math.min(Number(one), date.daysInMonth()) === date.date())
  return !!daysOfWeek?.length && !daysOfWeek.includes(date.day())
}

/** A rule goes along when the booking moves to another day, so that it still names that. */
export function movedRule(repeat: BookingRepeat, from: string, to: string): BookingRepeat {
  const { type, periodTime } = repeat
  const daysOfWeek = repeat.daysOfWeek ?? []
  const rule = usualRules.find(one => isSameRule({ ...one(from), periodTime }, repeat))
  if (rule) return { ...rule(to), periodTime }
  const [old, next] = [dayjs(from).day(), dayjs(to).day()]
  if (type !== BookingConstants.RepeatType_Week || daysOfWeek.includes(next)) return repeat
  return { ...repeat, daysOfWeek: daysOfWeek.map(day => (day === old ? next : day)) }
}
