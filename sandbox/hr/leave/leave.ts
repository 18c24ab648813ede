/*
 * Answers the leave operations of employees and of those who approve them. A request passes
 * `checked`, which recomputes its amount and balance, and is then stored in `leaves` as waiting;
 * `decide` later moves it between approved and denied. Each access goes through `leaveFor` or a
 * filter with the reader's rights. Waiting leaves don't reduce the balance, which is why overlap
 * and balance are checked both on sending and on approval.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import type { Span } from '../../../src/core/time/workTime.ts'
import { type Leave, type LeaveBody, leaveOperations as operations } from '../../../src/services/hr/leave/leave.ts'
import { ELeaveStatus } from '../../../src/services/hr/leave/leaveStatus.ts'
import { isAmong, newId, pageOf } from '../../collection.ts'
import { type Person, personBy } from '../../company.ts'
import { notices, notify, ownersByLink } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { employeeRequests } from '../attendance/records.ts'
import { clockOfUtc, dayOf, departmentOf } from '../attendance/shifts.ts'
import { approvedBy, approves, employeeBy } from '../attendance/work.ts'
import { refuseLocked } from '../salaryPeriod.ts'
import { amountOf, askedOf, balanceOf, rounded, splitAt } from './amounts.ts'
import { approverFields, asFollower, decides, leaves, leavesOf, ownerFields, typeFields, zonedText } from './records.ts'
import { leaveTypeBy, leaveTypesOf, sickTypes, unpaidLeave } from './types.ts'

const { PENDING, APPROVED, DENIED } = ELeaveStatus

/** Requests to cancel it (0) or to approve it after all (2). */
const requestsOn = (leave: Leave) =>
  employeeRequests.all().filter(({ type, dataId }) => (type === 0 || type === 2) && dataId === leave.id)
/**
 * Looks the requests up at each read and returns a copy, so the stored leave never carries them.
 */
const shown = (leave: Leave): Leave => ({ ...leave, requestLeave: requestsOn(leave) })

/**
 * Finds a leave and applies the caller's rule `may` to it. A missing leave and a forbidden one get
 * different messages.
 */
function leaveFor(id: unknown, may: (leave: Leave) => boolean) {
  const leave = leaves.find(id)
  if (!leave) throw new Refusal('Phiếu nghỉ phép không còn nữa')
  if (!may(leave)) throw new Refusal('Bạn không có quyền với phiếu nghỉ phép này')
  return leave
}
const ownLeave = (id: unknown, me: Person) => leaveFor(id, leave => leave.employeeId === me.id)
const leaveToDecide = (id: unknown, me: Person) => leaveFor(id, leave => decides(me, leave))

function ownWaitingLeave(id: unknown, me: Person) {
  const leave = ownLeave(id, me)
  // Once decided, a leave can't be edited or removed by its owner; `checkLeaveRequest` covers the
  // requests that remain.
  if (leave.status !== PENDING) throw new Refusal('Phiếu đã được xử lý, bạn không thể sửa hoặc xóa')
  return leave
}

/** Refuses a request of type 0 or 2 that the leave doesn't allow. */
export function checkLeaveRequest(me: Person, type: number, leaveId: unknown) {
  const leave = ownLeave(leaveId, me)
  // Type 0 needs an approved leave and type 2 a denied one, since the decision may have changed
  // after the page was loaded.
  if (leave.status !== (type === 0 ? APPROVED : DENIED)) throw new Refusal('Trạng thái của phiếu nghỉ phép đã thay đổi')
  // Blocks a second request of the same type while the first still has status 1.
  if (requestsOn(leave).some(one => one.type === type && one.status === 1)) {
    throw new Refusal('Phiếu này đã có yêu cầu đang chờ duyệt')
  }
}

const spanOf = (leave: Leave): Span => ({ start: clockOfUtc(leave.from), end: clockOfUtc(leave.to) })
/**
 * The inverse of `spanOf`: writes the clocks back as the zoned texts in which leaves are stored.
 */
const periodOf = ({ start, end }: Span) => ({ from: zonedText(start), to: zonedText(end) })
const daysText = (leave: Leave) => {
  const { start, end } = spanOf(leave)
  // The Set merges equal dates, so a leave of one day reads "05/03" and not "05/03 - 05/03".
  return [...new Set([start, end].map(clock => clock.format('DD/MM')))].join(' - ')
}

/**
 * Waiting leaves block a period as well as approved ones; denied ones free it. `exceptId` keeps a
 * leave from colliding with itself when it is edited or approved. Periods that merely touch, one
 * ending at 12:00 and the next starting then, don't overlap.
 */
function refuseOverlap(employeeId: number, { start, end }: Span, exceptId?: number) {
  const other = leaves
    .all()
    .filter(one => one.employeeId === employeeId && one.id !== exceptId && one.status !== DENIED)
    .find(one => spanOf(one).start.isBefore(end) && spanOf(one).end.isAfter(start))
  if (other) throw new Refusal(`Thời gian này trùng với phiếu nghỉ phép ngày ${daysText(other)}`)
}

