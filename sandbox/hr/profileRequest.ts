/*
 * Keeps the requests by which people ask to change their own profile, and answers the operations
 * that list, file and edit them. Filing and editing both go through decide, which refuses, leaves
 * the request waiting, or applies it at once when no approval is needed. Waiting requests that are
 * newly filed are announced to HR, with a link to the page where they are decided.
 */
import { isSameId } from '../../src/core/isSameId.ts'
import type { Id } from '../../src/services/hr/employee.ts'
import { enumViewSetting as keys, requestedItem, requestedName } from '../../src/services/hr/profileItems.ts'
import {
  type FiledChangeRequest,
  profileRequestOperations as operations,
  type ProfileChangeRequest,
} from '../../src/services/hr/profileRequest.ts'
import { checkStatusViewEmployee, checkViewEmployeeAuto } from '../../src/services/hr/profileRights.ts'
import { collection, newId } from '../collection.ts'
import { type Person, people } from '../company.ts'
import { notify } from '../ic/notification.ts'
import { answer, Refusal } from '../service.ts'
import { daysAgo } from '../time.ts'
import { profiles } from './profile.ts'
import { carryOut } from './profileChange.ts'
import { viewSettings } from './profileView.ts'

export const [waiting, approved, rejected] = [1, 2, 3]

/**
 * Starts with a waiting request from each of the first two people, with the ids 810 and 811, so
 * that there is something to decide.
 */
export const profileRequests = collection<FiledChangeRequest>(() =>
  people
    .all()
    .slice(0, 2)
    .map(({ id }, index) => ({
      id: 810 + index,
      ItemId: keys.PlaceOfBirth,
      childrenId: null,
      dataEntity: 'Employee',
      dataField: 'placeOfBirth',
      dataValue: index ? 'Tiền Giang' : 'Hậu Giang',
      fieldInformationOld: profiles.find(id)?.placeOfBirth ?? '',
      nameValue: '',
      note: 'Sửa theo giấy khai sinh',
      requestedDate: daysAgo(2 + index),
      requesterId: id,
      status: waiting,
    })),
)

const waitingOf = (me: Person) =>
  profileRequests.all().filter(({ requesterId, status }) => status === waiting && isSameId(requesterId, me.id))

/**
 * Item, field and child must all match. An omitted childrenId is compared as null, the value that
 * stands for a request without a child.
 */
export const waitingFor = (me: Person, itemId: Id, dataField?: string, childrenId?: string | null) =>
  waitingOf(me).find(
    one =>
      requestedItem(one) === requestedItem({ ItemId: itemId }) &&
      one.dataField === dataField &&
      one.childrenId === (childrenId ?? null),
  )

/**
 * A custom field is recognised by its dataField alone, such as "employeecustomfield_901", and only
 * if the requester's profile has a value with that id.
 */
const customFieldOf = ({ dataField, requesterId }: ProfileChangeRequest) =>
  profiles.find(requesterId)?.customValues.find(({ id }) => dataField === `employeecustomfield_${id}`)

export const nameOf = (request: ProfileChangeRequest) =>
  customFieldOf(request)?.customField?.fieldName ?? requestedName(request)

/** Refuses what the person may not ask for, and carries out what needs nobody's approval. Gives the request's status. */
function decide(request: ProfileChangeRequest, me: Person) {
  // Custom fields are looked up with itemIdType 1 and built-in items with 0, the same split that
  // the view settings use.
  const [key, itemIdType, settings] = [requestedItem(request), customFieldOf(request) ? 1 : 0, viewSettings.all()]
  const mayChange = checkStatusViewEmployee(key, settings, keys.Profile, [], [], 1, itemIdType)
  if (!mayChange || !isSameId(request.requesterId, me.id)) throw new Refusal('Bạn không được thay đổi thông tin này')
  if (!request.dataValue) throw new Refusal('Chưa có thông tin mới')
  // All refusals come before this point, so a refused request never reaches the profile.
  if (!checkViewEmployeeAuto(key, settings, keys.Profile, itemIdType)) return waiting
  carryOut(request)
  return approved
}

/** The fields of a request, without what the sandbox's transport adds. */
const sent = <Request extends object>(request: Request) => (request as { $body: Request }).$body

// Sorting in place is fine here because the filter in waitingOf has already made a new array.
answer(operations.getWaitingProfileRequests)((_, me) => ({
  data: waitingOf(me).sort((one, other) => other.requestedDate.localeCompare(one.requestedDate)),
}))

// Asking about another employee gives null, just like having no waiting request.
answer(operations.getRequestApprove)(({ EmployeeId, ItemId, DataField, ChildrenId }, me) => ({
  data: (isSameId(EmployeeId, me.id) && waitingFor(me, ItemId, DataField, ChildrenId)) || null,
}))

export const linkTo = ({ id }: FiledChangeRequest) => `hr/profilerequest/${id}`

/** Those who decide hear of the request. */
export function tellDeciders(request: FiledChangeRequest, me: Person) {
  // The sender is left out even when holding the HR role, as nobody decides on their own request.
  const to = people.all().filter(one => one.roles.includes('hr_api.admin') && one.zeniId !== me.zeniId)
  const ids = to.map(({ zeniId }) => zeniId)
  notify(me, ids, `xin thay đổi thông tin cá nhân: ${nameOf(request)}`, linkTo(request), 3)
}

answer(operations.postEditProfile)((request, me) => {
  // This has to come first: if it throws, the older waiting request is still there. The new one
  // replaces it even when approved at once.
  const status = decide(request, me)
  // HR decides on one request for each item: the newest.
  profileRequests.remove(waitingFor(me, request.ItemId, request.dataField, request.childrenId)?.id)
  // The id and status come after the spread so that they win over values sent by the client. The
  // notice needs this filed copy, since its link contains the new id.
  const filed = profileRequests.add({ ...sent(request), id: newId(), status })
  if (status === waiting) tellDeciders(filed, me)
  return { data: filed }
})

answer(operations.updateEditProfile)((request, me) => {
  // Only the person's own waiting requests can be edited; once decided, a request stays as it is.
  if (!waitingOf(me).some(({ id }) => id === request.id)) throw new Refusal('Phiếu yêu cầu đã được xử lý')
  // The changed content is judged afresh before anything is stored, so a refusal leaves the filed
  // request untouched.
  return { data: profileRequests.change(request.id, { ...sent(request), status: decide(request, me) })! }
})
