/*
 * Answers what employees ask about their own time: timesheet, totals, calendar, and the shifts
 * they sign up for. Reads go through worksOf and distributionsOf, which narrow the shared
 * collections to the caller and a period, so the answers agree with what other screens change
 * there. Signing up adds to the same distributions that the calendar reads back, after checks on
 * the person, the day, the shift and duplicates.
 */
import { ownTimeOperations, type ShiftDistribution } from '../../../src/services/hr/attendance/ownTime.ts'
import type { Period } from '../../../src/services/hr/attendance/shift.ts'
import { EEmployeeTimekeeping as EStatus } from '../../../src/services/hr/attendance/timekeeping.ts'
import { newId } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { dateAgo } from '../../time.ts'
import { leavesOf } from '../leave/records.ts'
import { salarySettingsOf } from '../salaryPeriod.ts'
import { distributions } from '../shifts/rota.ts'
import { employeeRequests, holidays, works } from './records.ts'
import { departmentOf, frameOn, planOf, shiftBy, shiftsOf } from './shifts.ts'
import { isIn, isWaiting, shown, type Work } from './work.ts'

/**
 * Dates are compared as text, and both ends count: work on the 5th overlaps a period from the 5th
 * to the 5th. The period's dates are not cut, so they have to be plain days; a fromDate with a
 * time would sort after its own day and drop it.
 */
const overlaps = (from: string, to: string, { fromDate, toDate }: Period) =>
  from.slice(0, 10) <= toDate && to.slice(0, 10) >= fromDate

const worksOf = (me: Person, period: Period) =>
  works.all().filter(work => work.employeeId === me.id && isIn(work.day, period))
const distributionsOf = (me: Person, period: Period): ShiftDistribution[] =>
  distributions
    .all()
    .filter(({ employeeId, applyDay, shift }) => shift && employeeId === me.id && overlaps(applyDay, applyDay, period))

answer(ownTimeOperations.getSalarySettings)((_, me) => ({ data: salarySettingsOf(me) }))

answer(ownTimeOperations.getTimesheet)((period, me) => ({
  data: { employeeTimekeepings: worksOf(me, period).map(shown), employeeLeaveFulls: leavesOf(me.id, period) },
}))

answer(ownTimeOperations.gettotaltimeworking)((period, me) => {
  const own = worksOf(me, period)
  const having = (status: number) => own.filter(work => work.status === status)
  // Work without hours for the chosen key counts as 0, so a missing approved figure doesn't spoil
  // the sum.
  const sum = (some: Work[], key: 'actualWorkingHours' | 'approvedWorkingHours' = 'actualWorkingHours') =>
    some.reduce((hours, work) => hours + (work[key] ?? 0), 0)
  // The first total takes in work of every status; the others pick by status. With 8 hours
  // waiting, 8 worked but 7.5 approved, and 4 rejected, the answer is 20 actual, 7.5 approved, 8
  // waiting and 4 rejected.
  return {
    data: {
      totalActualTimekeepings: sum(own),
      totalApproveTimekeeping: sum(having(EStatus.APPROVED), 'approvedWorkingHours'),
      totalWaitingTimeKeeping: sum(own.filter(isWaiting)),
      totalRejectTimeKeeping: sum(having(EStatus.REJECTED)),
    },
  }
})

answer(ownTimeOperations.gettimeworking)(({ from, to, withRequests }, me) => {
  const period = { fromDate: from, toDate: to }
  // These are the caller's requests of type 1 still at status 1, matched by the day they ask for
  // and not by when they were made.
  const waiting = employeeRequests
    .all()
    .filter(
      one => one.requesterId === me.id && one.type === 1 && one.status === 1 && isIn(one.requestApproveDate, period),
    )
  // A waiting request also exists as a work record, so that record is left out here and the
  // request can be sent in its own list without showing twice. Once decided, the record appears
  // among the timekeepings. The flag arrives as text, so only the exact word "true" brings the
  // requests along.
  return {
    data: {
      employeeLeaveFulls: leavesOf(me.id, period),
      employeeShiftDistributions: distributionsOf(me, period).filter(({ typeDistribution }) => typeDistribution === 1),
      employeeTimekeepings: worksOf(me, period)
        .filter(work => !(work.requestId && isWaiting(work)))
        .map(shown),
      holidays: holidays.all().filter(({ fromTime, toTime }) => overlaps(fromTime, toTime, period)),
      requestCreateTimekeeping: withRequests === 'true' ? waiting : [],
    },
  }
})

/** Seven days, beginning the day after tomorrow. */
const registrationDays = () => Array.from({ length: 7 }, (_, i) => dateAgo(-2 - i))

// Each day lists just the shifts that have hours on it. On a Sunday the office shift drops out,
// since neither of its frames covers that day.
answer(ownTimeOperations.getMeShift)(({ departmentId }) => ({
  data: registrationDays().map(day => ({
    date: `${day}T00:00:00`,
    shifts: shiftsOf(departmentId).filter(shift => frameOn(shift, day)),
  })),
}))

answer(ownTimeOperations.getMeshiftdistributions)(({ from, to }, me) => {
  // Unlike the calendar above, this keeps distributions of every type.
  const period = { fromDate: from, toDate: to }
  return {
    data: {
      data: [
        {
          employeeShiftDistributions: distributionsOf(me, period),
          hourOneDay: 8,
          employeeLeaves: leavesOf(me.id, period),
        },
      ],
    },
  }
})

answer(ownTimeOperations.registCreateWorks)((sent, me) => {
  // The day is cut from the date sent so that it can be compared with registrationDays, which
  // holds plain days.
  const day = sent.ApplyDay.slice(0, 10)
  if (sent.EmployeeId !== me.id) throw new Refusal('Bạn chỉ có thể đăng ký ca cho chính mình')
  if (!registrationDays().includes(day)) throw new Refusal('Ngày này nằm ngoài thời hạn đăng ký')
  // An unknown shift, or one without hours on that day, is refused inside planOf, so nothing is
  // stored for it and the shift used below surely exists.
  const { shift } = planOf(shiftBy(sent.ShiftId), day)
  // A period of one day narrows the search to that date. A different shift on the same day is
  // still accepted, even when the hours overlap.
  if (distributionsOf(me, { fromDate: day, toDate: day }).some(({ shiftId }) => shiftId === shift.id))
    throw new Refusal('Bạn đã đăng ký ca này')
  distributions.add({
    id: newId(),
    employeeId: me.id,
    departmentId: departmentOf(me).id,
    applyDay: `${day}T00:00:00`,
    shiftId: shift.id,
    shiftName: shift.name,
    shift,
    status: 1,
    typeDistribution: sent.TypeDistribution,
    employeeNote: sent.EmployeeNote,
  })
  return { data: true }
})

answer(ownTimeOperations.registUpdateWorks)(({ id, TypeDistribution, EmployeeNote }, me) => {
  // An unknown id gives undefined here and so meets the same refusal as somebody else's entry.
  if (distributions.find(id)?.employeeId !== me.id) throw new Refusal('Không tìm thấy ca đã đăng ký')
  // The status goes back to 1, the value a new registration gets, whatever it was before.
  distributions.change(id, { status: 1, typeDistribution: TypeDistribution, employeeNote: EmployeeNote })
  return { data: true }
})
