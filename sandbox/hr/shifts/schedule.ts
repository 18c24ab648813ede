/*
 * Serves the schedules of one person and of a whole store. Both go through `workOf`, which joins
 * the planned rows of the rota with the attendance records, requests and approved overtime of the
 * people it is given. A record that belongs to a planned shift is shown inside it, and the others
 * are listed on their own. Times are compared on the company's clock and leave as local text.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { minutesIn, type Span, spanOn } from '../../../src/core/time/workTime.ts'
import { RPZKTypeShiftInfo } from '../../../src/services/hr/attendance/schedule.ts'
import type { Timekeeping } from '../../../src/services/hr/attendance/timekeeping.ts'
import { EOvertimeStatus, type OvertimeTicket } from '../../../src/services/hr/overtime.ts'
import {
  scheduleOperations as operations,
  type PlannedShift,
  type ScheduleOvertime,
  type WorkLists,
} from '../../../src/services/hr/shifts/schedule.ts'
import { departments, type Person, people } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { employeeRequests, holidays, works } from '../attendance/records.ts'
import { clockOfLocal, clockOfUtc, dayOf, departmentOf, localText, planOf } from '../attendance/shifts.ts'
import { approves, employeeBy, isWaiting, shown, type Work } from '../attendance/work.ts'
import { leaves } from '../leave/records.ts'
import { signUps } from '../overtime/records.ts'
import { type Assignment, distributions, isPlanned, workingAreas, worksAtNight } from './rota.ts'

const dayOfRow = (row: Assignment) => row.applyDay.slice(0, 10)
/** On the company's clock. A day off lasts the day. */
export const spanOfAssignment = (row: Assignment) =>
  row.shift ? planOf(row.shift, dayOfRow(row)).span : spanOn(clockOfLocal(dayOfRow(row)), '00:00', '23:59')
/**
 * Work that hasn't been checked out ends at `rpzkCheckoutTime`, so it still has a span.
 */
const spanOfWork = (work: Work) => ({
  start: clockOfUtc(work.checkin),
  end: clockOfUtc(work.checkout ?? work.rpzkCheckoutTime),
})
/**
 * A span counts as a night shift when it ends on another date: 22:00 to 06:00 does, and so does
 * one that ends at exactly midnight. A day off ends at 23:59 and therefore doesn't.
 */
const textsOf = ({ start, end }: Span) => ({
  start: localText(start),
  end: localText(end),
  isNightShift: dayOf(start) !== dayOf(end),
})

/**
 * Takes the first person in list order who may approve for the department, but never the employee;
 * undefined if there is nobody.
 */
const managerOf = (employeeId: number, departmentId: number) =>
  people.all().find(one => one.id !== employeeId && approves(one, departmentId))

/** The sample records were decided by the manager, the next morning. */
function withDecision(work: Work): Timekeeping {
  // Waiting work has no decision yet, and a recorded approver must not be overwritten.
  if (isWaiting(work) || work.approverName) return shown(work)
  // Counted from midnight, 33 hours is 09:00 on the next day. If that is still to come, the
  // current time is used, so no decision lies in the future.
  const morning = clockOfLocal(work.day).add(33, 'hour')
  return {
    ...shown(work),
    approverName: managerOf(work.employeeId, work.departmentId)?.fullName,
    approvedDate: localText(morning.isAfter(clockOfUtc()) ? clockOfUtc() : morning),
  }
}

