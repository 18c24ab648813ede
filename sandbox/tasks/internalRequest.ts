/*
 * Keeps the feedback requests of employees and leads them from draft to an end. A submitted
 * request waits for the people in charge, who reject it, accept it and answer themselves, or
 * assign it to a department whose handler answers; its writer can cancel it while it waits and
 * rate it once complete. Steps first pass forStep, which tests visibility, status and right in
 * that order. They then change the stored request in place, record the step through addStep and
 * notify people through tell. Nothing here assigns the status directly: it is handed to addStep.
 */
import { removeAccents } from '../../src/core/text/foldText.ts'
import {
  internalRequestOperations as operations,
  type TFTicket,
  type TFTicketContent,
  type TFTicketInput,
} from '../../src/services/tasks/internalRequest.ts'
import {
  TFActionType as Action,
  inCharge,
  isOneOf,
  TFTicketStatus as Status,
  TFHiddenType,
  TFProcessType,
} from '../../src/services/tasks/internalRequestRules.ts'
import type { PersonRef } from '../../src/services/tasks/requestCategory.ts'
import { isAmong, newId, pageOf } from '../collection.ts'
import { aboveOf, departments, type Person, personBy } from '../company.ts'
import { answerGraphql } from '../graphql.ts'
import { managersIn } from '../hr/departmentStaff.ts'
import { notify } from '../ic/notification.ts'
import { Refusal } from '../service.ts'
import { minutesAgo, now } from '../time.ts'
import { addStep, departmentRef, internalRequests } from './internalRequestSeeds.ts'
import { categories, personRef, settingOf } from './requestCategory.ts'

const success = { success: true }
/**
 * Missing persons and persons without an id drop out, so optional fields can be passed in
 * directly.
 */
const ids = (persons: (PersonRef | null | undefined)[]) => persons.flatMap(person => person?.user_Id ?? [])

const isAdmin = (me: Person) => me.roles.includes('admin')
/**
 * Wider than inCharge: it also takes in whoever received the request, handles it or was named for
 * it, so these people keep access after their own step is over.
 */
const worksOn = (request: TFTicket, me: Person) =>
  inCharge(request, me) ||
  isOneOf(me, [request.receiver, request.handler, ...request.personInChargeIds!, ...request.handlerIds!])
const isRelated = (request: TFTicket, me: Person) =>
  isAdmin(me) || worksOn(request, me) || [request.createdBy, ...(request.followers ?? [])].includes(me.zeniId)

/**
 * Drafts are left out even for their writer, who gets the draft by its own operation. A request
 * hidden from outsiders stays listed for those related to it; with another kind of hiding it is
 * listed for nobody, administrators included, though existing still opens it for them.
 */
const isListed = (request: TFTicket, me: Person) =>
  request.status !== Status.draft &&
  (!request.hiddenBox || (request.hiddenBox.hiddenType === TFHiddenType.fromOutsiders && isRelated(request, me)))

/**
 * Code, category name and text become one string without tags and accents, so a single search
 * covers all three. Searching with or without the # finds a code.
 */
const wordsOf = ({ code, originalContent, ticketCategoryId }: TFTicket) =>
  removeAccents(
    `#${code} ${categories.find(ticketCategoryId)?.name} ${originalContent!.content.replace(/<[^>]*>/g, '')}`,
  )

