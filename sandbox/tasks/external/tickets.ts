/*
 * Answers the operations on customer tickets: lists, details, pins, permissions, results and
 * followers. Requests start from ticketsOf, which keeps to the caller's organisation, and then
 * narrow by department or by following. Changes go through ownHandling for one department's work
 * or visibleTicket for a whole ticket; both refuse by throwing, and what they return is changed in
 * place. Lists and details are built as new records by recordOf and shownOf, so the added ticket
 * fields do not end up in the stored handlings.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { externalOperations as operations } from '../../../src/services/tasks/external/operations.ts'
import {
  type DepartmentHandling,
  EHandlingStatus,
  type HandlingQuery,
} from '../../../src/services/tasks/external/records.ts'
import { externalTicketOperations } from '../../../src/services/tasks/externalTicket.ts'
import { collection, pageOf } from '../../collection.ts'
import { clientStaff, departments, type Person, personBy } from '../../company.ts'
import { notify } from '../../ic/notification.ts'
import { answer, Refusal, refuseAtFactory } from '../../service.ts'
import { daysAgo } from '../../time.ts'
import { handlingsMatch, ticketMatches } from './matching.ts'
import { externalTickets, type StoredTicket } from './seeds.ts'

const seesAll = (me: Person) => me.roles.includes('admin')

/**
 * Where somebody works. Who works for both companies also answers for quality in the second;
 * those of client firms look after three stores.
 */
const departmentsOf = (me: Person) => [
  ...[me.mainPosition, ...(me.actingPositions ?? [])].map(at => Number(at?.departmentId)),
  ...(me.companies.length > 1 ? [320] : []),
  ...(clientStaff.find(me.id) ? [213, 221] : []),
]

/**
 * An administrator passes for every department, but callers look at tickets of the person's own
 * organisation, so this right does not reach beyond it.
 */
const handles = (me: Person, { departmentId }: DepartmentHandling) =>
  seesAll(me) || departmentsOf(me).includes(departmentId)

const ticketsOf = (me: Person) => externalTickets.all().filter(({ orgId }) => isSameId(orgId, me.orgId))

/** A handling as the service gives it: with what the cards show of its ticket. */
const recordOf = (ticket: StoredTicket, handling: DepartmentHandling): DepartmentHandling => ({
  ...handling,
  ticketId: ticket.id,
  ticketCode: ticket.code,
  operator_String: ticket.title,
  reflectedAt: ticket.reflectorParcel?.reflectedAt,
  expects: ticket.expects,
  expectCode: ticket.expectCode,
  expectName: ticket.expectName,
  priority: ticket.note,
  source: ticket.source,
  star: ticket.reflectorParcel?.content?.star,
  storeName: ticket.reflectorParcel?.store?.department_Name,
  billCode: ticket.reflectorParcel?.bill?.code,
})

/**
 * Gives one row for each handling, not for each ticket: two matching departments make two rows.
 * Passing a single handling to the match means that department, status and responsible person must
 * fit that same row.
 */
const listOf = (me: Person, asked: HandlingQuery) =>
  ticketsOf(me).flatMap(ticket =>
    ticket.handleableDepartments
      .filter(handling => handles(me, handling) && ticketMatches(ticket, asked) && handlingsMatch([handling], asked))
      .map(handling => recordOf(ticket, handling)),
  )

/**
 * An unknown id and a handling of somebody else's department end in the same refusal. Callers
 * assign to the returned handling, so it has to be the stored object and not a record from
 * recordOf.
 */
function ownHandling(me: Person, id: unknown) {
  for (const ticket of ticketsOf(me)) {
    const handling = ticket.handleableDepartments.find(one => isSameId(one.id, id))
    if (handling && handles(me, handling)) return { ticket, handling }
  }
  throw new Refusal('Bạn không có quyền xử lý ticket này.')
}

const isHandler = (me: Person, ticket: StoredTicket) => ticket.handleableDepartments.some(one => handles(me, one))

const looksAfter = (me: Person, ticket: StoredTicket) => ticket.packageReceiving?.info_user?.zeniId === me.zeniId
/**
 * Looking after a ticket counts as following it, even when the person is absent from its list of
 * followers.
 */
const follows = (me: Person, ticket: StoredTicket) => looksAfter(me, ticket) || !!ticket.followers?.includes(me.zeniId)
const maySee = (me: Person, ticket: StoredTicket) => seesAll(me) || isHandler(me, ticket) || follows(me, ticket)

/** Managers and customer relations choose the followers of every ticket that they see. */
const managesFollowers = (me: Person) =>
  seesAll(me) || me.roles.includes('manager') || ticketsOf(me).some(ticket => looksAfter(me, ticket))

/**
 * The organisation id is taken out before a ticket is answered, and its handlings get the same
 * ticket fields as the rows of the department lists. No department is filtered out here, so
 * whoever may open the ticket sees them all.
 */
const shownOf = (ticket: StoredTicket) => {
  const { orgId, ...shown } = ticket
  return { ...shown, handleableDepartments: ticket.handleableDepartments.map(one => recordOf(ticket, one)) }
}

