/*
 * Works out, for each day, the hours, evening hours, overtime and paid leave that payroll may
 * count. The sources are read once and added up in a map by local day, and the caller gets a
 * function that looks a day up in it. Someone without attendance records gets assumed full days
 * instead.
 */
import { clampToWindow, spanOn } from '../../../src/core/time/workTime.ts'
import { ELeavePay } from '../../../src/services/hr/attendance/ownTime.ts'
import { EEmployeeTimekeeping } from '../../../src/services/hr/attendance/timekeeping.ts'
import { ELeaveStatus } from '../../../src/services/hr/leave/leaveStatus.ts'
import type { Person } from '../../company.ts'
import { overtimes, works } from '../attendance/records.ts'
import { clockOfLocal, clockOfUtc, dayOf, localText, planOf } from '../attendance/shifts.ts'
import type { Work } from '../attendance/work.ts'
import { askedOf, chargedShifts } from '../leave/amounts.ts'
import { leavesOf } from '../leave/records.ts'
import type { Approved } from './formulas.ts'

/**
 * Shared as the starting value of every day, so it must not be modified; add copies it.
 */
const nothing: Approved = { hours: 0, eveningHours: 0, overtimeHours: 0, leaveDays: 0 }
const fullDay = { ...nothing, hours: 8 }

/**
 * Needs both approved times. The stretch from 20:00 to 06:00 is cut to the time between them, and
 * the shift's plan counts the hours of what is left.
 */
function eveningHoursOf({ shift, day, approveIn, approveOut }: Work) {
  const [start, end] = [approveIn, approveOut].map(time => clockOfLocal(time!))
  return planOf(shift, day).hoursOf(clampToWindow(spanOn(clockOfLocal(day), '20:00', '06:00'), start, end))
}

/** What is paid of each day of a period. Before their first record, people have worked all working days. */
export function approvedIn(me: Person, fromDate: string, toDate: string, workDays: string[]) {
  const own = works.all().filter(({ employeeId, day }) => employeeId === me.id && day <= toDate)
  // One record up to toDate, whatever its status and even from before the period, is enough to end
  // the assumption of full days.
  if (!own.length) return (day: string) => (workDays.includes(day) ? fullDay : nothing)
  const days = new Map<string, Approved>()
  // Amounts of one day add up: two shifts of 4 approved hours give 8.
  const add = (day: string, key: keyof Approved, amount = 0) => {
    const old = days.get(day) ?? nothing
    days.set(day, { ...old, [key]: old[key] + amount })
  }
  for (const work of own.filter(({ status }) => status === EEmployeeTimekeeping.APPROVED)) {
    add(work.day, 'hours', work.approvedWorkingHours ?? 0)
    add(work.day, 'eveningHours', eveningHoursOf(work))
  }
  for (const { employeeId, from, approvedTotal } of overtimes.all()) {
    // The stored time is UTC, so it is turned into local time before the day is taken. Otherwise
    // overtime early in the morning would land on the day before.
    if (employeeId === me.id) add(dayOf(clockOfUtc(from)), 'overtimeHours', approvedTotal ?? 0)
  }
  for (const leave of leavesOf(me.id, { fromDate, toDate })) {
    if (leave.status !== ELeaveStatus.APPROVED || leave.payType !== ELeavePay.paid) continue
    const [from, to] = [leave.from, leave.to].map(time => localText(clockOfUtc(time)))
    const asked = askedOf(from!, to!, leave.shiftId, leave.typeTimeLeave, leave.isHourly, leave.leaveTypeUnit ?? 0)
    // A leave is spread over the shifts it covers, each counted on the day it starts.
    for (const shift of chargedShifts(asked)) add(dayOf(shift.start), 'leaveDays', shift.days)
  }
  return (day: string) => days.get(day) ?? nothing
}