function plannedShift(row: Assignment, who: Person, work?: Work): PlannedShift {
  const span = spanOfAssignment(row)
  const facts = { id: row.id, zeniId: who.zeniId, departmentId: row.departmentId, ...textsOf(span) }
  // A day off ends here, without hours, breaks or timekeeping.
  if (!row.shift) return { ...facts, type: RPZKTypeShiftInfo.Off }
  const { relaxBeginTime, relaxEndTime } = planOf(row.shift, dayOfRow(row)).timeframe
  // The hours run from start to end without taking off the break: 08:00 to 17:00 gives 540 / 60 =
  // 9. Empty break times are left undefined, and a row for another department than the person's
  // own is marked as support.
  return {
    ...facts,
    type: RPZKTypeShiftInfo.Work,
    totalHours: minutesIn(span) / 60,
    relaxBeginTime: relaxBeginTime || undefined,
    relaxEndTime: relaxEndTime || undefined,
    description: row.description,
    workingAreaId: row.workingAreaId,
    typeShift: row.duty ? 2 : 1,
    typeShiftName: row.duty?.name ?? row.shift.name,
    typeIcon: row.duty?.icon,
    typeUser: row.departmentId === departmentOf(who).id ? undefined : 'support',
    employeeTimekeeping: work && withDecision(work),
  }
}

/** What was signed up for and approved, as it was approved. */
function overtime(ticket: OvertimeTicket): ScheduleOvertime {
  const { id, approvedTotal, relaxTime, approveNote, scheduleId, typeReason, reasonDetail, employee } = ticket
  const [start, end, approvedDate] = [ticket.approvedFrom!, ticket.approvedTo!, ticket.approvedDate!].map(time =>
    localText(clockOfUtc(time)),
  ) as [string, string, string]
  // Expects an approved ticket, because the approved times are read without a check; `workOf`
  // filters by status first. The approver comes from the last round that has one.
  return {
    ...{ id, start, end, approvedFrom: start, approvedTo: end, approvedDate, approveNote },
    ...{ actualTotal: approvedTotal!, relaxTime, scheduleId, typeReason, reasonDetail, employee },
    approver: ticket.approveRounds!.findLast(round => round.approver)?.approver,
  }
}

/**
 * Spans that only meet don't touch: a shift ending at 00:00 is not part of the day that begins
 * then.
 */
const touches = (period: Span, { start, end }: Span) => start.isBefore(period.end) && end.isAfter(period.start)

/** The work of some people in a period; with a store, only what is done there. */
function workOf(staff: Person[], period: Span, storeId?: number): WorkLists {
  const byId = new Map(staff.map(who => [who.id, who]))
  // Starts a day early so that a night shift from the evening before is found. For a period from
  // 10 March 00:00, the shift from 9 March 22:00 to 06:00 stays, while one that ended at 17:00 is
  // dropped by `touches`.
  const [firstDay, lastDay] = [dayOf(period.start.subtract(1, 'day')), dayOf(period.end)]
  const counts = (employeeId: number, day: string, departmentId?: number) =>
    byId.has(employeeId) && day >= firstDay && day <= lastDay && (!storeId || departmentId === storeId)

  // A request that waits is shown as the request.
  const loose = new Set(
    works
      .all()
      .filter(work => counts(work.employeeId, work.day, work.departmentId) && !(work.requestId && isWaiting(work))),
  )
  const events = distributions
    .all()
    .filter(row => isPlanned(row) && counts(row.employeeId, dayOfRow(row), row.departmentId))
    .filter(row => touches(period, spanOfAssignment(row)))
    .map(row => {
      // A record fits a row with the same person, day and shift.
      const work = [...loose].find(
        one => one.employeeId === row.employeeId && one.day === dayOfRow(row) && one.shift.id === row.shiftId,
      )
      // Taking the record out keeps it from appearing twice and from being matched to a second
      // row. `events` must therefore be built before `employeeTimekeepings` reads what is left in
      // `loose`.
      if (work) loose.delete(work)
      return plannedShift(row, byId.get(row.employeeId)!, work)
    })
  return {
    events,
    employeeTimekeepings: [...loose]
      .filter(work => touches(period, spanOfWork(work)))
      .map(work => ({
        ...withDecision(work),
        ...textsOf(spanOfWork(work)),
        zeniId: byId.get(work.employeeId)!.zeniId,
        typeShiftName: work.shift.name,
      })),
    requestCreateTimekeeping: employeeRequests
      .all()
      .filter(
        one => one.type === 1 && counts(one.requesterId, one.requestApproveDate.slice(0, 10), one.requestDepartmentId),
      )
      .map(({ id, type, status, requestNote, requestData, requestDepartmentId, requesterId }) => ({
        ...{ id, type, status, requestNote, requestData, requestDepartmentId },
        requester: { zeniId: byId.get(requesterId)!.zeniId },
      })),
    overtimes: signUps
      .all()
      .filter(({ status, employeeId }) => status === EOvertimeStatus.approved && byId.has(employeeId))
      .filter(({ approvedFrom, approvedTo }) =>
        touches(period, { start: clockOfUtc(approvedFrom!), end: clockOfUtc(approvedTo!) }),
      )
      .map(overtime),
  }
}