// Conditions must hold together, dates are inclusive and compared as text, and an empty query
// matches everything because each string includes ''. The handler filter looks at the chosen
// handler and at the candidates alike. Sorting works on the filtered copy and does not disturb the
// stored order.
answerGraphql(operations.getTFTicketsPaging)(({ query = '', ...filter }, me) => {
  const found = internalRequests
    .all()
    .filter(
      request =>
        isListed(request, me) &&
        isAmong(filter.status, request.status) &&
        isAmong(filter.creatorIds, request.createdBy) &&
        isAmong(filter.personInChargeIds, ...ids(request.personInChargeIds!)) &&
        isAmong(filter.handlerIds, ...ids([request.handler, ...request.handlerIds!])) &&
        isAmong(filter.ticketCategoryIds, request.ticketCategoryId) &&
        isAmong(filter.departmentHandlingIds, request.departmentHandling?.department_Id) &&
        (!filter.followingId || !!request.followers?.includes(filter.followingId)) &&
        (!filter.startDate || request.createdAt >= filter.startDate) &&
        (!filter.endDate || request.createdAt <= filter.endDate) &&
        wordsOf(request).includes(removeAccents(query.trim())),
    )
    .sort((a, b) => b.createdAt.localeCompare(a.createdAt))
  return pageOf(found, filter).data
})

/** A hidden request still opens for those who have to do with it; a draft only for its writer. */
function existing(id: unknown, me: Person) {
  const request = internalRequests.find(id)
  // Somebody else's draft is refused in the same words as a request that does not exist.
  if (!request || (request.status === Status.draft && request.createdBy !== me.zeniId)) {
    throw new Refusal('Phiếu góp ý không tồn tại.')
  }
  if (request.hiddenBox && !isRelated(request, me)) throw new Refusal('Phiếu góp ý này đã bị ẩn.')
  return request
}
answerGraphql(operations.getTFTicket)(({ id }, me) => existing(id, me))

function allow(isAllowed: boolean) {
  if (!isAllowed) throw new Refusal('Bạn không có quyền thực hiện thao tác này.')
}

/** The request, if it stands at one of these statuses and the step is this person's. */
function forStep(id: unknown, me: Person, statuses: number[], may = inCharge as typeof worksOn) {
  const request = existing(id, me)
  // The status is tested before the right, so a person acting on an outdated screen learns that
  // the request has moved on instead of being told that they lack permission.
  if (!statuses.includes(request.status)) throw new Refusal('Phiếu đã được chuyển sang trạng thái khác.')
  allow(may(request, me))
  return request
}
const isCreator = (request: TFTicket, me: Person) => request.createdBy === me.zeniId

/**
 * Names are counted once and the person acting is left out, so nobody hears of their own step. The
 * code is part of the message and must be set before this is called.
 */
function tell(request: TFTicket, me: Person, to: number[], did: string) {
  const others = [...new Set(to)].filter(id => id !== me.zeniId)
  const content = `${did} phiếu góp ý #${request.code}`
  if (others.length) notify(me, others, content, `tasks/tfticket/tickets/${request.id}`, 9)
}
const watchers = (request: TFTicket) => [request.createdBy, ...(request.followers ?? [])]

/**
 * Records the step first and then informs the writer and the followers. The optional last argument
 * is passed to addStep, for example the department that a request is assigned to.
 */
function move(request: TFTicket, me: Person, status: number, did: string, to?: number) {
  addStep(request, me, now(), status, Action.move, to)
  tell(request, me, watchers(request), did)
  return success
}

/**
 * Times and author come after the spread, so values sent along with the block are overwritten.
 */
const written = <Block extends TFTicketContent>(block: Block, me: Person) => ({
  ...block,
  createdAt: now(),
  updatedAt: now(),
  createdBy: me.zeniId,
})

function checkReason(reason = '') {
  // Blank reasons fail, yet the length is measured with surrounding spaces: 100 characters pass
  // and 101 do not.
  if (!reason.trim() || reason.length > 100) throw new Refusal('Vui lòng nhập lý do, tối đa 100 ký tự.')
}

const draftOf = (me: Person) => internalRequests.all().find(row => row.status === Status.draft && isCreator(row, me))
answerGraphql(operations.getDraftTFTicket)((_, me) => draftOf(me) ?? null)

