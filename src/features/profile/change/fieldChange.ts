import type { Id } from '@/services/hr/employee'
import type { AddressRecord, FamilyRecord } from '@/services/hr/profile'
import type { FiledChangeRequest } from '@/services/hr/profileRequest'
import type { CustomField } from '@/services/hr/profileRights'

export type BankAccount = {
  bankAccount?: string | null
  bankId?: Id | null
  bankName?: string | null
  /** HR keeps a branch by its name, so both hold that. */
  bankBranch?: string | null
  bankBranchName?: string | null
  note?: string
}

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
  families?: FamilyRecord
  customData?: CustomField
}

export type FieldChangeParams = FieldChange & {
  isAutomatic: boolean
  /** The waiting request that this one replaces. */
  dataFieldItem?: FiledChangeRequest
}
