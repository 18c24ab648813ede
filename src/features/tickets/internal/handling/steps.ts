import { isSameId } from '@/core/isSameId'
import { dataOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { TFTicket, TFTicketContent, TFTicketInput } from '@/services/tasks/internalRequest'
import { isOneOf, TFProcessType, TFTicketStatus, toTFTicketInput } from '@/services/tasks/internalRequestRules'
import type { GraphqlResult } from '@/services/transport/graphql'
import { rootOf } from '@/services/transport/graphqlResult'
import { holderOf, stateOf } from '../shared/requestRow'
import type { NamedDepartment } from './checkDepartMng'

export type Assessment = NonNullable<TFTicket['assessContent']>
export type Member = { id: number; name: string; description?: string }

/** What the handling form tells the detail, which then updates its list. */
export const Outcome = { accepted: 1, completed: 2, answered: 3, assigned: 9 } as const

export const systemFailure = 'Lỗi hệ thống, vui lòng thử lại!'

/** The answer. A failure is thrown, in the service's words where it has any. */
async function asked<Answer>(call: Promise<GraphqlResult<string, Answer>>) {
  if ((await call) === false) throw new ServiceFailure(systemFailure)
  const result = await rootOf(call)
  if (result && 'error' in result && result.error) throw new ServiceFailure(result.message || systemFailure)
  return dataOf(result) as NonNullable<Answer>
}

/** Everybody whose main position is in the department, each once. `id` is the user's. */
export async function membersOf(departmentId: number): Promise<Member[]> {
  const members = new Map<number, Member>()
  for (let page = 1, pages = 1; page <= pages; page++) {
    const { data, totalCount = 0 } = dataOf(await VelmoraHr.getListCompanystructure(page, [{ departmentId }]))
    pages = Math.ceil(totalCount / 20)
    for (const { zeniId, fullName, mainPosition } of data) {
      // Staff without an account can't be given anything.
      if (zeniId) members.set(zeniId, { id: zeniId, name: fullName, description: mainPosition?.jobtitleName })
    }
  }
  return [...members.values()]
}

// These operations take the whole request, so it is read just before: an older copy would undo a colleague's change.

const movedOn = 'Phiếu đã được chuyển sang trạng thái khác.'
const takesAnswer = ({ status }: TFTicket) => status === TFTicketStatus.accepted || status === TFTicketStatus.handling

/** Files are stored anew with each try, under another address. */
const partsOf = ({ content, attachments }: TFTicketContent) =>
  JSON.stringify([content, (attachments ?? []).map(({ name }) => name).sort()])

/** The answer to an earlier try got lost: the service has done all of it. */
const isAcceptedAs = (request: TFTicket, { feedbackContent, departmentHandling }: TFTicketInput) =>
  feedbackContent
    ? !!request.feedbackContent && partsOf(request.feedbackContent) === partsOf(feedbackContent)
    : request.departmentHandling?.department_Id === departmentHandling?.department_Id

async function accept(shown: TFTicket, me: Colleague | null, changes: TFTicketInput) {
  const { id } = shown
  const request = await asked(VelmoraTask.getTFTicket(id))
  if (request.status !== TFTicketStatus.waiting) {
    const { feedbackContent } = changes
    const isMine = isOneOf(me, [request.receiver])
    if (isMine && isAcceptedAs(request, changes)) return request
    // What was written or attached since that try is still to be sent.
    const result = request.resultContent?.content
    const isFree = !result || result === feedbackContent?.content
    if (isMine && feedbackContent && request.feedbackContent?.content && takesAnswer(request) && isFree) {
      return sendResult(id, feedbackContent)
    }
    throw new ServiceFailure('Phiếu không còn chờ tiếp nhận.')
  }
  if (JSON.stringify(stateOf(request)) !== JSON.stringify(stateOf(shown))) {
    throw new ServiceFailure(failureTexts.quicker, 409)
  }
  const { departmentId = null, departmentName = null } = me?.mainPosition ?? {}
  const departmentReceiving = { department_Id: departmentId, department_Name: departmentName }
  return asked(VelmoraTask.enterTFTicket(toTFTicketInput(request, { departmentReceiving, ...changes })))
}

export async function completeRequest(id: string, assessContent?: Assessment) {
  const request = await asked(VelmoraTask.getTFTicket(id))
  // So it is when an earlier answer got lost.
  const isComplete = request.status === TFTicketStatus.complete
  if (isComplete && request.assessContent?.content === assessContent?.content) return request
  if (!takesAnswer(request)) throw new ServiceFailure(movedOn)
  const [feedbackContent, resultContent] = [request.feedbackContent, request.resultContent].map(block =>
    block?.content ? block : null,
  )
  const changes = { feedbackContent, resultContent, ...(assessContent && { assessContent }) }
  return asked(VelmoraTask.completeTFTicket(toTFTicketInput(request, changes)))
}

export const acceptWithAnswer = (shown: TFTicket, me: Colleague | null, feedbackContent: TFTicketContent) =>
  accept(shown, me, { processType: TFProcessType.answered, departmentHandling: null, handler: null, feedbackContent })

/** A handler is named only within one's own department. For any other the service finds who may take the request. */
export async function acceptFor(shown: TFTicket, me: Colleague | null, department: NamedDepartment, handler?: Member) {
  const asPerson = (member: Member) => ({ user_Id: member.id, user_Name: member.name })
  const members = handler ? await membersOf(department.id).catch(() => []) : []
  return accept(shown, me, {
    processType: TFProcessType.byDepartment,
    departmentHandling: { department_Id: department.id, department_Name: department.name },
    handlerIds: members.map(asPerson),
    handler: handler ? asPerson(handler) : null,
  })
}

/**
 * The result that somebody else has given meanwhile, if any: a request has only one. Throws when it takes none, or has
 * gone to others.
 */
export async function resultOfColleague(shown: TFTicket, me: Colleague | null) {
  const request = await asked(VelmoraTask.getTFTicket(shown.id))
  if (!takesAnswer(request)) throw new ServiceFailure(movedOn)
  if (JSON.stringify(holderOf(request)) !== JSON.stringify(holderOf(shown))) {
    throw new ServiceFailure(failureTexts.quicker, 409)
  }
  const { resultContent } = request
  return isSameId(resultContent?.createdBy, me?.zeniId) ? undefined : resultContent?.content
}

export const sendResult = (id: string, result: TFTicketContent) => asked(VelmoraTask.updateTFResultContent(id, result))
