/*
 * Answers the requests by which an employee hands a shift to a colleague or swaps it for one of
 * theirs. A ticket is asked by the requester, accepted by the colleague and then decided by an
 * approver; refusing, cancelling or expiry ends it early. Lookups go through `currentTickets`,
 * which first expires stale tickets, so rights are judged on an up-to-date status. The roster rows
 * in `distributions` change at the approver's decision and not before.
 */
import {
  noTargetShift,
  shiftTicketOperations as operations,
  rightsOn,
  type ShiftChangeTicket,
  EShiftTicketStatus as Status,
} from '../../../src/services/hr/shifts/shiftTicket.ts'
import { pageOf } from '../../collection.ts'
import { departments, type Person, people } from '../../company.ts'
import { notify } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import { minutesAgo, now } from '../../time.ts'
import { clockOfLocal, clockOfUtc, departmentOf } from '../attendance/shifts.ts'
import { approves, employeeBy } from '../attendance/work.ts'
import { distributions } from './rota.ts'
import {
  answerMinutes,
  colleaguesFor,
  comingShifts,
  obstacleTo,
  type Ticket,
  ticketShift,
  tickets,
} from './shiftChanges.ts'

/**
 * Open tickets are the ones that can still expire, and the ones that hold their shifts back from
 * another ticket.
 */
const isOpen = ({ status }: Ticket) => status === Status.ASKED || status === Status.ACCEPTED

/** All tickets, after those have expired that nobody answered in time or whose shift has begun. */
function currentTickets() {
  // No timer runs: expiry is worked out on each read and written into the ticket objects, which
  // the return below hands out again.
  for (const ticket of tickets.all().filter(isOpen)) {
    // Lack of an answer ends a ticket only while it is still asked. Once the colleague has
    // accepted, it can wait for the approver until the shift begins.
    const isUnanswered = ticket.status === Status.ASKED && ticket.createdAt < minutesAgo(answerMinutes)
    // With `<=`, a shift that begins at this very moment already counts as begun.
    if (isUnanswered || clockOfLocal(ticket.source.startDate) <= clockOfUtc())
      Object.assign(ticket, { status: Status.EXPIRED, updatedAt: now() })
  }
  return tickets.all()
}

/** The store's own managers, or else those above it; nobody approves what they asked for. */
function approversOf({ departmentId, requesterId }: Ticket) {
  // The requester is taken out before the store's own managers are looked for. If the requester is
  // the store's sole manager, `own` is therefore empty and the wider list is used instead of
  // leaving the ticket with no approver.
  const able = people.all().filter(who => who.id !== requesterId && approves(who, departmentId))
  const own = able.filter(who => departmentOf(who).id === departmentId)
  return own.length ? own : able
}

const personOf = ({ zeniId, fullName, mainPosition }: Person) => ({
  zeniId,
  fullName,
  jobtitleName: mainPosition?.jobtitleName,
})

function shown(ticket: Ticket): ShiftChangeTicket {
  const { id, status, note, rejectReason, createdAt, updatedAt, source, target, deciderId } = ticket
  // The number shown is padded to five digits: id 7 becomes DC00007, and a longer id is kept
  // whole. `rightsOn` reads this same form, so a field dropped here can change who may act.
  return {
    ...{ id, status, note, rejectReason, createdAt, updatedAt },
    ticketId: `DC${String(id).padStart(5, '0')}`,
    departmentName: departments.find(ticket.departmentId)?.name,
    user: personOf(employeeBy(ticket.requesterId)!),
    userIsChanged: personOf(employeeBy(ticket.colleagueId)!),
    shift: source,
    shiftIsChanged: target,
    empUpdatedBy: deciderId ? personOf(employeeBy(deciderId)!) : null,
    approvers: approversOf(ticket).map(personOf),
  }
}

/**
 * The place in this array is the tab number the client sends. The third tab shows a ticket from
 * its acceptance on and keeps it after a decision, since `deciderId` stays set. `includes(me)`
 * compares objects, so `me` has to be the very object that `people` holds.
 */