/** The newest first. */
const followedBy = (me: Person, asked: HandlingQuery) =>
  ticketsOf(me)
    .filter(one => follows(me, one) && ticketMatches(one, asked) && handlingsMatch(one.handleableDepartments, asked))
    .sort((a, b) => (b.createdAt ?? '').localeCompare(a.createdAt ?? ''))
    .map(shownOf)

/**
 * A ticket that does not exist and one that the person may not see give the same refusal.
 */
function visibleTicket(me: Person, id: unknown) {
  const ticket = ticketsOf(me).find(one => isSameId(one.id, id))
  if (ticket && maySee(me, ticket)) return ticket
  throw new Refusal('Không tìm thấy ticket.')
}

answer(operations.get_department_ticket)((_, me) => ({
  data: departments
    .all()
    .filter(({ id }) => departmentsOf(me).includes(id))
    .map(({ id, name, companyId }) => ({ departmentId: id, departmentName: name, subCompanyId: companyId })),
}))

answer(operations.getExternalPermissions)((_, me) => ({ data: seesAll(me) ? ['TFEX_HADE_VIEW_TICKET_ALL_DEPT'] : [] }))

// Both lists give the same rows. The page is split off first because the rest is used as the
// query.
for (const operation of [operations.getListTicketNew, operations.getList_ticket_external_depart_handling]) {
  answer(operation)(({ page, ...asked }, me) => pageOf(listOf(me, asked), { page }))
}

/** The newest first. */
const pins = collection<{ id: string }>(() => [])
/**
 * The person is part of the key, so pins of different people can share one collection. Handlings
 * and tickets share it too: ids such as 7001211 and 7001 keep them apart.
 */
const pinOf = (me: Person, id: unknown) => `${me.zeniId} ${id}`

/**
 * Walks the pins rather than the rows, so the answer has the order of the pins. A pin whose row is
 * no longer listed for this person, or is filtered out by the query, yields nothing.
 */
const pinnedOf = <Row extends { id: unknown }>(me: Person, listed: Row[]) => ({
  data: pins.all().flatMap(pin => listed.filter(({ id }) => pinOf(me, id) === pin.id)),
})

/**
 * The old pin is removed in both cases, so pinning twice leaves one entry and puts it in as new.
 */
function setPin(me: Person, { id }: { id: unknown }, isPin: boolean) {
  pins.remove(pinOf(me, id))
  if (isPin) pins.add({ id: pinOf(me, id) })
  return { data: true }
}

answer(operations.getList_ticket_external_pin)((asked, me) => pinnedOf(me, listOf(me, asked)))
// The handling is looked up before pinning, so an id outside the person's departments is refused.
// Its own id is pinned, not that of the ticket.
answer(operations.pin_ticket)(({ id, isPin }, me) => setPin(me, ownHandling(me, id).handling, isPin))
answer(operations.getList_ticket_external_pin_follow)((asked, me) => pinnedOf(me, followedBy(me, asked)))
answer(operations.pin_ticket_follow)(({ id, isPin }, me) => setPin(me, visibleTicket(me, id), isPin))

// The list can be asked for oneself alone; another person's id is refused even for an
// administrator.
answer(operations.getList_ticket_external_cr)(({ zeniId, page, ...asked }, me) => {
  if (!isSameId(zeniId, me.zeniId)) throw new Refusal('Bạn không có quyền xem danh sách này.')
  return pageOf(followedBy(me, asked), { page })
})

// Creators who cannot be found are dropped by the empty list. The set compares objects by
// identity, so a person appears once as long as personBy gives the same object for the same id.
answer(operations.get_all_cr)((_, me) => ({
  data: [...new Set(ticketsOf(me).flatMap(({ createdBy }) => personBy(createdBy) ?? []))].map(one => ({
    userId: one.zeniId,
    userName: one.fullName,
  })),
}))

answer(operations.get_detail_ticket_external_jobTitle)(({ ticketId }, me) => ({
  data: shownOf(visibleTicket(me, ticketId)),
}))

answer(operations.get_handles)(({ departmentId }, me) => ({
  data: { isValid: seesAll(me) || departmentsOf(me).includes(Number(departmentId)) },
}))
answer(operations.get_handles_follow)((_, me) => ({ data: { isValid: managesFollowers(me) } }))
// Answers false for an unknown or hidden ticket, where visibleTicket would throw.
answer(operations.checkHandleFollower)(({ id }, me) => ({
  data: { isValid: ticketsOf(me).some(ticket => isSameId(ticket.id, id) && maySee(me, ticket)) },
}))

answer(operations.checkHandleTicketNew)((asked, me) => {
  const { departmentId } = asked as { departmentId?: string }
  return { data: { isValid: seesAll(me) || departmentsOf(me).includes(Number(departmentId)) } }
})

// An empty query leaves just the tests of organisation and department, so this asks whether the
// handling is among those the person may work on.
answer(operations.get_handles_PXD)(({ id }, me) => ({
  data: { isValid: listOf(me, {}).some(handling => isSameId(handling.id, id)) },
}))

