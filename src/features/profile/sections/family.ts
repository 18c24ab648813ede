import { isSameId } from '@/core/isSameId'
import type { FamilyRecord } from '@/services/hr/profile'
import { enumViewSetting } from '@/services/hr/profileItems'
import type { FiledChangeRequest } from '@/services/hr/profileRequest'

const { Families, FamilieFullName } = enumViewSetting

/** What a new member starts from. */
export const emptyFamily: Required<FamilyRecord> = {
  id: null,
  employeeId: null,
  name: null,
  birthday: null,
  relationshipId: null,
  relationshipName: null,
  isDependent: null,
  idNumber: null,
  taxCode: null,
  fromDate: null,
  toDate: null,
  isUrentContact: null,
  gender: null,
  phone: null,
  note: null,
  type: null,
  email: null,
  street: null,
}

/** The waiting request about a member or, without an id, about a new one. HR files it under either of two items. */
export const waitingForMember = (id: FamilyRecord['id'], requests: FiledChangeRequest[]) =>
  requests.find(
    ({ ItemId, childrenId }) =>
      [Families, FamilieFullName].includes(Number(ItemId)) && (id ? isSameId(childrenId, id) : !childrenId),
  )