const tabs: ((ticket: Ticket, me: Person) => boolean)[] = [
  (ticket, me) => ticket.requesterId === me.id,
  (ticket, me) => ticket.colleagueId === me.id,
  (ticket, me) => (ticket.status === Status.ACCEPTED || !!ticket.deciderId) && approversOf(ticket).includes(me),
]

function ticketFor(id: unknown, me: Person) {
  const ticket = currentTickets().find(one => one.id === Number(id))
  // A ticket that doesn't exist and one that isn't the reader's business get the same refusal, so
  // the answer doesn't tell them apart.
  if (!ticket || ![ticket.requesterId, ticket.colleagueId, ...approversOf(ticket).map(who => who.id)].includes(me.id))
    throw new Refusal('Không tìm thấy phiếu đổi ca')
  return ticket
}

function tell(me: Person, ticket: Ticket, to: Person[], deed: string) {
  // Whoever acts is dropped from the list, so callers can pass both parties without working out
  // which one is acting.
  const others = to.filter(who => who !== me).map(({ zeniId }) => zeniId)
  notify(me, others, `${me.fullName} ${deed}`, `hr/rpzk/shiftTicket/${ticket.id}`, 26)
}

// A tab number with no entry in `tabs` gives an empty page: the optional call yields undefined and
// the filter drops the ticket.
answer(operations.getShiftTickets)(({ tab, ...page }, me) =>
  pageOf(
    currentTickets()
      .filter(ticket => tabs[Number(tab)]?.(ticket, me))
      .map(shown),
    page,
  ),
)
answer(operations.getShiftTicket)(({ id }, me) => ({ data: shown(ticketFor(id, me)) }))

/**
 * Own department and the departments of coming shifts are joined without duplicates, then cut down
 * to stores. Somebody from an office can thus still choose a store where they have a shift.
 */
const storesOf = (me: Person) =>
  [...new Set([departmentOf(me).id, ...comingShifts(me).map(row => row.departmentId)])]
    .map(id => departments.find(id)!)
    .filter(({ isStore }) => isStore)

function colleaguesIn(departmentId: number, me: Person) {
  if (!storesOf(me).some(({ id }) => id === departmentId)) throw new Refusal('Bạn không làm việc tại cửa hàng này')
  return colleaguesFor(me, departmentId)
}
/**
 * Searches the list that `colleaguesIn` allows, so the store is checked first and an id from
 * outside that list is refused.
 */
function colleagueBy(id: number, departmentId: number, me: Person) {
  const colleague = colleaguesIn(departmentId, me).find(who => who.id === id)
  if (!colleague) throw new Refusal('Chỉ được đổi ca cho nhân viên cùng vị trí công việc')
  return colleague
}

answer(operations.getShiftChangeStores)((_, me) => ({ data: storesOf(me).map(({ id, name }) => ({ id, name })) }))
answer(operations.getShiftChangeColleagues)(({ departmentId }, me) => ({
  data: colleaguesIn(Number(departmentId), me).map(({ id, fullName, mainPosition }) => ({
    id,
    name: fullName,
    jobtitleName: mainPosition?.jobtitleName,
  })),
}))

/**
 * A shift counts as promised on either side of an open ticket. It becomes free again as soon as
 * the ticket is refused, cancelled, expired or carried out.
 */
const isPromised = (rowId: number) =>
  currentTickets().some(ticket => isOpen(ticket) && [ticket.source.id, ticket.target?.id].includes(rowId))
const offeredShifts = (who: Person, departmentId: number) =>
  comingShifts(who, departmentId).filter(row => !isPromised(row.id))

answer(operations.shift_arrange_timeworking)(({ departmentId, employeeId }, me) => {
  // Without an `employeeId` the caller's own shifts are listed; another person's are listed after
  // `colleagueBy` has let them through.
  const who = employeeId ? colleagueBy(Number(employeeId), Number(departmentId), me) : me
  return {
    data: offeredShifts(who, Number(departmentId))
      .map(ticketShift)
      .map(({ id, startDate, endDate }) => ({ id, start: startDate, end: endDate })),
  }
})

