import type { Dayjs } from 'dayjs'
import { dayjs } from '@/core/time/day'
import { formatLocalTime, formatTime } from '@/core/time/formatTime'
import type { Leave } from '@/services/hr/leave/leave'
import { shownTimes } from '@/services/hr/leave/shownTimes'

/** `date` is the day of its start, "DD-MM-YYYY". */
export type HistoryLeave = Leave & { isLeave: true; date: string }
/** `fromDate` is the start of the leave that opened the group. */
export type LeaveGroup = { date: string; fromDate: string; list: HistoryLeave[] }

/** In the service's order. A leave stands under its first day, and under its last where that has a group already. */
export function groupsOf(leaves: Leave[]) {
  const groups = new Map<string, LeaveGroup>()
  for (const leave of leaves) {
    const { from, to } = shownTimes(leave)
    const date = formatTime(from, 'DD-MM-YYYY')
    const last = groups.get(formatLocalTime(to, 'DD-MM-YYYY'))
    const first = groups.get(date) ?? { date, fromDate: from, list: [] }
    groups.set(date, first)
    for (const group of [first, last]) {
      if (!group?.list.some(({ id }) => id === leave.id)) group?.list.push({ ...leave, isLeave: true, date })
    }
  }
  return [...groups.values()]
}

export function rangeOf(day: Dayjs, unit: 'month' | 'year') {
  const [fromDate, toDate] = [day.startOf(unit).format('YYYY-MM-DD'), day.endOf(unit).format('YYYY-MM-DD')]
  const name = unit === 'month' ? `Tháng ${day.format('MM/YYYY')}` : `Cả năm ${day.year()}`
  return { id: name, name, unit, fromDate, toDate }
}
export type Range = ReturnType<typeof rangeOf>

export const rangeBeside = ({ fromDate, unit }: Range, step: number) => rangeOf(dayjs(fromDate).add(step, unit), unit)

/** Next year, this one and the last; then the months from three ahead to two years back. */
export const rangeChoices = (today = dayjs()) => [
  ...[1, 0, -1].map(step => rangeOf(today.add(step, 'year'), 'year')),
  ...Array.from({ length: 28 }, (_, index) => rangeOf(today.add(3 - index, 'month'), 'month')),
]
