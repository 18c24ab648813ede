/*
 * Keeps the collection of campaign tickets and answers the operations that list, count, create and
 * change them. Lists and counts start from visibleTo, which narrows the tickets by type, company
 * and the caller's part in them. Operations on a stored ticket fetch it with existing, check
 * rights and state with refuseUnless, and then pass through change. That function writes the new
 * values, extends the log and sends notifications through tell, so its comparison of old and new
 * values decides who hears of what.
 */
import {
  type CampaignTicket,
  type ConditionCampaignInput,
  campaignTicketOperations,
  type TaskInput,
} from '../../src/services/tasks/campaignTicket.ts'
import type { TicketEntity } from '../../src/services/tasks/ticketDepartment.ts'
import { collection, isAmong, newId, pageOf } from '../collection.ts'
import { seedThreads } from '../comment.ts'
import { departments, type Person } from '../company.ts'
import { answerGraphql } from '../graphql.ts'
import { managedBy } from '../hr/departmentStaff.ts'
import { notify } from '../ic/notification.ts'
import { answer, Refusal, refuseAtFactory } from '../service.ts'
import { now } from '../time.ts'
import { codeOf, log, sampleTickets, sampleTicketTalks, type Ticket, userBy, userOf } from './campaign/seeds.ts'
import './campaign/units.ts'
import { assignersOf, entityOf, factoryUnits, isInChargeOf, settingOf, stores, unitOf } from './ticketSetting.ts'

export const campaignTickets = collection<Ticket>(sampleTickets)
seedThreads(sampleTicketTalks)

/**
 * Each ticket type has its admin role, its part of the link and its module number for
 * notifications. A new type needs an entry: isAdmin copes without one, but tell takes it for
 * granted and would throw.
 */
const kinds: Record<number, { role: string; path: string; module: number }> = {
  6: { role: 'ta_ticket_admin', path: 'maintenance', module: 15 },
  7: { role: 'ta_scm_admin', path: 'scm', module: 16 },
  8: { role: 'ta_iot_admin', path: 'iot', module: 17 },
}

/**
 * Roles held in the selected company count beside the person's own; roles in other companies do
 * not.
 */
const isAdmin = (me: Person, type: number) =>
  [...me.roles, ...(me.companies.find(({ id }) => id === me.selectedCompany)?.roles ?? [])].some(
    role => role === 'admin' || role === kinds[type]?.role,
  )
const looksAfter = (me: Person, type: number) =>
  isAdmin(me, type) || assignersOf(type).some(({ zeniId }) => zeniId === me.zeniId)
/**
 * The assigned handler may work on a ticket without looking after its whole type.
 */
const handles = (me: Person, ticket: Ticket) => looksAfter(me, ticket.type) || ticket.assignTo?.id === me.zeniId
/**
 * Either being listed in the unit or managing its department is enough. Without a unit neither
 * test finds a match.
 */
const speaksFor = (me: Person, unit?: TicketEntity) =>
  !!unit?.user_Ids?.includes(me.zeniId) || managedBy(me).some(({ id }) => id === unit?.department_Id)
const requests = (me: Person, ticket: Ticket) => ticket.owner?.id === me.zeniId || speaksFor(me, ticket.ref_To_Entity!)

/** Handlers see all of their type, others what concerns them, their unit or the zone in their charge. */
function visibleTo(me: Person, type: number) {
  // A ticket belongs to the company of its unit's department. This test comes before the one for
  // handlers, so even an admin sees only tickets of the company now selected.
  const isHere = ({ ref_To_Entity: unit }: Ticket) =>
    departments.find(unit?.department_Id)?.companyId === me.selectedCompany
  const all = campaignTickets.all().filter(ticket => ticket.type === type && isHere(ticket))
  if (looksAfter(me, type)) return all
  return all.filter(
    ticket =>
      requests(me, ticket) ||
      (type === 8 && isInChargeOf(me, ticket.ref_To_Entity?.department_Id)) ||
      ticket.ref_To_Entity?.department_Id === me.mainPosition?.departmentId ||
      [ticket.assignTo, ...(ticket.followers ?? [])].some(one => one?.id === me.zeniId),
  )
}

