import { ELeavePay } from '../../../src/services/hr/attendance/ownTime.ts'
import { EEmployeeTimekeeping } from '../../../src/services/hr/attendance/timekeeping.ts'
import { ELeaveStatus } from '../../../src/services/hr/leave/leaveStatus.ts'
import type { Person } from '../../company.ts'
import { overtimes, works } from '../attendance/records.ts'
import { clockOfUtc, dayOf, localText } from '../attendance/shifts.ts'
import { askedOf, chargedShifts } from '../leave/amounts.ts'
import { leavesOf } from '../leave/records.ts'
import type { Approved } from './formulas.ts'

const nothing: Approved = { hours: 0, overtimeHours: 0, leaveDays: 0 }
const fullDay = { ...nothing, hours: 8 }

/** What is paid of each day of a period. Where somebody has no record at all, they have worked all its working days. */
export function approvedIn(me: Person, fromDate: string, toDate: string, workDays: string[]) {
  const own = works.all().filter(({ employeeId, day }) => employeeId === me.id && day >= fromDate && day <= toDate)
  if (!own.length) return (day: string) => (workDays.includes(day) ? fullDay : nothing)
  const days = new Map<string, Approved>()
  const add = (day: string, key: keyof Approved, amount = 0) => {
    const old = days.get(day) ?? nothing
    days.set(day, { ...old, [key]: old[key] + amount })
  }
  for (const { day, status, approvedWorkingHours } of own) {
    if (status === EEmployeeTimekeeping.APPROVED) add(day, 'hours', approvedWorkingHours ?? 0)
  }
  for (const { employeeId, from, approvedTotal } of overtimes.all()) {
    if (employeeId === me.id) add(dayOf(clockOfUtc(from)), 'overtimeHours', approvedTotal ?? 0)
  }
  for (const leave of leavesOf(me.id, { fromDate, toDate })) {
    if (leave.status !== ELeaveStatus.APPROVED || leave.payType !== ELeavePay.paid) continue
    const [from, to] = [leave.from, leave.to].map(time => localText(clockOfUtc(time)))
    const asked = askedOf(from!, to!, leave.shiftId, leave.typeTimeLeave, leave.isHourly, leave.leaveTypeUnit ?? 0)
    for (const shift of chargedShifts(asked)) add(dayOf(shift.start), 'leaveDays', shift.days)
  }
  return (day: string) => days.get(day) ?? nothing
}
