import { dayjs } from '@/core/time/day'
import { readUtc } from '@/core/time/formatTime'

/** A planned date on the device's clock: "YYYY-MM-DD" and "HH:mm", each empty when not set. */
export type PlanDateTime = { date: string; time: string }

export function planOf(instant: string | null | undefined): PlanDateTime {
  const local = instant ? readUtc(instant) : undefined
  return { date: local?.format('YYYY-MM-DD') ?? '', time: local?.format('HH:mm') ?? '' }
}

/** Without a date it is now. */
export const instantOf = ({ date, time }: PlanDateTime, withoutTime = '00:00') =>
  dayjs(date ? `${date}T${time || withoutTime}` : undefined).toISOString()

/** A day without a time lasts until its end: whatever is due today isn't late this morning. */
export const endOf = (plan: PlanDateTime) => instantOf(plan, '23:59')

export const planText = ({ date, time }: PlanDateTime) => date && `${dayjs(date).format('DD/MM/YYYY')} ${time}`.trim()
