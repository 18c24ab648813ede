/*
 * Carries a timekeeping through its life: makeWork opens it, endWork closes it and approveWork
 * settles its hours. Each step asks planOf for the shift's hours on the work's own day, so a shift
 * that runs past midnight stays tied to the day on which it began. The last two change the record
 * they are given and return that same object. The rest finds people and tells which departments a
 * person may decide for.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { earlyMinutes, lateMinutes, type Span } from '../../../src/core/time/workTime.ts'
import type { Period, Shift } from '../../../src/services/hr/attendance/shift.ts'
import { EEmployeeTimekeeping as EStatus, type Timekeeping } from '../../../src/services/hr/attendance/timekeeping.ts'
import { newId } from '../../collection.ts'
import { departments, isWithin, type Person, people } from '../../company.ts'
import { rolesOf } from '../permission.ts'
import { departmentsOf } from './places.ts'
import { clockOfUtc, departmentOf, localText, planOf, shiftTypes, utcText } from './shifts.ts'

/** A timekeeping as it is kept: with the local day on which its shift begins, and the request that it came from. */
export type Work = Timekeeping & { day: string; shift: Shift; requestId?: number }

/**
 * The day and the request id are the sandbox's own and are taken off a copy, so the kept record
 * still has them. The shift stays in what is sent.
 */
export const shown = ({ day: _, requestId: __, ...record }: Work): Timekeeping => record
export const isWaiting = ({ status }: { status: number }) => status === EStatus.CHECKIN || status === EStatus.CHECKOUT
/**
 * A missing bound leaves that side open, and both end days count as inside.
 */
export const isIn = (day: string, { fromDate, toDate }: Partial<Period>) =>
  (!fromDate || day >= fromDate.slice(0, 10)) && (!toDate || day <= toDate.slice(0, 10))

export const employeeBy = (id: unknown) => people.all().find(person => isSameId(person.id, id))

/** A manager approves their department and those below it, HR and administrators the whole company. */
export function approvedBy(me: Person) {
  // The wider roles are asked first, so a manager who is also an administrator gets the whole
  // company. Someone with none of these roles gets an empty list, which makes approves false for
  // every department.
  const roles = rolesOf(me)
  if (roles.includes('admin') || roles.includes('hr_api.admin')) return departmentsOf(me)
  return roles.includes('manager') ? departmentsOf(me).filter(({ id }) => isWithin(id, departmentOf(me).id)) : []
}
export const approves = (me: Person, departmentId: unknown) =>
  approvedBy(me).some(({ id }) => isSameId(id, departmentId))

/** Without an end, the person is still at work. */
export function makeWork(
  person: Person,
  shift: Shift | undefined,
  day: string,
  { start, end }: Pick<Span, 'start'> & Partial<Span>,
  departmentId = departmentOf(person).id,
): Work {
  // A shift that doesn't apply is refused here, before an id is taken.
  const plan = planOf(shift, day)
  // Times are stored in UTC, while lateness is judged on the local clock against the planned
  // start. isSupport is set when the work is done in a department other than the person's own.
  const work: Work = {
    id: newId(),
    day,
    employeeId: person.id,
    employeeName: person.fullName,
    employeeUserId: person.userId,
    departmentId,
    departmentName: departments.find(departmentId)?.name,
    isSupport: departmentId !== departmentOf(person).id,
    status: EStatus.CHECKIN,
    shift: plan.shift,
    shiftName: plan.shift.name,
    shiftTypeName: shiftTypes.find(({ id }) => id === plan.shift.shiftTypeId)?.name,
    timeframe: plan.timeframe,
    rpzkCheckoutTime: utcText(plan.span.end),
    checkin: utcText(start),
    isLate: lateMinutes(plan.span, start) > 0,
    actualWorkingHours: 0,
  }
  // Without an end the record keeps its check-in status and 0 hours until endWork is called on it.
  return end ? endWork(work, end) : work
}

export function endWork(work: Work, end: Span['end']) {
  const { span, hoursOf } = planOf(work.shift, work.day)
  // Seconds are dropped at both ends before counting, so 08:00:40 to 17:00:20 counts as 08:00 to
  // 17:00. The stored checkin is UTC and has to be brought back to the local clock first, as the
  // break is given in local time.
  return Object.assign(work, {
    status: EStatus.CHECKOUT,
    checkout: utcText(end),
    isEarly: earlyMinutes(span, end) > 0,
    actualWorkingHours: hoursOf({ start: clockOfUtc(work.checkin).startOf('minute'), end: end.startOf('minute') }),
  })
}

/**
 * The span must be in local clock time, and approveIn and approveOut are written as local text,
 * unlike checkin and checkout. The approved hours lose the break too, and actualWorkingHours is
 * left alone so that both can be compared.
 */
export const approveWork = (work: Work, span: Span) =>
  Object.assign(work, {
    status: EStatus.APPROVED,
    approveIn: localText(span.start),
    approveOut: localText(span.end),
    approvedWorkingHours: planOf(work.shift, work.day).hoursOf(span),
  })
