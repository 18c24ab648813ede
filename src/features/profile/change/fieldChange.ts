import type { Id } from '@/services/hr/employee'
import type { FiledChangeRequest } from '@/services/hr/profileRequest'
import type { CustomField } from '@/services/hr/profileRights'

type Loose<Fields> = { [Name in keyof Fields]?: Fields[Name] | null }

export type BankAccount = Loose<{
  bankAccount: string
  bankName: string
  bankBranchName: string
  bankId: Id
  bankBranch: string
  note: string
}>

export type Address = Loose<
  Record<'street' | 'wardName' | 'districtName' | 'cityName' | 'countryName', string> &
    Record<'wardId' | 'districtId' | 'cityId' | 'countryId', Id>
>
export type AddressRecord = Loose<{ id: Id; typeId: number; statusType: number; idNumber: string; address: Address }>

export type FamilyMember = Loose<
  Record<'name' | 'birthday' | 'relationshipName' | 'idNumber' | 'taxCode' | 'fromDate' | 'toDate', string> & {
    id: Id
    relationshipId: Id
    isUrentContact: boolean
    gender: Id
    phone: string
    note: string
  }
>

/** The item of a profile that somebody wants changed. */
export type FieldChange = {
  /** One of `EGroupIdProfile`; 0 from anywhere else. */
  groupId: number
  /** One of `enumViewSetting`, or the id of `customData`. */
  typeSetting: Id
  /** The value as its row shows it; "true" or "false" for a switch; empty for a bank account or an address. */
  defaultValue?: string | null
  employeeId: Id
  /** The address or relative that the item belongs to, or its present option. */
  childrenId?: Id | null
  /** The number of the part, for an item that has several. */
  typeChild?: number | null
  bank?: BankAccount | null
  requesterAddress?: AddressRecord
  families?: FamilyMember
  customData?: CustomField
}

export type FieldChangeParams = FieldChange & {
  isAutomatic: boolean
  /** The waiting request that this one replaces. */
  dataFieldItem?: FiledChangeRequest
}
