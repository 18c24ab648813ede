/*
 * Answers the overtime operations: employees sign up, and approvers work through a ticket in
 * rounds. Sign-ups and edits go through `checked`, a manager's corrected hours through
 * `approvedValues`, and both rely on `checkPeriod` for clashes with other tickets, shifts and
 * leave. `roundDue` tells whose turn it is, which steers the notices, the buttons and the lists.
 * Notices are therefore sent at a chosen moment before or after a ticket changes.
 */
import { searchASCII } from '../../../src/core/text/foldText.ts'
import type { Span } from '../../../src/core/time/workTime.ts'
import { ELeaveStatus } from '../../../src/services/hr/leave/leaveStatus.ts'
import {
  EOvertimeStatus,
  type OvertimeConfig,
  type OvertimeTicket,
  overtimeOperations as operations,
  overtimeTotal,
  plannedWork,
  type SignUp,
} from '../../../src/services/hr/overtime.ts'
import { isAmong, pageOf } from '../../collection.ts'
import { aboveOf, type Person } from '../../company.ts'
import { notify } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { clockOfUtc, dayOf, dayShift, departmentOf, frameOn, officeShift, planOf } from '../attendance/shifts.ts'
import { approves, employeeBy } from '../attendance/work.ts'
import { leaves } from '../leave/records.ts'
import {
  breakSteps,
  decide,
  decidersOf,
  named,
  newTicket,
  overtimeTypes,
  roundDue,
  roundsFor,
  signUps,
} from './records.ts'

const { waiting, approved, rejected, cancelled } = EOvertimeStatus
const mostADay = 2

/**
 * Packs the message as JSON together with the name of the failed check. `field` disappears from
 * the text when there is none.
 */
const refusal = (message: string, field?: string) => new Refusal(JSON.stringify({ field, message }))
const signDay = ({ signDate }: SignUp) => dayOf(clockOfUtc(signDate))
const ownerOf = (ticket: OvertimeTicket) => employeeBy(ticket.employeeId)!
/**
 * Rejected and cancelled tickets free their hours and their place in the day.
 */
const standingOf = (who: Person) =>
  signUps.all().filter(({ employeeId, status }) => employeeId === who.id && status !== rejected && status !== cancelled)

/** Stores count by the month and only query an overlap; everybody else counts by the year and is refused. */
function configOf(who: Person, day: string) {
  const isStrict = !departmentOf(who).isStore
  // Cuts the day to its year or its month: for 2030-05-17 a store counts what starts with
  // "2030-05", everybody else what starts with "2030".
  const counted = standingOf(who).filter(one => signDay(one).startsWith(day.slice(0, isStrict ? 4 : 7)))
  const registers = counted.filter(one => signDay(one) === day).map(({ id }) => ({ id }))
  // The total takes the approved hours where there are some and the requested ones otherwise.
  // Waiting tickets count too.
  return {
    employeeId: who.id,
    configTime: {
      maxHour: isStrict ? 200 : 40,
      timeUnit: isStrict ? 2 : 1,
      isCheckShift: isStrict,
      isCheckLeave: isStrict,
    },
    configTimeRelax: breakSteps,
    configSalaryOTs: overtimeTypes,
    total: Math.round(counted.reduce((sum, one) => sum + (one.approvedTotal ?? one.actualTotal), 0) * 100) / 100,
    registers,
    isCreateOverTime: registers.length < mostADay,
  } satisfies OvertimeConfig
}

answer(operations.getMeSignOTConfig)(({ day }, me) => ({ data: configOf(me, day) }))
answer(operations.getSignOTConfigByEmployeeID)(({ day, employeeId }, me) => {
  const who = employeeBy(employeeId)
  // An unknown employee and one outside the approver's departments get the same answer.
  if (!who || !approves(me, departmentOf(who).id)) throw new Refusal('Không tìm thấy nhân viên.')
  return { data: configOf(who, day) }
})

const spanOf = (from: string, to: string): Span => ({ start: clockOfUtc(from), end: clockOfUtc(to) })
/**
 * Strict on both sides, so a ticket that starts when another ends doesn't clash with it.
 */
const overlaps = (one: Span, other: Span) => one.start.isBefore(other.end) && one.end.isAfter(other.start)
/**
 * The minute taken off lets a period end at midnight: 22:00 to 00:00 belongs to one day, 22:00 to
 * 00:30 to two.
 */
const isSplit = ({ start, end }: Span) => dayOf(start) !== dayOf(end.subtract(1, 'minute'))