/** The service believes nothing that the form has computed. */
function checked(body: LeaveBody, me: Person, exceptId?: number) {
  // Searches the types of the person's own company, so an id of the other company is refused.
  const type = leaveTypesOf(me).find(({ id }) => id === body.leaveTypeId)
  if (!type) throw new Refusal('Vui lòng chọn loại phép')
  if (!body.reason.trim()) throw new Refusal('Vui lòng nhập lý do nghỉ phép')
  const asked = askedOf(body.from, body.to, body.shiftId, body.timeLeaveType, type.isHourly, type.unit)
  // Shifts with these approve types can't be halved; a shift without a type passes.
  if (asked.isHalf && [1, 2, 5].includes(asked.shift.approveType ?? 0))
    throw new Refusal('Ca này chỉ được nghỉ nguyên ngày')
  refuseLocked(me, dayOf(asked.span.start))
  refuseOverlap(me.id, asked.span, exceptId)
  // Zero means that the period touches no working shift, for instance when it lies within a
  // holiday.
  const amount = amountOf(asked)
  if (!amount) throw new Refusal('Thời gian đã chọn không có giờ làm việc nào')
  // The approver may be missing. One who is found must be somebody else and must approve this
  // department.
  const approver = employeeBy(body.approverId)
  if (approver && (approver.id === me.id || !approves(approver, departmentOf(me).id))) {
    throw new Refusal(`${approver.fullName} không duyệt phép của bạn`)
  }
  // Holds all that the form may set. Status, owner and id stay out, so an update can't change
  // them.
  const fields = {
    ...periodOf(asked.span),
    ...typeFields(type),
    ...approverFields(approver),
    reason: body.reason,
    departmentId: departmentOf(me).id,
    shiftId: asked.shift.id,
    shiftName: asked.shift.name,
    typeTimeLeave: type.isHourly ? 1 : body.timeLeaveType,
    actualLeavingTime: amount,
    sickType: body.sickType,
    sickName: sickTypes.find(({ id }) => id === body.sickType)?.name,
    follower: body.follower.flatMap(({ EmployeeId }) => employeeBy(EmployeeId) ?? []).map(asFollower),
  }
  // Infinity stands for a type without a limit, so callers can compare without a special case.
  return { asked, fields, balance: balanceOf(me.id, type) ?? Infinity }
}

const tooLittle = () => new Refusal('Số phép tồn không đủ để nghỉ phép')

/**
 * Without a named approver nobody is notified.
 */
function tellApprover(me: Person, leave: Leave, what: string) {
  const content = `${me.fullName} ${what} ngày ${daysText(leave)}`
  if (leave.approverZeniId) notify(me, [leave.approverZeniId], content, `hr/supervisor/approveleave/${leave.id}`, 3)
}

answer(operations.createLeave)((body, me) => {
  const { asked, fields, balance } = checked(body, me)
  // Spread order matters: `more` comes last, so that a split part replaces the period, amount and
  // type of the whole request. Each part gets an id and a comment thread of its own.
  const add = (more?: Partial<Leave>) => {
    const id = newId()
    const own = { id, status: PENDING, createdAt: now(), commentToken: `leave-${id}`, ...ownerFields(me) }
    tellApprover(me, leaves.add({ ...own, ...fields, ...more }), 'xin nghỉ phép')
  }
  if (fields.actualLeavingTime <= balance) add()
  else if (!body.isSplit) throw tooLittle()
  else {
    // Asking for 3 days with 1.5 left stores a leave of 1.5 days of the chosen type and an unpaid
    // one of 1.5. With nothing left, just the unpaid one is stored.
    const { paid, rest } = splitAt(asked, balance)
    const actualLeavingTime = rounded(fields.actualLeavingTime - (paid?.amount ?? 0))
    if (paid) add({ ...periodOf(paid), actualLeavingTime: paid.amount })
    // `leaveTypeUnit` must follow `typeFields`, which would otherwise leave the unit of the unpaid
    // type on an amount that may be in months.
    add({ ...periodOf(rest), ...typeFields(unpaidLeave), leaveTypeUnit: asked.unit, actualLeavingTime })
  }
  return { data: true }
})

answer(operations.updateLeave)((body, me) => {
  const leave = ownWaitingLeave(body.id, me)
  const { fields, balance } = checked(body, me, leave.id)
  // An edit is never split; it has to fit the balance. The leave itself is still waiting, so its
  // old amount isn't part of what was taken.
  if (fields.actualLeavingTime > balance) throw tooLittle()
  tellApprover(me, Object.assign(leave, fields), 'đã sửa phiếu nghỉ phép')
  return { data: true }
})

answer(operations.removeLeave)(({ id }, me) => {
  leaves.remove(ownWaitingLeave(id, me).id)
  return { data: true }
})

/**
 * The texts share one format and offset, so comparing them as text orders them by time.
 */
const latestFirst = (a: Leave, b: Leave) => b.from.localeCompare(a.from)

