import type { Dayjs } from 'dayjs'
import { dayjs } from '@/core/time/day'
import { E_RPZKPeriodType } from '@/services/hr/attendance/schedule'
import type { Campaign } from '@/services/hr/shifts/registration'

/* A campaign's days and hours are the company's, UTC+7, wherever the phone is. */

const hasZone = (time: string) => /T.*(Z|[+-]\d\d:?\d\d)$/.test(time)

/** A date in UTC mode that reads as the company's clock; now, without a time. A text without a zone is on it already. */
export const companyClock = (time?: string) =>
  time && !hasZone(time) ? dayjs.utc(time) : dayjs.utc(time).add(7, 'hour')

export const isoOf = (clock: Dayjs) => clock.subtract(7, 'hour').toISOString()

export const isOnDay = (time: string | undefined, day: string) =>
  !!time && companyClock(time).isSame(companyClock(day), 'day')

export const secondsUntil = (time: string) => Math.max(0, Math.ceil(companyClock(time).diff(companyClock()) / 1000))

export const deadlineText = (time: string) => companyClock(time).format('DD/MM/YYYY HH:mm')

export const weekdayLabels = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN']
export const weekdayIndex = (day: string) => (companyClock(day).day() + 6) % 7

/** A week belongs to the year of its Thursday. */
function weekNumber(day: Dayjs) {
  const thursday = day.startOf('week').add(3, 'day')
  return thursday.diff(thursday.startOf('year'), 'week') + 1
}

export const isMonthly = (campaign?: Campaign | null) =>
  campaign?.campagignTime?.periodType === E_RPZKPeriodType.Monthly

/** "Tuần 23" and "(3/6 - 9/6)". */
export function periodOf(campaign?: Campaign | null) {
  const unit = isMonthly(campaign) ? 'month' : 'week'
  const startDate = campaign?.campagignTime?.startDate
  const start = startDate ? companyClock(startDate) : companyClock().add(1, unit).startOf(unit)
  return {
    name: unit === 'month' ? `Tháng ${start.month() + 1}` : `Tuần ${weekNumber(start)}`,
    days: `(${start.format('D/M')} - ${start.endOf(unit).format('D/M')})`,
  }
}

/** The days in rows, four for a week and seven for a month, with gaps where a row has no day. */
export function calendarRows(campaign: Campaign) {
  const days = campaign.assignDays ?? []
  const width = isMonthly(campaign) ? 7 : 4
  const before = isMonthly(campaign) && days[0] ? weekdayIndex(days[0].date) : 0
  return Array.from({ length: Math.ceil((before + days.length) / width) }, (_, row) =>
    Array.from({ length: width }, (_, column) => days[row * width + column - before]),
  )
}
