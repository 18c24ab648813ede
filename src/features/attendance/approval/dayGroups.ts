/*
 * Turns the employees' records into the groups that the approval list shows. Work and overtime are
 * first flattened into members of one shape, then sorted by check-in, and last put into days and
 * shifts in that order.
 */
import { dayText, onCompanyClock } from '@/core/time/formatTime'
import type { EmployeeWorks, ShiftGroup, WorkMember } from '@/services/hr/attendance/approval'
import { isDecided, statusOf } from './workStatus'

export type DayGroup = {
  /** The local day, "DD/MM/YYYY". */
  checkin: string
  /** UTC: the day's newest check-in. */
  fullDate: string
  shiftList: ShiftGroup[]
}

/**
 * An overtime entry without overTimeCheckIn yields no member. A missing statusRequest on a work
 * record becomes 0.
 */
const membersOf = ({ zeniId, fullName, userId, ...works }: EmployeeWorks): WorkMember[] => [
  ...(works.timekeepingApproves ?? []).map(record => ({
    employeeName: fullName,
    employeeUserId: userId,
    ...record,
    zeniId,
    statusRequest: record.statusRequest ?? 0,
  })),
  ...(works.employeeSignOverTimes ?? []).flatMap(({ overTimeCheckIn, ...entry }) =>
    overTimeCheckIn
      ? {
          statusRequest: 0,
          ...entry,
          overTimeCheckIn,
          zeniId,
          checkin: overTimeCheckIn.checkIn,
          employeeName: fullName,
          employeeUserId: userId,
        }
      : [],
  ),
]

/**
 * Overtime has no shift of its own, so its from and to hours make up the single frame.
 */
function shiftOf(member: WorkMember): Omit<ShiftGroup, 'date' | 'dataMember'> {
  if (member.overTimeCheckIn) {
    const frame = { checkInTime: dayText(member.from, 'HH:mm'), checkOutTime: dayText(member.to, 'HH:mm') }
    return { id: member.id, name: member.overTimeCheckIn.shiftName || 'Tăng ca', timeframes: [frame], approveType: 1 }
  }
  const { id, name, timeframes, approveType } = member.shift ?? {}
  return { id, name: name || member.shiftName || 'Không có ca', timeframes, approveType }
}

/** By local day, then by the shift's name; newest first throughout. Without a check-in there is nothing to approve. */
export function mapListFrames(employees: EmployeeWorks[]): DayGroup[] {
  const clocked = employees
    .flatMap(membersOf)
    .flatMap(member => (member.checkin ? { member, fullDate: member.checkin, at: onCompanyClock(member.checkin) } : []))
    .sort((one, other) => +other.at - +one.at)
  // A Map keeps the order of insertion, so days come out newest first without another sort.
  const days = new Map<string, DayGroup>()
  for (const { member, fullDate, at } of clocked) {
    const date = at.format('DD/MM/YYYY')
    // The first member seen is the day's newest, which is why its check-in becomes fullDate.
    const day = days.get(date) ?? { checkin: date, fullDate, shiftList: [] }
    days.set(date, day)
    const shift = shiftOf(member)
    // Grouping is by name, not id; the group's id and timeframes are those of its first member.
    const group = day.shiftList.find(({ name }) => name === shift.name)
    if (group) group.dataMember.push(member)
    else day.shiftList.push({ ...shift, date, dataMember: [member] })
  }
  return [...days.values()]
}

/** Everybody in the shift is approved or rejected. */
export const checkStatusShift = ({ dataMember }: ShiftGroup) =>
  dataMember.length > 0 && dataMember.every(member => isDecided(statusOf(member)))