/**
 * A filter left empty lets tickets pass. Dates are compared as text, which needs the same ISO form
 * on both sides, and both bounds are inclusive. The text search borrows pageOf: name and code are
 * its two rows, and the ticket stays if at least one of them matches.
 */
const matching = ({ name, ...wanted }: ConditionCampaignInput, me: Person) =>
  visibleTo(me, wanted.task_Type).filter(
    ticket =>
      isAmong(wanted.campaign_Filter_Status, ticket.ticket_Status) &&
      isAmong(wanted.ref_Entity_Id ?? undefined, ticket.ref_To_Entity?.id) &&
      (!wanted.assignTo_Id || ticket.assignTo?.id === wanted.assignTo_Id) &&
      (!wanted.owner_Id || ticket.owner?.id === wanted.owner_Id) &&
      (!wanted.from_Date_From || ticket.created_At >= wanted.from_Date_From) &&
      (!wanted.to_Date_To || ticket.created_At <= wanted.to_Date_To) &&
      pageOf([ticket.name, ticket.code], { query: name }).data.totalCount > 0,
  )

/**
 * Takes off the type, which the stored ticket has beside the fields of CampaignTicket, before a
 * ticket is sent out.
 */
const shown = ({ type: _, ...ticket }: Ticket): CampaignTicket => ticket

for (const operation of [campaignTicketOperations.campaignTasks, campaignTicketOperations.campaignTasksList]) {
  answerGraphql(operation)(({ conditions, paging }, me) => {
    // The totalCount covers all matches, not just the page that is returned.
    const { data, totalCount } = pageOf(matching(conditions, me), { page: paging.index, page_size: paging.size }).data
    return { data: data.map(shown), totalCount }
  })
}
answerGraphql(campaignTicketOperations.campaignTasksCount)(({ conditions }, me) => matching(conditions, me).length)

answer(campaignTicketOperations.getCountReport_Dashboard)(({ type }, me) => {
  // Type 6 is exempt from refuseAtFactory; reports on other types pass through it.
  if (Number(type) !== 6) refuseAtFactory(me)
  const own = visibleTo(me, Number(type))
  // Each call counts the tickets in one group of statuses. Refused (-1) and cancelled (-2) tickets
  // share rejectCount, and 5 counts as work still going on.
  const count = (...statuses: number[]) => own.filter(ticket => statuses.includes(ticket.ticket_Status)).length
  return {
    data: { newCount: count(0), doneCount: count(4), rejectCount: count(-1, -2), doingCount: count(1, 2, 3, 5) },
  }
})

answerGraphql(campaignTicketOperations.getTaskById)(({ id }) => {
  const ticket = campaignTickets.find(id)
  return ticket ? shown(ticket) : null
})

const existing = (id: string) => {
  const ticket = campaignTickets.find(id)
  if (!ticket) throw new Refusal('Phiếu không tồn tại.')
  return ticket
}

/**
 * With this test -2, -1 and 4 are final, while 5 is still open although it is the higher number.
 */
const isClosed = ({ ticket_Status }: Ticket) => ticket_Status < 0 || ticket_Status === 4
function refuseUnless(isAllowed: unknown, message = 'Bạn không có quyền xử lý phiếu!') {
  if (!isAllowed) throw new Refusal(message)
}

/**
 * The side picks the screen that the link opens: 'doing' for those who handle tickets, 'create'
 * for those who asked for them.
 */
function tell(me: Person, ticket: Ticket, side: 'doing' | 'create', to: (number | undefined)[], what: string) {
  const { path, module } = kinds[ticket.type]!
  // Callers may pass missing ids and duplicates. From [12, undefined, 12, own id] only 12 is left,
  // and nobody is notified of their own deed.
  const others = [...new Set(to)].filter((id): id is number => !!id && id !== me.zeniId)
  if (others.length)
    notify(me, others, `${what} ${ticket.code} - ${ticket.name}`, `tasks/${path}/${side}/detail/${ticket.id}`, module)
}
const requestersOf = ({ owner, followers = [] }: Ticket) => [owner?.id, ...followers!.map(({ id }) => id)]

