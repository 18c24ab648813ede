import { clockedAt, formatLocalTime, formatTime, readUtc } from '@/core/time/formatTime'
import type { LeaveFull, TimeWorking } from '@/services/hr/attendance/ownTime'
import { EEmployeeTimekeeping, type Timekeeping } from '@/services/hr/attendance/timekeeping'
import { ELeaveStatus, leaveLooks, leaveStatuses } from '@/services/hr/leave/leaveStatus'
import { shownTimes } from '@/services/hr/leave/shownTimes'

export type Entry = (LeaveFull & { isLeave: true }) | (Timekeeping & { isLeave: false })
/** `date` is "DD-MM-YYYY"; `fromDate` is the UTC start of the entry that opened the group. */
export type DayGroup = { date: string; fromDate: string; list: Entry[] }

const withNote = -1
/** The others are the statuses of a leave. */
export const statusOptions = [
  ...leaveStatuses.map(id => ({ id: id as number, name: leaveLooks[id].timesheet.text })),
  { id: withNote, name: 'Có ghi chú' },
]

const { CHECKIN, CHECKOUT, APPROVED, REJECTED } = EEmployeeTimekeeping
const { PENDING, APPROVED: APPROVED_LEAVE, DENIED } = ELeaveStatus
/** A timekeeping counts its statuses otherwise. */
const leaveStatusOf: Record<number, number> = {
  [CHECKIN]: PENDING,
  [CHECKOUT]: PENDING,
  [APPROVED]: APPROVED_LEAVE,
  [REJECTED]: DENIED,
}

/** Any one of the chosen options is enough. */
const passes = (options: number[], status: number | undefined, note: string | null | undefined) =>
  !options.length || options.some(option => (option === withNote ? !!note?.trim() : option === status))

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
    const { from, to } = shownTimes(leave)
    const first = add(from, entry)
    const last = groups.get(formatLocalTime(to, 'DD-MM-YYYY'))
    if (last !== first) last?.list.push(entry)
  }
  for (const record of employeeTimekeepings ?? []) {
    const start = record.checkin || record.checkout
    const note = record.checkinNote || record.checkoutNote || record.approverNote
    if (start && passes(options, leaveStatusOf[record.status], note))
      add(clockedAt(start), { ...record, isLeave: false })
  }
  return [...groups.values()].sort((one, other) => readUtc(other.fromDate).diff(readUtc(one.fromDate)))
}