/** To the whole ticket, or to what one department does about it. */
const linkOf = (ticket: StoredTicket, handling?: DepartmentHandling) =>
  `tasks/tfexticket/ticket/${ticket.id}${handling ? `?handleableDepartments=${handling.departmentId}` : ''}`

answer(operations.update_list_persons)(({ id, responsiblePersons }, me) => {
  const { ticket, handling } = ownHandling(me, id)
  // One unknown person rejects the whole list before anything changes. An empty list passes and
  // clears the responsible persons.
  if (!responsiblePersons.every(({ user_Id }) => personBy(user_Id))) return { data: { isSuccess: false } }
  // Has to be read before the assignment below, or nobody would count as new. If A was responsible
  // and the new list is A and B, only B is notified; the person making the change is left out as
  // well.
  const known = [me.zeniId, ...(handling.responsiblePersons ?? []).map(({ user_Id }) => user_Id)]
  const named = responsiblePersons.map(({ user_Id }) => user_Id).filter(one => !known.includes(one))
  handling.responsiblePersons = responsiblePersons
  const what = `đã chọn bạn là người chịu trách nhiệm phiếu #${ticket.code}`
  if (named.length) notify(me, named, what, linkOf(ticket, handling), 10)
  return { data: { isSuccess: true } }
})

/**
 * The shared way to hand in a result. openAt names the statuses that still accept one; the status
 * is tested before the content, and nothing is stored until both have passed.
 */
function addResult(me: Person, { id, results = [] }: DepartmentHandling, openAt: number[]) {
  const { ticket, handling } = ownHandling(me, id)
  const [result] = results!
  if (!openAt.includes(handling.status)) throw new Refusal('Ticket này đã có kết quả xử lý.')
  // Exactly one result is taken at a time. Tags and non-breaking spaces are removed for the test,
  // so '<p>&nbsp;</p>' counts as empty.
  if (results!.length !== 1 || !result?.content.replace(/<[^>]*>|&nbsp;/g, '').trim()) {
    throw new Refusal('Vui lòng nhập nội dung xử lý.')
  }
  // The result is appended, which keeps earlier refused ones as history. The author is set after
  // the spread, so a createdBy in the request has no effect.
  handling.results = [...(handling.results ?? []), { ...result, createdBy: me.zeniId }]
  handling.status = EHandlingStatus.handled
  const followers = (ticket.followers ?? []).filter(id => id !== me.zeniId)
  const what = `đã cập nhật kết quả xử lý phiếu #${ticket.code}`
  if (followers.length) notify(me, followers, what, linkOf(ticket, handling), 10)
  return { data: recordOf(ticket, handling) }
}

const { notHandled, handled, askedAgain } = EHandlingStatus
answer(operations.updateResultNew)(({ $body }, me) => addResult(me, $body, [notHandled, askedAgain]))
// This firm's departments may add to a result that nobody has accepted yet.
answer(operations.update_result_pxd)(({ $body }, me) => ({
  data: !!addResult(me, $body, [notHandled, askedAgain, handled]),
}))

answer(operations.tfticket_add_followers)(({ id, userIds }, me) => {
  const ticket = visibleTicket(me, id)
  // Seeing a ticket is not enough to change its followers: a plain follower gets isSuccess false.
  // The same goes for a list with one unknown person, and nobody is added then.
  if (!(isHandler(me, ticket) || managesFollowers(me)) || !userIds.every(personBy))
    return { data: { isSuccess: false } }
  // Ids are made numbers before the comparison, since includes would not find '5' in a list
  // holding 5. Those who follow already are neither added nor notified again.
  const added = userIds.map(Number).filter(one => !ticket.followers?.includes(one))
  ticket.followers = [...(ticket.followers ?? []), ...added]
  const others = added.filter(one => one !== me.zeniId)
  if (others.length) notify(me, others, `đã thêm bạn vào người theo dõi phiếu #${ticket.code}`, linkOf(ticket), 10)
  return { data: { isSuccess: true } }
})

answer(operations.tfticket_remove_followers)(({ id, userId }, me) => {
  const ticket = visibleTicket(me, id)
  // Anybody who sees the ticket may take themselves off the list, even without the right to remove
  // others.
  const isSuccess = isHandler(me, ticket) || managesFollowers(me) || isSameId(userId, me.zeniId)
  if (isSuccess) ticket.followers = ticket.followers?.filter(one => !isSameId(one, userId))
  return { data: { isSuccess } }
})

answer(externalTicketOperations.get_tfexTicket_count)((_, me) => {
  refuseAtFactory(me)
  // Counts the organisation's reports of the last 31 days, whether or not the person could open
  // the tickets. A report without a time compares as '' and is left out.
  const reports = ticketsOf(me).flatMap(({ reflectorParcel: report }) =>
    (report?.reflectedAt ?? '') >= daysAgo(31) ? [report] : [],
  )
  const count = (stars: number) => reports.filter(report => report?.content?.star === stars).length
  return {
    data: {
      totalCount1Star: count(1),
      totalCount2Star: count(2),
      totalCount3Star: count(3),
      totalCount4Star: count(4),
      totalCount5Star: count(5),
    },
  }
})