function checkPeriod(who: Person, span: Span, force: boolean, exceptId?: number) {
  // Exactly 12 hours still pass. The limit also means that a period touches two days at most,
  // which the shift check below relies on.
  if (span.end.diff(span.start, 'hour', true) > 12) throw refusal('Mỗi phiếu chỉ được làm thêm tối đa 12 giờ.')
  // Compares with the approved times of another ticket where it has them, since these replace what
  // was asked. No `force` gets past this check.
  const twin = standingOf(who).find(
    one => one.id !== exceptId && overlaps(span, spanOf(one.approvedFrom ?? one.from, one.approvedTo ?? one.to)),
  )
  if (twin) throw refusal(`Thời gian này trùng với phiếu làm thêm #${twin.id}.`)
  const { isCheckShift, isCheckLeave } = configOf(who, dayOf(span.start)).configTime
  const shift = departmentOf(who).isStore ? dayShift : officeShift
  // Looks at the shifts of both the first and the last day, for a period that runs past midnight
  // into the next morning's work. Days without a frame have no shift to clash with.
  const isAtWork = [span.start, span.end]
    .map(dayOf)
    .some(day => frameOn(shift, day) && overlaps(span, planOf(shift, day).span))
  // Strict departments are refused outright. A store is refused once and may send the same again
  // with `force`.
  if (isAtWork && (isCheckShift || !force)) {
    throw refusal('Thời gian làm thêm không được trùng với ca làm việc.', 'overtime_check_shift')
  }
  // Leave that still waits counts like approved leave; the refusal below follows the same rule as
  // for shifts.
  const isOnLeave = leaves
    .all()
    .some(
      one =>
        one.employeeId === who.id && one.status !== ELeaveStatus.DENIED && overlaps(span, spanOf(one.from, one.to)),
    )
  if (isOnLeave && (isCheckLeave || !force)) {
    throw refusal('Thời gian làm thêm không được trùng với ngày nghỉ phép.', 'overtime_check_leave')
  }
}

/** The service believes nothing that the form has computed. */
function checked(body: SignUp & { force: boolean }, me: Person, exceptId?: number): SignUp {
  const { scheduleId, signDate, from, to, typeReason, reasonDetail, note, files, force } = body
  const span = spanOf(from, to)
  if (!span.start.isBefore(span.end)) throw refusal('Thời gian làm thêm không hợp lệ.')
  // Planned work explains itself; every other reason needs some text.
  if (typeReason !== plannedWork && !reasonDetail.trim()) throw refusal('Vui lòng nhập chi tiết lý do.')
  checkPeriod(me, span, force, exceptId)
  // A question more than an error: sending again with `force` accepts that the hours fall on two
  // days.
  if (isSplit(span) && !force) {
    const message = 'Thời gian làm thêm kéo dài qua 0 giờ nên sẽ được tính cho hai ngày. Bạn có muốn tiếp tục?'
    throw refusal(message, 'overtime_check_split_time')
  }
  // The total comes from the times and the break steps, whatever figure the form sent along.
  const { relaxTime, total } = overtimeTotal(new Date(from), new Date(to), breakSteps, 0, 2)
  // Followers are looked up anew, and ids that belong to nobody are dropped.
  const followers = body
    .followers!.flatMap(({ employeeId }) => employeeBy(employeeId) ?? [])
    .map(one => ({ employeeId: one.id, employee: named(one) }))
  // Names the accepted fields one by one, so a status or approved hours in the body don't reach
  // the ticket.
  const given = { scheduleId, signDate, from, to, typeReason, reasonDetail, note, files }
  return { ...given, employeeId: me.id, relaxTime, actualTotal: total, followers }
}

const about = (ticket: OvertimeTicket) => `phiếu làm thêm ngày ${clockOfUtc(ticket.signDate).format('DD/MM')}`
/**
 * The `zeniId`s of those whose turn it is. It follows the ticket's current state, so the answer
 * can differ before and after a decision.
 */
const dueOf = (ticket: OvertimeTicket) => decidersOf(roundDue(ticket)).map(({ zeniId }) => zeniId)
/**
 * `to` is worked out at the moment of the call, which makes the place of each call matter.
 */
const tellDeciders = (me: Person, ticket: OvertimeTicket, what: string, to = dueOf(ticket)) =>
  notify(
    me,
    to,
    `${ticket.employee!.fullName} ${what} ${about(ticket)}`,
    `hr/supervisor/overtime/detail/${ticket.id}`,
    3,
  )
const tellReaders = (me: Person, ticket: OvertimeTicket, what: string, to: number[]) =>
  notify(me, to, `${me.fullName} ${what} ${about(ticket)}`, `hr/me/overtime/detail/${ticket.id}`, 3)