answer(operations.getShift_personal_timeworking_mobile)(({ from, to }, me) => {
  const period = { start: clockOfUtc(from), end: clockOfUtc(to) }
  // Compares whole days as text, with both ends included, so a leave that ends on the first day of
  // the period is still shown.
  const overlaps = (first: string, last: string) =>
    first.slice(0, 10) <= dayOf(period.end) && last.slice(0, 10) >= dayOf(period.start)
  return {
    data: {
      ...workOf([me], period),
      employeeLeaveFulls: leaves
        .all()
        .filter(leave => leave.employeeId === me.id && overlaps(leave.from, leave.to))
        .map(({ id, status, reason, from, to, shiftName }) => ({ id, status, reason, from, to, shiftName })),
      holidays: holidays.all().filter(({ fromTime, toTime }) => overlaps(fromTime, toTime)),
    },
  }
})

answer(operations.getShift_store)(({ departmentId, date, isWeek }, me) => {
  const store = departments.find(departmentId)
  // Open to the store's own staff and to those who approve for it; an unknown store gets the same
  // refusal.
  if (!store || !(isSameId(departmentOf(me).id, store.id) || approves(me, store.id)))
    throw new Refusal('Bạn không có quyền xem lịch của cửa hàng này')
  // `isWeek` arrives as text, so it is compared with 'true'; the text 'false' would count as true
  // by itself.
  const start = clockOfLocal(date).startOf(isWeek === 'true' ? 'week' : 'day')
  const period = { start, end: start.add(isWeek === 'true' ? 7 : 1, 'day') }
  const own = people.all().filter(who => who.mainPosition?.departmentId === store.id)
  const ownIds = new Set(own.map(({ id }) => id))
  // People of other departments who have a planned shift here within the period. Waiting wishes
  // don't bring anyone in.
  const lent = distributions
    .all()
    .filter(row => row.departmentId === store.id && !ownIds.has(row.employeeId) && isPlanned(row))
    .filter(row => touches(period, spanOfAssignment(row)))
    .map(row => employeeBy(row.employeeId)!)
  // Someone lent for several shifts is listed once, as long as `employeeBy` returns the same
  // object for the same id.
  const staff = [...own, ...new Set(lent)]
  return {
    data: {
      ...workOf(staff, period, store.id),
      employees: staff.map(({ id, zeniId, fullName, mainPosition }) => ({
        id,
        zeniId,
        fullName,
        employeePosition: { jobtitle: { name: mainPosition?.jobtitleName } },
      })),
    },
  }
})

answer(operations.getWorkingAreas)(() => ({ data: workingAreas }))
// Minutes from midnight: the whole day is 0 to 1440, otherwise 360 to 1380, which is 06:00 to
// 23:00. The id is made a number because `worksAtNight` compares strictly.
answer(operations.getWorkingWindow)(({ departmentId }, me) => ({
  data: worksAtNight(Number(departmentId ?? departmentOf(me).id))
    ? { timeFrom: 0, timeTo: 24 * 60 }
    : { timeFrom: 6 * 60, timeTo: 23 * 60 },
}))