/** Everybody has one draft at most, so writing another one replaces it. */
function keepDraft(
  { ticketCategoryId = null, originalContent }: Pick<TFTicketInput, 'ticketCategoryId' | 'originalContent'>,
  me: Person,
) {
  // Defaults come first, then the given content, then the new time of change. The text replaces
  // the former one as a whole, so content left out becomes '' and is not carried over from the old
  // draft.
  const text = { content: '', attachments: [], createdAt: now(), ...originalContent, updatedAt: now() }
  const draft = draftOf(me)
  // An existing draft is changed in place and keeps its id and comment token. The category is
  // replaced too, and becomes null when none was given.
  if (draft) return Object.assign(draft, { ticketCategoryId, originalContent: text })
  const id = String(newId())
  return internalRequests.add({
    id,
    code: '',
    status: Status.draft,
    ticketCategoryId,
    createdBy: me.zeniId,
    createdAt: now(),
    commentToken: `request-${id}`,
    followers: [],
    handlerIds: [],
    personInChargeIds: [],
    originalContent: text,
    activities: [],
  })
}
answerGraphql(operations.addTFTicket)(({ tfTicket }, me) => keepDraft(tfTicket, me))
answerGraphql(operations.updateTicketFeedbackForm)(({ tfTicket }, me) => keepDraft(tfTicket, me))
answerGraphql(operations.deleteTFTicket)(({ id }, me) => {
  // A request that has been submitted can no longer be deleted this way, because the status must
  // still be draft.
  internalRequests.remove(forStep(id, me, [Status.draft], isCreator).id)
  return success
})

/** Files a request under a category: it gets the next code, and waits for these people. */
function file(request: TFTicket, me: Person, category: { id: string; code: string }, persons: PersonRef[]) {
  // Numbers run on across all categories, so GY0012 is followed by 0013 under whatever code comes
  // next. Every digit in a code is read, which requires category codes without digits. Drafts have
  // the code '' and count as 0; the request being filed is itself stored, so the list is not
  // empty.
  const highest = Math.max(...internalRequests.all().map(({ code }) => Number(code.replace(/\D/g, ''))))
  // Four digits are the least, not the limit: 10000 keeps all five.
  request.code = `${category.code}${String(highest + 1).padStart(4, '0')}`
  request.ticketCategoryId = category.id
  request.personInChargeIds = persons
  tell(request, me, ids(persons), 'đã gửi đến bạn')
}

answerGraphql(operations.submitTFTicket)(({ tfTicket, listManagers }, me) => {
  const category = categories.find(tfTicket.ticketCategoryId)
  // Managers chosen in the form take precedence over the people set for the category.
  const persons = listManagers?.length ? listManagers : category?.assignees
  // Tested before the draft is touched, so a refused submission leaves it as it was.
  if (!category?.isActive || !persons?.length) throw new Refusal('Không tìm thấy người phụ trách.')
  // Turns the stored draft itself into the request, with the time of submission in place of the
  // time the draft was begun. The step to waiting below ends its life as a draft, and the writer
  // can then start another.
  const request = Object.assign(keepDraft(tfTicket, me), { createdAt: now() })
  file(request, me, category, persons)
  addStep(request, me, now(), Status.waiting, Action.move)
  return success
})

answerGraphql(operations.putTFTicketCategory)(({ id, ticketCategoryId }, me) => {
  const request = forStep(id, me, [Status.waiting], one => isAdmin(me) || inCharge(one, me))
  const category = categories.find(ticketCategoryId)
  if (!category?.assignees?.length) throw new Refusal('Chủ đề này không có người phụ trách.')
  // Filing again gives a new code, even if the request already had the highest number, and
  // replaces the people in charge. It goes on waiting, so the step repeats the present status.
  file(request, me, category, category.assignees)
  addStep(request, me, now(), request.status, Action.changeCategory)
  return success
})

answerGraphql(operations.cancelTFTicket)(({ id }, me) =>
  move(forStep(id, me, [Status.waiting], isCreator), me, Status.cancelled, 'đã hủy'),
)

