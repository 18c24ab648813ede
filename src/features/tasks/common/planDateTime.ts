import { dayjs } from '@/core/time/day'
import { readUtc } from '@/core/time/formatTime'

/** A planned date on the device's clock: "YYYY-MM-DD" and "HH:mm", each empty when not set. */
export type PlanDateTime = { date: string; time: string }

/** The services know no day without a time: it goes as `wholeDay`, and comes back as none. */
export function planOf(instant: string | null | undefined, wholeDay = '00:00'): PlanDateTime {
  const local = instant ? readUtc(instant) : undefined
  const time = local?.format('HH:mm') ?? ''
  return { date: local?.format('YYYY-MM-DD') ?? '', time: time === wholeDay ? '' : time }
}

/** Without a date it is now. */
export const instantOf = ({ date, time }: PlanDateTime, wholeDay = '00:00') =>
  dayjs(date ? `${date}T${time || wholeDay}` : undefined).toISOString()

/** A day without a time lasts until its end: whatever is due today isn't late this morning. */
const lastMinute = '23:59'
export const endOf = (plan: PlanDateTime) => instantOf(plan, lastMinute)
export const endPlanOf = (instant: string | null | undefined) => planOf(instant, lastMinute)

export const planText = ({ date, time }: PlanDateTime) => date && `${dayjs(date).format('DD/MM/YYYY')} ${time}`.trim()