/**
 * These words complete the notification about a new status. A status without an entry, such as 5,
 * falls back to 'cập nhật' in change.
 */
const deeds: Record<number, string> = {
  [-2]: 'hủy',
  [-1]: 'từ chối',
  1: 'tiếp nhận',
  2: 'gán người xử lý',
  3: 'bắt đầu xử lý',
  4: 'hoàn tất',
}

function change(ticket: Ticket, me: Person, changes: Partial<Ticket>, deed?: string) {
  // The old status and handler must be read first, because Object.assign writes into the same
  // ticket.
  const { ticket_Status: before, assignTo: handler } = ticket
  Object.assign(ticket, changes, { updated_At: now(), updated_By: { id: me.zeniId, name: me.fullName } })
  const status = ticket.ticket_Status
  // Ids are compared, so saving a form with the same handler stays silent. Taking the handler away
  // passes undefined, which tell drops.
  if (ticket.assignTo?.id !== handler?.id) tell(me, ticket, 'doing', [ticket.assignTo?.id], 'đã giao cho bạn phiếu')
  if (status !== before) {
    // New entries go to the end, so this log runs from oldest to newest.
    ticket.logs = [...ticket.logs!, log(status, me, now())]
    // This runs after the changes are written and so wins over a time given in them, but only when
    // the status moves. Reaching 4 sets the time, and reopening clears it.
    ticket.result_Completed_At = status === 4 ? now() : null
    const what = `đã ${deed ?? deeds[status] ?? 'cập nhật'} phiếu`
    tell(me, ticket, 'create', requestersOf(ticket), what)
    // The handler is told as well when a ticket is refused or cancelled, since there is nothing
    // left to work on.
    if (status < 0) tell(me, ticket, 'doing', [ticket.assignTo?.id], what)
  }
  return shown(ticket)
}

/** What a ticket takes from the form in which it is written. A null deadline leaves the old one. */
const written = ({
  assignTo_Id,
  owner_Id,
  ref_To_Entity_Id,
  follower_Ids,
  plan_End_At,
  type,
  ...given
}: TaskInput) => ({
  ...given,
  ...(plan_End_At && { plan_End_At }),
  ...(assignTo_Id !== undefined && { assignTo: userBy(assignTo_Id) ?? null }),
  ...(follower_Ids && { followers: follower_Ids.flatMap(id => userBy(id) ?? []) }),
})

answerGraphql(campaignTicketOperations.createTast)(({ task }, me) => {
  const { type = 6, name = '' } = task
  refuseUnless(name.trim(), 'Vui lòng nhập nội dung yêu cầu.')
  // The unit may be a store, a factory unit or the unit that belongs to the ticket type itself.
  // What is found is stored whole in the ticket, not just its id.
  const unit = [...[...stores(), ...factoryUnits()].map(entityOf), unitOf(type)].find(
    ({ id }) => id === task.ref_To_Entity_Id,
  )
  refuseUnless(unit, 'Không tìm thấy đơn vị phát sinh.')
  refuseUnless(looksAfter(me, type) || speaksFor(me, unit), 'Bạn không có quyền tạo phiếu cho đơn vị này.')
  const id = String(newId())
  const owner = userBy(task.owner_Id) ?? userOf(me)
  // The two-character prefix of the code is cut off to get its number. Tickets of other types
  // count as 0, so [0, 12, 0, 9] makes the next number 13, and a type with no tickets yet starts
  // at 1 beside those of others.
  const numbers = campaignTickets.all().map(one => (one.type === type ? Number(one.code.slice(2)) : 0))
  // The order of the fields matters. What stands before written(task) is a default that the form
  // may replace; what stands after it is fixed, so a new ticket starts at status 0 whatever the
  // form says.
  const ticket = campaignTickets.add({
    id,
    code: codeOf(type, Math.max(...numbers) + 1),
    comment_Token: `ticket-${id}`,
    additionalInfo: [],
    attachments: [],
    created_At: now(),
    created_By: userOf(me),
    logs: [log(0, me, now())],
    ...written(task),
    owner: { id: owner.id, name: owner.name },
    ref_To_Entity: unit,
    type,
    name,
    ticket_Status: 0,
  })
  // A ticket that already has a handler concerns just that person. Otherwise the assigners of its
  // type are told, so that one of them can give it to somebody.
  tell(me, ticket, 'doing', ticket.assignTo ? [ticket.assignTo.id] : settingOf(type).assigner_Ids, 'đã tạo phiếu')
  tell(me, ticket, 'create', requestersOf(ticket), 'đã thêm bạn vào theo dõi phiếu')
  return { id, name }
})