answerGraphql(operations.rejectTFTicket)(({ id, reason }, me) => {
  const request = forStep(id, me, [Status.waiting])
  checkReason(reason)
  // Whoever rejects the request is recorded as its receiver, which keeps them among the people
  // working on it.
  Object.assign(request, { reasonReject: reason, receiver: personRef(me) })
  return move(request, me, Status.rejected, 'đã từ chối')
})

/** Those set for a department, or else its managers, or else the nearest managers above it. */
function takersOf(departmentId: number) {
  // Candidates are tried from near to far, and empty lists are skipped. If a department has
  // neither people set nor managers of its own, the managers of the first unit in aboveOf that has
  // some are taken.
  const managers = [departmentId, ...aboveOf(departmentId).map(({ id }) => id)].map(id => managersIn(id).map(personRef))
  const takers = [settingOf(departmentId)?.assignees, ...managers].find(persons => persons?.length)
  if (takers) return takers
  throw new Refusal(`Không tìm thấy người phụ trách của đơn vị ${departments.find(departmentId)?.name ?? ''}.`)
}

answerGraphql(operations.enterTFTicket)(({ tfTicket }, me) => {
  // Gives a message of its own when the request no longer waits. The call below then has just the
  // right left to refuse.
  if (existing(tfTicket.id, me).status !== Status.waiting) throw new Refusal('Phiếu không còn chờ tiếp nhận.')
  const request = forStep(tfTicket.id, me, [Status.waiting])
  const { processType, feedbackContent, handler = null } = tfTicket
  const acceptance = { processType, receiver: personRef(me) }
  // Without a department the receiver answers personally: the request becomes accepted, and
  // feedback may be given at once or later. Handlers and department stay as they were.
  if (processType !== TFProcessType.byDepartment) {
    Object.assign(request, acceptance, { feedbackContent: feedbackContent && written(feedbackContent, me) })
    move(request, me, Status.accepted, 'đã tiếp nhận')
    return request
  }
  const department = tfTicket.departmentHandling?.department_Id
  if (!department) throw new Refusal('Vui lòng chọn bộ phận xử lý.')
  // Finding people can throw, so it happens before the request is changed. People named in the
  // form come before those found for the department.
  const handlerIds = tfTicket.handlerIds?.length ? tfTicket.handlerIds : takersOf(department)
  Object.assign(request, acceptance, { departmentHandling: departmentRef(department), handlerIds, handler })
  move(request, me, Status.assigned, 'đã tiếp nhận', department)
  // With a handler already chosen two steps are recorded, assigned and then handling, so nobody
  // has to take the request over separately.
  if (handler) addStep(request, me, now(), Status.handling, Action.changeHandler, handler.user_Id)
  // A chosen handler is told alone; otherwise all the candidates are.
  tell(request, me, ids(handler ? [handler] : handlerIds), 'đã giao cho bạn xử lý')
  return request
})

answerGraphql(operations.changePICS)(({ id, departmentId }, me) => {
  const request = forStep(id, me, [Status.waiting, Status.assigned])
  const takers = takersOf(departmentId)
  // While waiting, the people in charge change. Once assigned, the department and its candidates
  // change instead, and the handler is cleared because that choice belonged to the former
  // department. The status stays the same in both cases.
  if (request.status === Status.waiting) request.personInChargeIds = takers
  else Object.assign(request, { departmentHandling: departmentRef(departmentId), handlerIds: takers, handler: null })
  addStep(request, me, now(), request.status, Action.transfer, departmentId)
  tell(request, me, ids(takers), 'đã chuyển đến bạn')
  return request
})

answerGraphql(operations.handleTFTicket)(({ id }, me) => {
  const request = forStep(id, me, [Status.assigned])
  // The person taking the request becomes its handler before the step is recorded. It works from
  // assigned alone, so a second candidate is refused once it is being handled.
  request.handler = personRef(me)
  return move(request, me, Status.handling, 'đã nhận xử lý')
})

