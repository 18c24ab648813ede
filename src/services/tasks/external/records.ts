import type { AttachmentItem } from '../../files/attachment.ts'
import type { Id } from '../../hr/employee.ts'

export type Coded = { code: number; name?: string }

/** Its code, read as a whole number, is that of the ticket's field. */
export type CatalogueEntry = { _id: string; code: string; name: string }

export type CatalogueNode = {
  id: Id
  name?: string
  nodeChilds?: CatalogueNode[]
  responsibilityDepartment?: { department_Name?: string }
}

export const EMasterDataType = { SOURCE: 1, NOTE: 2, EXPECT: 3, EVALUATE: 4, REFLECT: 5 } as const

/** The same numbers under the names that the settings use, in both directions. */
export const ESettingDataType = {
  ...({ source: 1, note: 2, expect: 3, evaluated: 4, reflect: 5 } as const),
  ...({ 1: 'source', 2: 'note', 3: 'expect', 4: 'evaluated', 5: 'reflect' } as const),
}

/** What an organisation calls one field of its tickets, and the values it may have. */
export type MasterDataGroup = { type: number; name: string; items?: Coded[] }

/** With `isUsing`, the master data gives the labels and values. */
export type MasterDataSetting = { isUsing?: boolean }

/** `color`: 1 to 7. */
export type TicketTag = { id: Id; name: string; color?: number }

export type Customer = {
  customerId: Id
  fullName?: string
  phoneNumber?: string
  jobtitleName?: string
  departmentName?: string
}

/** A department that handles tickets for the user. Organisations with one company name none. */
export type DepartmentEntry = { departmentId?: number; departmentName?: string; subCompanyId?: number }

/** What the customer has reported. */
export type ReflectorParcel = {
  reflectedAt?: string
  information?: {
    customerId?: Id
    fullName?: string
    code?: string
    phoneNumber?: string
    email?: string
    incognito?: boolean
  }
  content?: { content?: string; star?: number; attachments?: AttachmentItem[] }
  store?: { department_Id?: number; department_Name?: string }
  bill?: { code?: string }
  products?: { name: string }[]
}

export type HandlingResult = {
  /** HTML */
  content: string
  attachments?: AttachmentItem[]
  createdBy: Id
  createdAt: string
  /** Who asked for it to be handled again, when and why. */
  rejectedBy?: Id
  rejectedAt?: string
  reason?: string
}

export const EHandlingStatus = { notHandled: 1, handled: 2, askedAgain: 3, accepted: 4 } as const

/** One department's handling of one ticket. */
export type DepartmentHandling = {
  id: Id
  ticketId?: Id
  ticketCode?: string
  departmentId: number
  departmentName?: string
  /** One of `EHandlingStatus`. */
  status: number
  deadline?: string
  createdAt?: string
  /** Who wrote the `note`. */
  createdBy?: Id
  /** Of the department's comments. */
  commentToken?: string
  /** What the department is to do, as HTML. */
  note?: string
  responsiblePersons?: { user_Id: number; user_Name: string }[]
  /** The oldest first. */
  results?: HandlingResult[]
  /** From here on the ticket's own, for the cards. */
  operator_String?: string
  reflectedAt?: string
  expects?: Coded[]
  expectCode?: number
  expectName?: string
  priority?: Coded
  source?: Coded
  star?: number
  storeName?: string
  billCode?: string
  /** Set by the lists. */
  isPin?: boolean
}

/** A customer's complaint or request. */
export type ExternalTicket = {
  id: Id
  code: string
  title?: string
  /** 1 new, 2 being handled, 3 settled with the customer, 4 complete. */
  status: number
  deadline?: string
  source?: Coded
  /** The priority. */
  note?: Coded
  expect?: Coded
  expects?: Coded[]
  expectCode?: number
  expectName?: string
  evaluate?: Coded
  reflectionObjects?: Coded[]
  /** The customer's opinion of the outcome, 0 to 3. */
  review?: number
  tags?: TicketTag[]
  followers?: number[]
  handleableDepartments?: DepartmentHandling[]
  reflectorParcel?: ReflectorParcel
  catalogues?: { id: Id }[]
  scoringDate?: string
  contract?: string
  groupClient?: { name: string }[]
  actives?: { actionType: number; createdAt?: string }[]
  /** What customer service has written about it, as plain text. */
  comment?: { createdBy: Id; createdAt: string; content: string }[]
}

export type CustomerField = 'customerPhoneNumber' | 'customerName' | 'customerEmail' | 'customerOther'

/** What a list of handlings is asked with. Several values are joined by commas; days are bounded by times in UTC. */
export type HandlingQuery = {
  [Name in
    | 'handleableDepartments'
    | 'status_Handling_Department'
    | 'operator_Number'
    | 'query'
    | 'fromDate'
    | 'toDate'
    | 'expectCodes'
    | 'stars'
    | 'responsibleIds'
    | 'storeIds'
    | 'noteCodes'
    | 'customerIds'
    | 'tagIds'
    | CustomerField]?: string
}
