/*
 * Answers the risk ticket operations out of riskTickets: the lists, single tickets, the question
 * of who may handle them, and the changes to them. A list puts each ticket through isWanted and
 * trims it with rowOf, while an operation on one ticket reaches it through ticketFor, which
 * refuses whoever may not see it. Rights rest on pairsOf, which ties a person to departments and
 * risk types; handles compares those pairs with a ticket. The changes do all their checks first
 * and then write straight into the ticket they found, so a refusal leaves it as it was.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import {
  ERMConclusionInternalType,
  ERMRiskType,
  enumStatusRMTicket,
  listTypeIndex,
  riskTypes,
  statusHandlingTicket,
} from '../../../src/services/tasks/risk/codes.ts'
import { riskOperations as operations } from '../../../src/services/tasks/risk/operations.ts'
import type {
  RMCondition,
  RMFollowingCondition,
  RMHandleableDepartment,
  RMTicket,
} from '../../../src/services/tasks/risk/records.ts'
import { checkDeadlineDepartment, checkMisAppropriate, isRiskAdmin } from '../../../src/services/tasks/risk/rules.ts'
import { isAmong, pageOf } from '../../collection.ts'
import { type Person, personBy, samplePeople } from '../../company.ts'
import { notify } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { riskTeams, riskTickets } from './seeds.ts'

const { unexplained, explained, askForExplanation } = statusHandlingTicket

/** Everybody answers for the departments they work in; Bình also for his neighbour's damaged and lost goods. */
const pairsOf = (me: Person) => [
  ...[me.mainPosition, ...(me.actingPositions ?? [])].flatMap(at =>
    at ? [{ departmentId: at.departmentId, riskTypes: riskTypes.map(({ key }) => key) }] : [],
  ),
  ...(isSameId(me.id, samplePeople()[1]?.id)
    ? [{ departmentId: 212, riskTypes: [ERMRiskType.CRACKY, ERMRiskType.LOSING_PARCEL] }]
    : []),
]

/**
 * Department and risk type must match within the same pair. The extra pair for department 212, for
 * example, covers CRACKY and LOSING_PARCEL, so by itself it gives no right to a ticket of another
 * type there.
 */
const handles = (me: Person, { formData }: RMTicket, departmentId: unknown) =>
  pairsOf(me).some(
    pair => isSameId(pair.departmentId, departmentId) && pair.riskTypes.some(type => type === formData?.riskType),
  )
const ownParts = (me: Person, ticket: RMTicket) =>
  (ticket.handleableDepartments ?? []).filter(({ departmentId }) => handles(me, ticket, departmentId))

const follows = (me: Person, { followers = [] }: RMTicket) => followers!.some(one => isSameId(one.zeniId, me.zeniId))
const isInCharge = (me: Person, ticket: RMTicket) => isSameId(ticket.packageReceiving?.user_Id, me.zeniId)
const hasCreated = (me: Person, ticket: RMTicket) => isSameId(ticket.packageCreating?.user_Id, me.zeniId)

/**
 * One tie to the ticket is enough to see it, and a follower or creator has no right to handle it
 * by that alone. An unknown id is refused without a status, a ticket out of reach with 403.
 */
function ticketFor(me: Person, id: unknown) {
  const ticket = riskTickets.find(id)
  if (!ticket) throw new Refusal('Không tìm thấy phiếu báo rủi ro.')
  const maySee =
    isRiskAdmin(me.roles) ||
    isInCharge(me, ticket) ||
    hasCreated(me, ticket) ||
    follows(me, ticket) ||
    ownParts(me, ticket).length > 0
  if (!maySee) throw new Refusal('Bạn không có quyền xem phiếu này.', { cause: { status: 403 } })
  return ticket
}

/** Those of the user's that are still open though their time is over are the backlog. */
const isBacklog = (ticket: RMTicket, parts: RMHandleableDepartment[]) =>
  ticket.status !== enumStatusRMTicket.complete && parts.some(({ deadline }) => checkDeadlineDepartment(deadline))

/**
 * Compares times as text, both ends included, so all three must be written in the same format. A
 * missing time sorts before everything: it fails any lower end by itself, but would slip under an
 * upper end without the extra check on time.
 */
const isBetween = (time = '', from?: string, to?: string) => (!from || time >= from) && (!to || (!!time && time <= to))

type Asked = { [Name in keyof (RMCondition & RMFollowingCondition)]?: string }

