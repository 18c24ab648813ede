/*
 * Holds the status and type codes of internal requests and two rules on them: whose turn it is,
 * and how a record is cut down before it is written back. `inCharge` picks by status which persons
 * count and compares ids through `isOneOf`. `toTFTicketInput` lays the changes over the record,
 * strips each nested value with the `bare` helpers and then keeps just the keys it was given.
 * Nothing here changes its arguments or calls the service.
 */
import { isSameId } from '../../core/isSameId.ts'
import type { AttachmentItem } from '../files/attachment.ts'
import type { Colleague } from '../hr/employee.ts'
import type { TFTicket, TFTicketContent, TFTicketInput } from './internalRequest.ts'
import type { PersonRef } from './requestCategory.ts'

export const TFTicketStatus = {
  draft: 1,
  waiting: 2,
  accepted: 3,
  assigned: 4,
  handling: 5,
  complete: 6,
  cancelled: 20,
  rejected: 21,
} as const

export const TFProcessType = { answered: 1, byDepartment: 2 } as const
export const TFHiddenType = { fromEverybody: 1, fromOutsiders: 2 } as const
export const TFAssessType = { EXCELLENT: 11, POSSIBLE: 12, POSITIVE: 13, OTHER: 30 } as const
export const TFPicType = { settingThenManagers: 1, managers: 2 } as const

/** What a step of the history did. After `move`, `to.status` says where to. */
export const TFActionType = { move: 1, transfer: 9, changeCategory: 10, changeHandler: 11 } as const

type Reader = Pick<Colleague, 'zeniId' | 'mainPosition'> | null | undefined

/**
 * False without a reader or a list; empty entries in the list are tolerated, so callers may wrap
 * an optional person as `[request.receiver]`.
 */
export const isOneOf = (me: Reader, persons: (PersonRef | null | undefined)[] | null | undefined) =>
  !!me && !!persons?.some(person => isSameId(person?.user_Id, me.zeniId))

/** Whether the request's next step is this person's. A request that has ended is nobody's. */
export function inCharge(request: Partial<TFTicket>, me: Reader) {
  switch (request.status) {
    case TFTicketStatus.waiting:
      return isOneOf(me, request.personInChargeIds)
    case TFTicketStatus.accepted:
      return isOneOf(me, [request.receiver]) || isOneOf(me, request.personInChargeIds)
    case TFTicketStatus.assigned:
    case TFTicketStatus.handling: {
      const department = request.departmentHandling?.department_Id
      // The check on `department` comes first so that a request without a department never reaches
      // the comparison, where a reader without a position has no id either.
      const isMember = !!department && isSameId(department, me?.mainPosition?.departmentId)
      return isMember || isOneOf(me, [request.handler]) || isOneOf(me, request.handlerIds)
    }
    // Draft, completed, cancelled, rejected and a missing status all end here.
    default:
      return false
  }
}

/** The named fields that a record has. */
const only = <Given extends object, Name extends keyof Given>(given: Given, ...names: Name[]) =>
  Object.fromEntries(names.filter(name => given[name] !== undefined).map(name => [name, given[name]])) as Pick<
    Given,
    Name
  >

const barePerson = (person: PersonRef) => only(person, 'user_Id', 'user_Name')
/**
 * A person without an id, or with id 0, becomes null rather than an empty object.
 */
const bareOrNobody = (person?: PersonRef | null) => (person?.user_Id ? barePerson(person) : null)
const bareFile = (file: AttachmentItem) => only(file, 'ext', 'name', 'size', 'url')
const bareContent = (block: TFTicketContent) => ({
  ...only(block, 'content', 'createdAt', 'updatedAt', 'createdBy'),
  attachments: (block.attachments ?? []).map(bareFile),
})
const bareDepartment = (department: TFTicketInput['departmentHandling']) =>
  department ? only(department, 'department_Id', 'department_Name') : null

/**
 * A request as the service takes it back, with `changes` on top: without its history and without what a screen has
 * attached. What the read didn't return stays out, or the service would erase it.
 */
export function toTFTicketInput(record: TFTicketInput, changes: TFTicketInput = {}): TFTicketInput {
  // The merge is shallow: a changed `resultContent` replaces the whole block, its attachments
  // included.
  const all = { ...record, ...changes }
  const { hiddenBox, assessContent, originalContent, feedbackContent, resultContent, reviewContent } = all
  // Builds every field, with null or an empty list where `all` has none; these fillers are
  // harmless only because the last step drops them.
  const plain: TFTicketInput = {
    ...only(all, 'id', 'code', 'status', 'processType', 'ticketCategoryId', 'createdAt', 'createdBy'),
    ...only(all, 'commentToken', 'reasonReject'),
    followers: all.followers ?? [],
    personInChargeIds: (all.personInChargeIds ?? []).map(barePerson),
    handlerIds: (all.handlerIds ?? []).map(barePerson),
    receiver: bareOrNobody(all.receiver),
    handler: bareOrNobody(all.handler),
    departmentHandling: bareDepartment(all.departmentHandling),
    departmentReceiving: bareDepartment(all.departmentReceiving),
    departmentCreating: bareDepartment(all.departmentCreating),
    hiddenBox: hiddenBox && only(hiddenBox, 'hiddenType', 'reason', 'createdAt', 'createdBy', 'updatedAt', 'updatedBy'),
    assessContent: assessContent && only(assessContent, 'content', 'type'),
    originalContent: originalContent && bareContent(originalContent),
    feedbackContent: feedbackContent && bareContent(feedbackContent),
    resultContent: resultContent && bareContent(resultContent),
    reviewContent: reviewContent && { ...bareContent(reviewContent), star: reviewContent.star },
  }
  // The keys of `all` decide what is sent. A record `{ id: '1' }` with the change `{ handler: null
  // }` gives exactly those two fields, though `plain` also holds `followers: []` and `receiver:
  // null`. Keys that `plain` lacks, such as `activities`, fall out as undefined.
  return only(plain, ...(Object.keys(all) as (keyof TFTicketInput)[]))
}