const followersOf = ({ followers }: OvertimeTicket) => followers!.flatMap(({ employee }) => employee?.zeniId ?? [])

function ticketFor(id: unknown, may: (ticket: OvertimeTicket) => boolean) {
  const ticket = signUps.find(id)
  if (!ticket || !may(ticket)) throw refusal('Không tìm thấy phiếu làm thêm.')
  return ticket
}

function changeable(id: unknown, me: Person) {
  const ticket = ticketFor(id, ({ employeeId }) => employeeId === me.id)
  // A rejected ticket can be edited and sent again, or cancelled; other decided ones are closed to
  // their owner.
  if (ticket.status !== waiting && ticket.status !== rejected)
    throw refusal('Phiếu đã được xử lý, bạn không thể thay đổi.')
  return ticket
}

answer(operations.postCreateSignOT)((body, me) => {
  // Counts the tickets of the day signed for, not of today. Rejected and cancelled ones don't use
  // up a place.
  if (!configOf(me, signDay(body)).isCreateOverTime) throw refusal(`Mỗi ngày chỉ được đăng ký ${mostADay} phiếu.`)
  // The 0 covers an empty collection, where the first ticket gets id 1.
  const id = Math.max(0, ...signUps.all().map(one => one.id)) + 1
  // `checked` runs before anything is added, so a refused request leaves no ticket behind.
  const ticket = signUps.add(newTicket(id, me, checked(body, me), now()))
  tellDeciders(me, ticket, 'đã gửi')
  tellReaders(me, ticket, 'đã thêm bạn theo dõi', followersOf(ticket))
  return { data: true }
})

/** A changed ticket passes all its stages anew. */
answer(operations.putEditSignOTEmployee)((body, me) => {
  const ticket = changeable(body.id, me)
  // The arguments are evaluated first, so a refusal in `checked` leaves the old ticket untouched.
  // Approved values are reset to null, which makes `checkPeriod` and `configOf` fall back to the
  // requested times and hours.
  Object.assign(ticket, checked(body, me, ticket.id), {
    ...{ status: waiting, approveRounds: roundsFor(me, body.scheduleId), updatedBy: me.zeniId, updatedAt: now() },
    ...{ approvedDate: null, approvedFrom: null, approvedTo: null, approvedTotal: null, approveNote: null },
  })
  // Comes after the change, so that it reaches the deciders of the new first round.
  tellDeciders(me, ticket, 'đã sửa')
  return { data: true }
})

answer(operations.putSignOTEmployee)(({ id, status }, me) => {
  if (status !== cancelled) throw refusal('Trạng thái không hợp lệ.')
  const ticket = changeable(id, me)
  // Sent before the status changes, while the ticket still shows whose turn it was.
  tellDeciders(me, ticket, 'đã hủy')
  Object.assign(ticket, { status, updatedBy: me.zeniId, updatedAt: now() })
  return { data: true }
})

const isDue = (ticket: OvertimeTicket, me: Person) => dueOf(ticket).includes(me.zeniId)
/** Managers may correct the hours; HR only confirms them. */
const withRights = (ticket: OvertimeTicket, me: Person) => ({
  ...ticket,
  isShowButtonManager: isDue(ticket, me) && !!roundDue(ticket)?.approverId,
  isShowButtonRedirect: isDue(ticket, me) && !roundDue(ticket)?.approverId,
})

function approvedValues(body: OvertimeTicket & { force: boolean }, ticket: OvertimeTicket) {
  const { approvedFrom, approvedTo, scheduleId, signDate, typeApproveOT, typeOT } = body
  // Without both times the approver corrects nothing, and the ticket keeps what was asked.
  if (!approvedFrom || !approvedTo) return {}
  const span = spanOf(approvedFrom, approvedTo)
  if (span.start.isAfter(span.end)) throw refusal('Thời gian làm thêm không hợp lệ.')
  // An approver may not carry the hours past midnight unless the employee asked for that.
  if (isSplit(span) && !isSplit(spanOf(ticket.from, ticket.to))) {
    throw refusal('Không thể duyệt qua 0 giờ khi nhân viên chỉ đăng ký trong một ngày.', 'overtime_check_split_time')
  }
  // Applies the rules of the ticket's owner, not of the approver, and leaves out the ticket
  // itself.
  checkPeriod(ownerOf(ticket), span, body.force, ticket.id)
  const { relaxTime, total } = overtimeTotal(new Date(approvedFrom), new Date(approvedTo), breakSteps, 0, 2)
  // The rate is looked up from the type of overtime; an unknown type gives none.
  const salaryRate = overtimeTypes.find(({ id }) => id === Number(typeOT))?.value
  return {
    approvedFrom,
    approvedTo,
    approvedTotal: total,
    relaxTime,
    scheduleId,
    signDate,
    typeApproveOT,
    typeOT,
    salaryRate,
  }
}

