import { getPrivate, gives, post } from '../transport/operation.ts'
import type { Id } from './employee.ts'

/** Nobody edits their own profile: they ask HR to change one item of it. */
export type ProfileChangeRequest = {
  /** One of `enumViewSetting`, or the id of a field that the company added. */
  ItemId: Id
  /** The address or relative that the item belongs to, or its present option. */
  childrenId: string | null
  dataEntity: string
  dataField: string
  /** An option's id, a day as "YYYY-MM-DD", "true" or "false"; JSON for a bank account, an address or a relative. */
  dataValue: string
  fieldInformationOld: string
  /** How people read `dataValue`, where that isn't the same. */
  nameValue: string
  note: string
  requestedDate: string
  requesterId: Id
  /** 1 waiting, 2 approved. */
  status: number
}
export type FiledChangeRequest = ProfileChangeRequest & { id: number }

type ItemOfProfile = { ChildrenId?: Id | null; DataField?: string; EmployeeId: Id; ItemId: Id }

export const profileRequestOperations = {
  /** The request that waits for this item, if there is one. */
  getRequestApprove: getPrivate(
    'hr',
    '/profileRequest/getRequestApprove',
    (item: ItemOfProfile) => item,
    gives<{ data: FiledChangeRequest | null }>,
  ),
  /** All of the signed-in person's requests that wait, the newest first. */
  getWaitingProfileRequests: getPrivate(
    'hr',
    '/profileRequest/getWaitingProfileRequests',
    () => ({}),
    gives<{ data: FiledChangeRequest[] }>,
  ),
  postEditProfile: post(
    'hr',
    '/profileRequest/postEditProfile',
    (request: ProfileChangeRequest) => request,
    gives<{ data: FiledChangeRequest }>,
  ),
  updateEditProfile: post(
    'hr',
    '/profileRequest/updateEditProfile',
    (request: FiledChangeRequest) => request,
    gives<{ data: FiledChangeRequest }>,
  ),
}