answerGraphql(operations.changeHandlerTFTicket)(({ idTicket, idUser }, me) => {
  // Anyone working on the request may pass it on, not just the person in charge at this status.
  // From assigned this also moves it to handling; from handling it merely changes the person.
  const request = forStep(idTicket, me, [Status.assigned, Status.handling], one => isAdmin(me) || worksOn(one, me))
  const person = personBy(idUser)
  if (!person) throw new Refusal('Không tìm thấy nhân viên.')
  request.handler = personRef(person)
  addStep(request, me, now(), Status.handling, Action.changeHandler, idUser)
  tell(request, me, [idUser], 'đã giao cho bạn xử lý')
  return success
})

answerGraphql(operations.updateTFResultContent)(({ id, resultContent }, me) => {
  const request = forStep(id, me, [Status.accepted, Status.handling])
  // A new answer overwrites the former one. The status does not change and no step is recorded, so
  // the answer can be rewritten until the request is completed.
  request.resultContent = written(resultContent, me)
  tell(request, me, watchers(request), 'đã trả lời')
  return success
})

answerGraphql(operations.completeTFTicket)(({ tfTicket }, me) => {
  const request = forStep(tfTicket.id, me, [Status.accepted, Status.handling])
  // One answer is enough: the feedback given on acceptance or the later result. A request without
  // either cannot be completed.
  if (!request.resultContent?.content && !request.feedbackContent?.content) throw new Refusal('Phiếu chưa có phản hồi.')
  request.assessContent = tfTicket.assessContent ?? null
  return move(request, me, Status.complete, 'đã hoàn tất')
})

answerGraphql(operations.hideTFTicket)(({ tfTicket: { id, hiddenBox } }, me) => {
  const request = existing(id, me)
  allow(isAdmin(me) || worksOn(request, me))
  // Hiding happens once, and a second attempt is refused rather than replacing the first reason.
  if (request.hiddenBox) throw new Refusal('Phiếu đã được ẩn trước đó.')
  // Also catches a missing hiddenBox, because an absent reason counts as blank; the spread below
  // relies on that. Hiding records no step and notifies nobody.
  checkReason(hiddenBox?.reason)
  request.hiddenBox = { ...hiddenBox!, createdAt: now(), createdBy: me.zeniId }
  return success
})

answerGraphql(operations.reviewContent)(({ id, reviewContent }, me) => {
  const request = forStep(id, me, [Status.complete], isCreator)
  if (request.reviewContent?.star) throw new Refusal('Phiếu đã được đánh giá.')
  // The 72 hours run from the last recorded step. That is the completion, since none of the
  // operations that record a step accept a complete request.
  if (request.activities!.at(-1)!.createdAt < minutesAgo(72 * 60)) throw new Refusal('Phiếu đã hết hạn đánh giá.')
  // Whole stars from 1 to 5 pass; 0, 4.5 or a number sent as text do not.
  if (![1, 2, 3, 4, 5].includes(reviewContent.star)) throw new Refusal('Vui lòng chọn số sao.')
  request.reviewContent = written(reviewContent, me)
  tell(request, me, ids([request.receiver, request.handler]), 'đã đánh giá')
  return success
})

/**
 * Following gives no right to change the list by itself, so a follower who neither wrote the
 * request nor works on it cannot leave it through this.
 */
function forFollowers(id: string, me: Person) {
  const request = existing(id, me)
  allow(isCreator(request, me) || worksOn(request, me))
  return request
}
answerGraphql(operations.addTFTicketFollowers)(({ id, followers }, me) => {
  const request = forFollowers(id, me)
  // New followers are put in front and duplicates vanish in the set. The message below goes to
  // everyone named in the call, including those who followed before.
  request.followers = [...new Set([...ids(followers), ...(request.followers ?? [])])]
  tell(request, me, ids(followers), 'đã thêm bạn theo dõi')
  return success
})
answerGraphql(operations.removeTFTicketFollowers)(({ id, followers }, me) => {
  const request = forFollowers(id, me)
  request.followers = request.followers?.filter(follower => !ids(followers).includes(follower))
  return success
})
