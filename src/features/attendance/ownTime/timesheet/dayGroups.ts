import { dayjs } from '@/core/time/day'
import { formatLocalTime, formatTime, formatWeekDay, readUtc } from '@/core/time/formatTime'
import type { LeaveFull, TimeWorking } from '@/services/hr/attendance/ownTime'
import { EEmployeeTimekeeping, type Timekeeping } from '@/services/hr/attendance/timekeeping'

export type Entry = (LeaveFull & { isLeave: true }) | (Timekeeping & { isLeave: false })
/** `date` is "DD-MM-YYYY"; `fromDate` is the UTC start of the entry that opened the group. */
export type DayGroup = { date: string; fromDate: string; list: Entry[] }

export const dayTitle = (fromDate: string) =>
  readUtc(fromDate).isSame(dayjs(), 'day')
    ? 'Hôm nay'
    : `${formatWeekDay(fromDate)}, ${formatTime(fromDate, 'L', true)}`

const withNote = 5
/** The first three are numbered as the statuses of a leave. */
export const statusOptions = [
  { id: 1, name: 'Chưa duyệt' },
  { id: 2, name: 'Đã duyệt' },
  { id: 3, name: 'Từ chối' },
  { id: withNote, name: 'Có ghi chú' },
]

const { CHECKIN, CHECKOUT, APPROVED, REJECTED } = EEmployeeTimekeeping
const timekeepingStatuses: Record<number, number[]> = { 1: [CHECKOUT, CHECKIN], 2: [APPROVED], 3: [REJECTED] }
const transferFilterList = (options: number[]) => options.flatMap(option => timekeepingStatuses[option] ?? option)

/** Any one of the chosen options is enough. */
const passes = (options: number[], status: number, note: string | null | undefined) =>
  !options.length || options.some(option => (option === withNote ? !!note : option === status))

/** The days of a period, newest first, each with its leaves and then its timekeepings. */
export function dayGroups({ employeeLeaveFulls, employeeTimekeepings }: TimeWorking, options: number[]) {
  const groups = new Map<string, DayGroup>()
  const add = (fromDate: string, entry: Entry) => {
    const date = formatTime(fromDate, 'DD-MM-YYYY')
    const group = groups.get(date) ?? { date, fromDate, list: [] }
    groups.set(date, group)
    group.list.push(entry)
    return group
  }
  for (const leave of employeeLeaveFulls ?? []) {
    if (!passes(options, leave.status, leave.approverNote)) continue
    const entry = { ...leave, isLeave: true } as const
    const first = add(leave.from, entry)
    const last = groups.get(formatLocalTime(leave.to, 'DD-MM-YYYY'))
    if (last !== first) last?.list.push(entry)
  }
  const statuses = transferFilterList(options)
  for (const record of employeeTimekeepings ?? []) {
    const start = record.checkin || record.checkout
    if (start && passes(statuses, record.status, record.checkinNote || record.checkoutNote || record.approverNote)) {
      add(start, { ...record, isLeave: false })
    }
  }
  return [...groups.values()].sort((one, other) => readUtc(other.fromDate).diff(readUtc(one.fromDate)))
}
