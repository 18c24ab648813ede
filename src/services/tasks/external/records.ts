import type { AttachmentItem } from '../../files/attachment.ts'
import type { Colleague, Id } from '../../hr/employee.ts'

export type Coded = { code: number; name?: string }

/** Its code, read as a whole number, is that of the ticket's field. */
export type CatalogueEntry = { _id: string; code: string; name: string }

export type CatalogueNode = {
  id: Id
  name?: string
  nodeChilds?: CatalogueNode[] | null
  responsibilityDepartment?: { department_Name?: string } | null
}

export const EMasterDataType = { SOURCE: 1, NOTE: 2, EXPECT: 3, EVALUATE: 4, REFLECT: 5 } as const

/** The same numbers under the names that the settings use, in both directions. */
export const ESettingDataType = {
  ...({ source: 1, note: 2, expect: 3, evaluated: 4, reflect: 5 } as const),
  ...({ 1: 'source', 2: 'note', 3: 'expect', 4: 'evaluated', 5: 'reflect' } as const),
}

/** What an organisation calls one field of its tickets, and the values it may have. */
export type MasterDataGroup = { type: number; name: string; items?: Coded[] | null }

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
  } | null
  content?: { content?: string; star?: number; attachments?: AttachmentItem[] | null } | null
  store?: { department_Id?: number; department_Name?: string } | null
  bill?: { code?: string } | null
  products?: { name: string }[] | null
}

export type HandlingResult = {
  /** HTML */
  content: string
  attachments?: AttachmentItem[] | null
  createdBy: Id
  createdAt: string
  /** Who asked for it to be handled again, when and why. */
  rejectedBy?: Id
  rejectedAt?: string
  reason?: string
}

export type ResponsiblePerson = { user_Id: number; user_Name: string }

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
  responsiblePersons?: ResponsiblePerson[] | null
  /** The oldest first. */
  results?: HandlingResult[] | null
  /** From here on the ticket's own, for the cards. */
  operator_String?: string
  reflectedAt?: string
  expects?: Coded[] | null
  expectCode?: number
  expectName?: string
  priority?: Coded | null
  source?: Coded | null
  star?: number
  storeName?: string
  billCode?: string
  /** Set by the lists. */
  isPin?: boolean
}

export const ETicketStatus = { new: 1, beingHandled: 2, settled: 3, complete: 4 } as const

/** What customer relations has written on a ticket. `content` is HTML. */
export type ResponseContent = {
  content?: string
  createdAt?: string
  createdBy?: Id
  attachments?: AttachmentItem[] | null
}

/** The result as the customer was told it. `channel`: 0 by phone, 1 by e-mail, 2 by text message, 3 on a social network. */
export type PackageResult = ResponseContent & {
  isHaveResponseToCustomer?: boolean
  startedAt?: string
  user_Name?: string
  channel?: number
}

/** A step in a ticket's log. With a `status` it has changed the ticket's; `user_Name` is a person's or a group's. */
export type TicketActivity = { actionType: number; createdAt?: string; status?: number; user_Name?: string }

/** A customer's complaint or request. */
export type ExternalTicket = {
  id: Id
  code: string
  title?: string
  /** One of `ETicketStatus`. */
  status: number
  createdAt?: string
  /** 999 is the system itself. */
  createdBy?: Id
  /** Of the whole ticket's comments. */
  commentToken?: string
  deadline?: string
  source?: Coded | null
  /** The priority. */
  note?: Coded | null
  expect?: Coded | null
  expects?: Coded[] | null
  expectCode?: number
  expectName?: string
  evaluate?: Coded | null
  reflectionObjects?: Coded[] | null
  /** The customer's opinion of the outcome, 0 to 3. */
  review?: number
  tags?: TicketTag[] | null
  followers?: number[] | null
  handleableDepartments?: DepartmentHandling[] | null
  reflectorParcel?: ReflectorParcel | null
  catalogues?: { id: Id }[] | null
  scoringDate?: string
  contract?: string
  groupClient?: { name: string }[] | null
  /** The oldest first. */
  actives?: TicketActivity[] | null
  /** The group in charge, and the person of customer relations who has taken it. */
  group?: { name: string }[] | null
  packageReceiving?: { info_user?: (Pick<Colleague, 'zeniId' | 'mainPosition'> & { fullName?: string }) | null } | null
  packageResult?: PackageResult | null
  responseContents?: ResponseContent[] | null
  /** What customer service has written about it, as plain text. */
  comment?: { createdBy: Id; createdAt: string; content: string }[] | null
  /** Set by the lists. */
  isPin?: boolean
}

export type CustomerField = 'customerPhoneNumber' | 'customerName' | 'customerEmail' | 'customerOther'

/** What a list of handlings or tickets is asked with. Several values are joined by commas; days are bounded by times in UTC. */
export type HandlingQuery = {
  [Name in
    | 'handleableDepartments'
    | 'status_Handling_Department'
    | 'operator_Number'
    | 'query'
    | 'fromDate'
    | 'toDate'
    | 'fromCreatedDate'
    | 'toCreatedDate'
    | 'status'
    | 'sourceCodes'
    | 'creatorIds'
    | 'expectCodes'
    | 'stars'
    | 'responsibleIds'
    | 'storeIds'
    | 'noteCodes'
    | 'customerIds'
    | 'tagIds'
    | CustomerField]?: string
}