answer(operations.leaveHistory)((period, me) => ({
  data: { data: leavesOf(me.id, period).sort(latestFirst).map(shown) },
}))
answer(operations.meLeaveDetail)(({ id }, me) => ({ data: shown(ownLeave(id, me)) }))

/**
 * Reads the id from the end of a notification link; any other link yields no id.
 */
const leaveAt = (link = '') => leaves.find(link.match(/me\/leaves\/DetailOfMyLeave\/(\d+)$/)?.[1])
// Lets a link to a leave be traced to the `zeniId` of its owner.
ownersByLink.push(link => leaveAt(link)?.employee?.zeniId)

/**
 * Owner, deciders and followers take part. An unknown person doesn't.
 */
const takesPart = (who: Person | undefined, leave: Leave) =>
  !!who &&
  (leave.employeeId === who.id || decides(who, leave) || !!leave.follower?.some(one => one.employee!.id === who.id))
const wasMentioned = (who: Person, leave: Leave) =>
  notices
    .all()
    .some(
      one => one.taggedIds?.includes(who.zeniId) && leaveAt(one.link) === leave && takesPart(personBy(one.from), leave),
    )

answer(operations.getDetailOfMyLeave)(({ id }, me) => {
  // Somebody tagged in a notice about this leave may read it too, but only if the one who sent the
  // notice takes part. Otherwise a tag from an outsider would open the leave.
  const mayRead = (leave: Leave) => takesPart(me, leave) || wasMentioned(me, leave)
  const { id: _, ...data } = shown(leaveFor(id, mayRead))
  return { data }
})

answer(operations.getSupervisorLeaves)(({ status, leavetype, departmentId, positionId, from, to, page }, me) => {
  if (!approvedBy(me).length) throw new Refusal('Bạn không duyệt phiếu của nhân viên nào')
  // Stored days use hyphens, and the text comparison below needs the same form. A missing bound
  // leaves that side of the period open.
  const [first, last] = [from, to].map(day => day?.replaceAll('/', '-'))
  const found = leaves
    .all()
    .filter(one => isSameId(one.status, status) && decides(me, one))
    .filter(one => isAmong(leavetype, one.leaveTypeId) && isAmong(departmentId, one.departmentId))
    .filter(one => isAmong(positionId, employeeBy(one.employeeId)?.mainPosition?.jobtitleId))
    .filter(one => (!first || one.to.slice(0, 10) >= first) && (!last || one.from.slice(0, 10) <= last))
    .sort((a, b) => b.createdAt.localeCompare(a.createdAt))
  return pageOf(found.map(shown), { page })
})
answer(operations.getLeavesDeatail)(({ id }, me) => ({ data: shown(leaveToDecide(id, me)) }))
answer(operations.getDetailLeaveRequest)(({ id }, me) => ({ data: shown(leaveToDecide(id, me)) }))

/**
 * Approves or denies, and may also reverse an earlier decision: a denied leave can be approved and
 * an approved one denied. Deciding the same again is refused.
 */
function decide(id: unknown, me: Person, status: number, note: string) {
  const leave = leaveToDecide(id, me)
  if (leave.status === status) throw new Refusal(status === APPROVED ? 'Phiếu đã được duyệt' : 'Phiếu đã bị từ chối')
  const owner = employeeBy(leave.employeeId)!
  refuseLocked(owner, leave.from.slice(0, 10))
  if (status === APPROVED) {
    const type = leaveTypeBy(leave.leaveTypeId)!
    // Both checks are repeated because things may have changed since the request. While this leave
    // was denied, another could take its place, and other approvals may have used up the balance.
    refuseOverlap(owner.id, spanOf(leave), leave.id)
    if (leave.actualLeavingTime > (balanceOf(owner.id, type) ?? Infinity)) throw tooLittle()
  }
  // Must be worked out before the status is overwritten, because denying an approved leave is told
  // as a cancellation.
  const deed = status === APPROVED ? 'duyệt' : leave.status === APPROVED ? 'hủy' : 'từ chối'
  // Whoever decides becomes the approver on record, in place of the one the employee chose.
  Object.assign(leave, { status, approverNote: note, ...approverFields(me) })
  const link = `hr/me/leaves/DetailOfMyLeave/${leave.id}`
  const tell = (to: number[], whose: string) =>
    notify(me, to, `${me.fullName} đã ${deed} phiếu nghỉ phép ngày ${daysText(leave)} của ${whose}`, link, 3)
  tell([owner.zeniId], 'bạn')
  // Followers hear of it separately, without the decider and the owner, who would otherwise get a
  // second message.
  const followers = (leave.follower ?? [])
    .map(one => one.employee!.zeniId)
    .filter(one => ![me.zeniId, owner.zeniId].includes(one))
  if (followers.length) tell(followers, owner.fullName)
  return { data: true }
}
answer(operations.getLeavesApprove)(({ id, note }, me) => decide(id, me, APPROVED, note))
answer(operations.getLeavesReject)(({ id, note }, me) => decide(id, me, DENIED, note))
answer(operations.putLeavesApprove)(({ id, approverNote }, me) => decide(id, me, APPROVED, approverNote))