answerGraphql(campaignTicketOperations.updateTask)(({ id, task }, me) => {
  const ticket = existing(id)
  refuseUnless(handles(me, ticket))
  refuseUnless(!isClosed(ticket), 'Phiếu đã kết thúc.')
  // Whoever gives a waiting ticket to a handler moves it on.
  const isAssigned =
    !!task.assignTo_Id &&
    ticket.ticket_Status < 2 &&
    (task.ticket_Status ?? ticket.ticket_Status) === ticket.ticket_Status
  // The status 2 comes last to win over the form's own. It applies only to a ticket at 0 or 1,
  // closed ones being refused above, and only if the form does not ask for a different status
  // itself. A form without assignTo_Id leaves the handler alone, while an id that userBy does not
  // find clears it.
  return change(ticket, me, { ...written(task), ...(isAssigned && { ticket_Status: 2 }) })
})

answerGraphql(campaignTicketOperations.changeTicketStatus)(({ id, status }, me) => {
  const ticket = existing(id)
  // Those who asked for a ticket may do one thing here without being handlers: cancel it with -2.
  refuseUnless(handles(me, ticket) || (status === -2 && requests(me, ticket)))
  // 99 asks for a ticket to be opened again: its note and rating go, its pictures stay.
  if (status === 99) {
    // This branch must come before the check for closed tickets, because a ticket to be reopened
    // is at 4 and would be refused there.
    refuseUnless(ticket.type === 8 && ticket.ticket_Status === 4, 'Không thể mở lại phiếu này.')
    // The value 99 is not stored: the ticket goes back to 3, and 'mở lại' replaces the usual word
    // for that status in the notification.
    return !!change(ticket, me, { ticket_Status: 3, content: '', result: null }, 'mở lại')
  }
  refuseUnless(!isClosed(ticket), 'Phiếu đã kết thúc.')
  return !!change(ticket, me, { ticket_Status: status })
})

answerGraphql(campaignTicketOperations.updateActiveStatusOfTask)(({ taskId, reason }, me) => {
  const ticket = existing(taskId)
  refuseUnless(handles(me, ticket) || requests(me, ticket))
  // Status and handler stay the same, so change adds no log entry and notifies nobody.
  return !!change(ticket, me, { reason })
})

answerGraphql(campaignTicketOperations.updateResultOfTask)(({ taskId, result }, me) => {
  const ticket = existing(taskId)
  refuseUnless(requests(me, ticket), 'Bạn không có quyền đánh giá phiếu này.')
  refuseUnless(ticket.ticket_Status === 4, 'Phiếu chưa hoàn tất.')
  const completed = ticket.logs!.find(({ value }) => value === '4')!
  // The time to rate is 72 hours from the completion found in the log, the last moment included. A
  // ticket at 4 is expected to have such an entry.
  refuseUnless(Date.now() - Date.parse(completed.created_At) <= 72 * 3_600_000, 'Phiếu đã hết hạn đánh giá')
  const resultMark = { ...result.resultMark, createdDate: now() }
  // The status stays at 4, so change keeps the result_Completed_At given here. It sends nothing
  // either, hence the separate tell to the handler below.
  change(ticket, me, { result: { ...result, resultMark }, result_Completed_At: now() })
  tell(me, ticket, 'doing', [ticket.assignTo?.id], `đã đánh giá ${result.resultMark.mark} sao cho phiếu`)
  return result
})
