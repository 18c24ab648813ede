import { dayjs } from '@/core/time/day'
import type { FormFilter } from '@/services/tavro/constants'

export type Range = Pick<FormFilter, 'createdAtFrom' | 'createdAtTo'>
/** Days as "YYYY-MM-DD" and times as "HH:mm", of the device; each is empty until it is chosen. */
export type Period = { start: string; end: string; startTime: string; endTime: string }

export function periodOf({ createdAtFrom, createdAtTo }: Partial<Range> = {}): Period {
  if (!createdAtFrom || !createdAtTo) return { start: '', end: '', startTime: '', endTime: '' }
  const [from, to] = [dayjs(createdAtFrom), dayjs(createdAtTo)]
  return {
    start: from.format('YYYY-MM-DD'),
    end: to.format('YYYY-MM-DD'),
    startTime: from.format('HH:mm'),
    endTime: to.format('HH:mm'),
  }
}

const daysBetween = (from: string, to: string) => dayjs.utc(to).diff(dayjs.utc(from), 'day')

/** A pressed day moves the nearer end of the period. One of the ends leaves that day alone. */
export function onDayPress({ start, end }: Pick<Period, 'start' | 'end'>, day: string) {
  if (!start) return { start: day, end: '' }
  if (day === start || day === end) return { start: day, end: day }
  if (day < start) return { start: day, end: end || start }
  const isNearStart = !!end && daysBetween(start, day) < daysBetween(start, end) / 2
  return isNearStart ? { start: day, end } : { start, end: day }
}

/** It ends with the last millisecond of its last minute. */
export const rangeOf = ({ start, end, startTime, endTime }: Period): Range => ({
  createdAtFrom: dayjs(`${start} ${startTime || '00:00'}`).toISOString(),
  createdAtTo: dayjs(`${end || start} ${endTime || '23:59'}:59.999`).toISOString(),
})