function isWanted(me: Person, ticket: RMTicket, asked: Asked) {
  const isFollowed = !!asked.followingIds
  // The list of followed tickets looks at all departments of a ticket, the user's own list just at
  // those they handle. The status and deadline filters below use the same parts, so on the own
  // list another department's deadline doesn't bring a ticket up.
  const parts = isFollowed ? (ticket.handleableDepartments ?? []) : ownParts(me, ticket)
  const rows = ticket.conclusion ?? []
  // On the own list, a backlog ticket shows if listType asks for the backlog, and any other ticket
  // if it doesn't, so no ticket stands on both. The list of followed tickets pays no heed to
  // listType.
  const isOnList = isFollowed
    ? follows(me, ticket) && isAmong(asked.followingIds, me.zeniId)
    : parts.length > 0 && isBacklog(ticket, parts) === isSameId(asked.listType, listTypeIndex.backLog)
  // All filters must agree. The conclusion filter knows 2 for a ticket that has conclusion rows
  // and 1 for one that has none. For the deadline, one and the same department must lie between
  // both ends.
  return (
    isOnList &&
    isAmong(asked.status_Handling_Department, ...parts.map(({ status }) => status)) &&
    isAmong(asked.riskType, ticket.formData?.riskType) &&
    isAmong(asked.status, ticket.status) &&
    isAmong(asked.handleableDepartments, ...(ticket.handleableDepartments ?? []).map(one => one.departmentId)) &&
    isAmong(asked.conclusion, rows.length ? 2 : 1) &&
    isAmong(asked.responsibility, ...rows.map(row => row.conclusionInternalType)) &&
    isAmong(asked.priorities, ticket.priority) &&
    isAmong(asked.responsibleDepartmentIds, ...rows.map(row => row.departmentId)) &&
    isAmong(asked.receiveBy, ticket.packageReceiving?.user_Id) &&
    isAmong(asked.riskTeam, riskTeams.find(({ name }) => name === ticket.packageReceiving?.teamName)?.id) &&
    isBetween(ticket.packageCreating?.startedAt, asked.startCreatedAt, asked.endCreatedAt) &&
    ((!asked.startDeadline && !asked.endDeadline) ||
      parts.some(({ deadline }) => isBetween(deadline, asked.startDeadline, asked.endDeadline)))
  )
}

/** A ticket as the lists show it. */
const rowOf = ({ conclusion, conclusionContent, noteContent, formData, ...ticket }: RMTicket): RMTicket => ({
  ...ticket,
  formData: { ...formData, dataTable: formData?.dataTable?.map(({ orderCode }) => ({ orderCode })) },
  handleableDepartments: ticket.handleableDepartments?.map(({ explanations, description, ...part }) => part),
})

const createdAt = ({ packageCreating }: RMTicket) => packageCreating?.startedAt ?? ''

answer(operations.get_rm_tickets)((asked, me) => {
  const found = riskTickets
    .all()
    .filter(ticket => isWanted(me, ticket, asked))
    .sort((a, b) => createdAt(b).localeCompare(createdAt(a)))
  // The page size may come under either spelling; page_size wins if both are sent.
  return pageOf(found.map(rowOf), { ...asked, page_size: asked.page_size ?? asked.page_Size })
})

answer(operations.get_rm_dept_risk_pair)((_, me) => ({ data: pairsOf(me) }))
answer(operations.get_rm_risk_teams)(() => ({ data: riskTeams }))
answer(operations.get_rm_ticket_detail)(({ ticketId }, me) => ({ data: ticketFor(me, ticketId) }))
answer(operations.get_rm_allowHandleDept)(({ ticketId }, me) => ({
  data: ownParts(me, ticketFor(me, ticketId)).map(({ departmentId }) => departmentId),
}))

/** The managers of the departments concerned, and the person in charge. */
const canHandle = (me: Person, ticket: RMTicket) =>
  isInCharge(me, ticket) || (me.roles.includes('manager') && ownParts(me, ticket).length > 0)
answer(operations.get_rm_can_handle_ticket)(({ ticketId }, me) => ({
  data: { isAllow: canHandle(me, ticketFor(me, ticketId)) },
}))

answer(operations.rm_get_user_handle_depart_list)(({ ticketId, departmentId }, me) => {
  const ticket = ticketFor(me, ticketId)
  return {
    data: samplePeople()
      .filter(one => handles(one, ticket, departmentId))
      .map(({ zeniId }) => zeniId),
  }
})

const linkOf = ({ id }: RMTicket) => `tasks/rmticket/detail/${id}`

/**
 * Tells the person in charge, unless that is the user or nobody has taken the ticket yet, in which
 * case the receiver is 0. The time of the change is set either way, so a change has to pass here
 * even when there is nobody to tell.
 */
function tell(me: Person, ticket: RMTicket, what: string, query = '') {
  const receiver = Number(ticket.packageReceiving?.user_Id ?? 0)
  if (receiver && receiver !== me.zeniId) notify(me, [receiver], `${what} #${ticket.code}`, linkOf(ticket) + query, 22)
  ticket.updatedAt = now()
}

/** A ticket that the user may change for that department. Finishing it cuts no deadline short. */
function changeable(me: Person, ticketId: unknown, departmentId: unknown) {
  const ticket = ticketFor(me, ticketId)
  if (!handles(me, ticket, departmentId)) throw new Refusal('Bạn không có quyền xử lý cho bộ phận này.')
  return ticket
}