answer(operations.putSignOTApprove)((body, me) => {
  // Any existing ticket is found here, because the next line decides on the right and has a
  // message of its own.
  const ticket = ticketFor(body.id, () => true)
  if (!isDue(ticket, me)) throw refusal('Phiếu này không còn chờ bạn duyệt.')
  const isYes = body.status === approved
  // Must come before `decide`, which may pass the turn on and with it the right to correct. Hours
  // sent by HR, or along with a rejection, are ignored.
  if (isYes && withRights(ticket, me).isShowButtonManager) Object.assign(ticket, approvedValues(body, ticket))
  // Any status other than approved counts as a rejection.
  decide(ticket, me, isYes ? approved : rejected, body.approveNote ?? null, now())
  tellReaders(me, ticket, isYes ? 'đã duyệt' : 'đã từ chối', [ticket.createdBy, ...followersOf(ticket)])
  // After the decision the turn may have passed on, so this asks the deciders of the next round.
  tellDeciders(me, ticket, 'chờ bạn duyệt')
  return { data: true }
})

/**
 * Owner, followers and those who approve the owner's department may read a ticket; deciding needs
 * `isDue` as well.
 */
const takesPart = (me: Person) => (ticket: OvertimeTicket) =>
  ticket.employeeId === me.id ||
  followersOf(ticket).includes(me.zeniId) ||
  approves(me, departmentOf(ownerOf(ticket)).id)

answer(operations.getDetailSignOT_employee)(({ id }, me) => ({ data: ticketFor(id, takesPart(me)) }))
answer(operations.getDetailSignOT_supervisor)(({ id }, me) => ({ data: withRights(ticketFor(id, takesPart(me)), me) }))

type Asked = Record<'from' | 'to' | 'query' | 'page' | 'page_size', string> &
  Partial<Record<'status' | 'scheduleId' | 'departmentId' | 'employeeId', string>>

/** `statusOf` gives the status under which the reader finds a ticket, or nothing when it isn't theirs. */
function listed(
  asked: Asked,
  statusOf: (ticket: OvertimeTicket) => number | false,
  textOf: (ticket: OvertimeTicket) => string,
) {
  // Both ends of the period are included. The department filter also looks at the departments
  // above, so choosing a region finds the tickets of its stores.
  const found = signUps.all().filter(ticket => {
    const { id } = departmentOf(ownerOf(ticket))
    const status = statusOf(ticket)
    return (
      status &&
      isAmong(asked.status, status) &&
      signDay(ticket) >= asked.from &&
      signDay(ticket) <= asked.to &&
      isAmong(asked.scheduleId, ticket.scheduleId) &&
      isAmong(asked.employeeId, ticket.employeeId) &&
      isAmong(asked.departmentId, id, ...aboveOf(id).map(above => above.id)) &&
      searchASCII(textOf(ticket), asked.query)
    )
  })
  // Newest first, with the higher id first among tickets created at the same moment.
  found.sort((one, other) => other.createdAt.localeCompare(one.createdAt) || other.id - one.id)
  return pageOf(found, { page: asked.page, page_size: asked.page_size }).data
}

// While a round is still due, the owner finds the ticket under waiting, whatever its own status
// says.
answer(operations.getSignOTEmployeeList)((asked, me) => ({
  data: listed(
    asked,
    ticket => ticket.employeeId === me.id && (roundDue(ticket) ? waiting : ticket.status),
    ({ id }) => `#${id}`,
  ),
}))

answer(operations.getSignOTSupervisorList)((asked, me) => {
  const statusOf = (ticket: OvertimeTicket) => {
    // The status here is the reader's own view. A manager who has approved finds the ticket under
    // approved even while a later round is due, and under rejected once somebody rejects it.
    // Tickets on which the reader neither is due nor has decided are left out.
    if (isDue(ticket, me)) return waiting
    const hasDecided = ticket.approveRounds!.some(round => round.approverId === me.id && round.status !== waiting)
    return hasDecided && ticket.status !== cancelled && (ticket.status === rejected ? rejected : approved)
  }
  const { data, totalCount } = listed(
    asked,
    statusOf,
    ({ id, employee }) => `#${id} ${employee!.fullName} ${employee!.userId}`,
  )
  // The buttons are added after paging, just for the tickets shown.
  return { data: { data: data.map(ticket => withRights(ticket, me)), totalCount } }
})