answer(operations.shift_arrange_tiket)(({ departmentId, note, shiftId, shiftIdChanged, userIdChanged }, me) => {
  const colleague = colleagueBy(userIdChanged, departmentId, me)
  const source = offeredShifts(me, departmentId).find(({ id }) => id === shiftId)
  const target = offeredShifts(colleague, departmentId).find(({ id }) => id === shiftIdChanged)
  // A missing target is accepted only when the client sent `noTargetShift`, which means nothing is
  // given in return. Any other id that isn't found is refused, or a swap whose target has just
  // been taken would turn into a one-way handover.
  if (!source || (!target && shiftIdChanged !== noTargetShift))
    throw new Refusal('Ca đã bắt đầu hoặc đang nằm trong một phiếu đổi ca khác')
  const obstacle = obstacleTo(me, colleague, source, target)
  if (obstacle) throw new Refusal(obstacle)
  // The new id is the highest so far plus one: 3 and 8 give 9. The 0 makes an empty list start at
  // 1, as `Math.max` of nothing is minus infinity.
  const ticket = tickets.add({
    id: Math.max(0, ...tickets.all().map(({ id }) => id)) + 1,
    status: Status.ASKED,
    departmentId,
    requesterId: me.id,
    colleagueId: colleague.id,
    source: ticketShift(source),
    target: target && ticketShift(target),
    note,
    createdAt: now(),
    updatedAt: now(),
  })
  tell(me, ticket, [colleague], 'muốn đổi ca với bạn')
  return { data: true }
})

answer(operations.U_shift_arrange_tiket_status)(({ id, status, rejectReason }, me) => {
  const ticket = ticketFor(id, me)
  const { canCancel, canAnswer, canDecide } = rightsOn(shown(ticket), me.zeniId)
  // Looks up the right needed for the wanted status. A status without an entry gives undefined and
  // is refused like a missing right. Refusing is open to both the colleague and the approver, each
  // at their own stage.
  const isAllowed = {
    [Status.ACCEPTED]: canAnswer,
    [Status.REFUSED]: canAnswer || canDecide,
    [Status.CANCELLED]: canCancel,
    [Status.CHANGED]: canDecide,
  }[status]
  if (!isAllowed) throw new Refusal('Phiếu đã được xử lý hoặc bạn không có quyền thực hiện')
  const [requester, colleague] = [employeeBy(ticket.requesterId)!, employeeBy(ticket.colleagueId)!]
  // The roster may have changed since the ticket was made, so obstacles are checked again on
  // acceptance and on approval, with rows fetched anew by id and not with the shifts kept in the
  // ticket.
  if (status === Status.ACCEPTED || status === Status.CHANGED) {
    const [source, target] = [distributions.find(ticket.source.id)!, distributions.find(ticket.target?.id)]
    const obstacle = obstacleTo(requester, colleague, source, target)
    if (obstacle) throw new Refusal(obstacle)
    if (status === Status.CHANGED) {
      // The two rows trade owners: the requester's shift goes to the colleague, and the
      // colleague's to the requester. Without a target only the first row moves.
      source.employeeId = colleague.id
      if (target) target.employeeId = requester.id
    }
  }
  // When the person can't decide, `canDecide` is false and `Object.assign` ignores it, so no
  // decider or reason is stored. `canDecide` was worked out before the status changes here.
  Object.assign(ticket, { status, updatedAt: now() }, canDecide && { deciderId: me.id, rejectReason })
  // These keys have to match the numbers of `Status`.
  const deed = { 1: 'chấp nhận', 2: 'từ chối', 4: 'hủy', 5: 'duyệt' }[status]
  tell(me, ticket, [requester, colleague], `đã ${deed} phiếu đổi ca ${shown(ticket).ticketId}`)
  if (status === Status.ACCEPTED)
    tell(me, ticket, approversOf(ticket), `đã nhận đổi ca với ${requester.fullName}, phiếu đang chờ bạn duyệt`)
  return { data: true }
})