/**
 * Tags and non-breaking spaces don't count as text: '<p>&nbsp;</p>' shrinks to nothing and is
 * blank, and so is content that consists of a picture tag alone.
 */
const isBlank = (html = '') => !html.replace(/<[^>]*>|&nbsp;/g, '').trim()

answer(operations.post_rm_department_result)(({ ticketId, $body: sent }, me) => {
  const ticket = changeable(me, ticketId, sent.departmentId)
  const part = ticket.handleableDepartments?.find(({ id }) => isSameId(id, sent.id))
  // Explanations without results are left aside, so a department can answer for some orders now
  // and for the others later.
  const answered = (sent.explanations ?? []).filter(({ results }) => results?.length)
  if (!part || !answered.length) throw new Refusal('Chưa có nội dung giải trình.')
  // Checks each order before the first one is written. If the second of two is past its deadline,
  // the first must not be marked as explained already.
  const changes = answered.map(({ id, results = [] }) => {
    const stored = part.explanations?.find(one => isSameId(one.id, id))
    if (!stored || stored.status === explained) throw new Refusal('Đơn hàng này đã được giải trình.')
    if (checkDeadlineDepartment(stored.deadline)) throw new Refusal('Đã quá thời hạn giải trình.')
    if (results!.some(one => isBlank(one.content) && !one.isConfirmResponsibility && !one.attachments?.length)) {
      throw new Refusal('Chưa có nội dung giải trình.')
    }
    return { stored, results }
  })
  // Whatever is sent is added: earlier results that come along would stand there twice.
  for (const { stored, results } of changes) {
    stored.results = [
      ...(stored.results ?? []),
      ...results!.map(one => ({ ...one, createdBy: me.zeniId, createdAt: now() })),
    ]
    stored.status = explained
  }
  // Read after the loop, since the new statuses decide. The department takes the most pressing
  // status left among its orders: explained and unexplained together give unexplained, one
  // askForExplanation outweighs both, and explained remains when neither of the others is left.
  const left = (part.explanations ?? []).map(({ status }) => status)
  part.status = [askForExplanation, unexplained].find(status => left.includes(status)) ?? explained
  tell(me, ticket, 'đã giải trình phiếu báo rủi ro', '?tab=1')
  return { data: true }
})

answer(operations.rm_responsibility_information)(({ ticketId, $body: rows }, me) => {
  const changes = rows.map(row => {
    // The department that counts is the one in the stored row, not one that was sent along. The
    // row must also carry a request, and can be filled in once.
    const stored = ticketFor(me, ticketId).conclusion?.find(one => isSameId(one.conclusionId, row.conclusionId))
    if (!stored?.request || !handles(me, ticketFor(me, ticketId), stored.departmentId)) {
      throw new Refusal('Bộ phận của bạn không được yêu cầu bổ sung.')
    }
    if (stored.responsibilityInformation) throw new Refusal('Thông tin đã được bổ sung trước đó.')
    if (checkDeadlineDepartment(stored.request.deadline)) throw new Refusal('Đã quá thời hạn bổ sung.')
    if (row.conclusionInternalType === ERMConclusionInternalType.PERSONAL && !row.responsibilityPersons?.length) {
      throw new Refusal('Chưa chọn nhân viên chịu trách nhiệm.')
    }
    return { stored, row }
  })
  for (const { stored, row } of changes) {
    const { responsibilityInformation, conclusionInternalType, responsibilityPersons } = row
    Object.assign(stored, { responsibilityInformation, conclusionInternalType, responsibilityPersons })
  }
  tell(me, ticketFor(me, ticketId), 'đã bổ sung trách nhiệm cho phiếu báo rủi ro')
  return { data: true }
})

answer(operations.post_rm_follower)(({ $body: sent }, me) => {
  const ticket = ticketFor(me, sent.id)
  // For tickets of the type APPROPRIATE, checkMisAppropriate alone decides; having created or
  // being able to handle the ticket doesn't help there.
  const isRestricted = ticket.formData?.riskType === ERMRiskType.APPROPRIATE
  const mayChange = isRestricted
    ? checkMisAppropriate(ticket, me, me.roles)
    : canHandle(me, ticket) || hasCreated(me, ticket) || isRiskAdmin(me.roles)
  if (!mayChange) throw new Refusal('Bạn không có quyền thay đổi người theo dõi.')
  const followers = (sent.followers ?? []).filter(({ zeniId }) => personBy(zeniId))
  // Has to be worked out before the list is replaced below, or nobody would count as new. With 5
  // and 6 stored and 6 and 7 sent, 7 is notified and 5 drops out without a message.
  const added = followers
    .map(({ zeniId }) => Number(zeniId))
    .filter(id => id !== me.zeniId && !ticket.followers?.some(one => isSameId(one.zeniId, id)))
  ticket.followers = followers
  if (added.length) {
    notify(me, added, `đã thêm bạn vào người theo dõi phiếu báo rủi ro #${ticket.code}`, linkOf(ticket), 22)
  }
  return { data: true }
})
