import type { AttachmentItem } from '../../files/attachment.ts'
import type { Id } from '../../hr/employee.ts'

/** An order of the incident. Which fields it has depends on the risk type. */
export type RMIncidentRow = {
  orderCode: string
  /** The department or warehouse responsible. */
  department?: { departmentId: Id; name: string } | null
  employees?: { zeniId: Id; name: string }[] | null
  /** Places in `salaryTypeArray`. */
  salaryType?: number[] | null
  contentOfPOD?: string
  /** Below 0 where nobody knows it. */
  money?: number | null
  dateLost?: string
  timeExpired?: string
  reason?: string
}

export type RMFormData = {
  /** One of `ERMRiskType`. */
  riskType?: number
  /** HTML */
  content?: string
  attachments?: AttachmentItem[] | null
  dataTable?: RMIncidentRow[] | null
}

export type RMResult = {
  /** HTML */
  content?: string
  attachments?: AttachmentItem[] | null
  /** Whether the department agrees with the fault. A plain explanation doesn't say. */
  isConfirmResponsibility?: boolean | null
  createdBy?: Id
  createdAt?: string
  /** Set when the risk team wants another explanation. The reason is HTML. */
  isReject?: boolean
  rejectedBy?: Id
  rejectedAt?: string
  reason?: string
  reasonAttachments?: AttachmentItem[] | null
}

/** What one department says about one order. */
export type RMExplanation = {
  id: Id
  orderCode?: string
  /** One of `statusHandlingTicket`. */
  status: number
  deadline?: string
  /** The current one stands last. */
  results?: RMResult[] | null
}

/** One department's part in a ticket. */
export type RMHandleableDepartment = {
  id: Id
  ticketId: Id
  departmentId: Id
  departmentName?: string
  riskType?: number
  /** One of `statusHandlingTicket`. */
  status: number
  deadline?: string
  commentToken?: string
  /** Who asked the department, when, and for what (HTML). */
  receiveByZeniId?: Id
  createdAt?: string
  description?: string
  descriptionAttachments?: AttachmentItem[] | null
  /** One for each order; a ticket with one incident has one. */
  explanations?: RMExplanation[] | null
}

/** `user_Id` is the zeniId, `user_Code` the employee code. */
export type RMPerson = { type: 2; user_Code?: string; user_Id: Id; user_Name: string }

/** Who is responsible for one order, and what they pay. */
export type RMConclusion = {
  conclusionId: Id
  departmentId?: Id
  departmentName?: string
  /** One of `ERMPartnerType`. A department of the company has none. */
  partnerType?: number
  namePartner?: string
  orderCode?: string
  createdBy?: Id
  updatedAt?: string
  /** One of `ERMConclusionInternalType`. */
  conclusionInternalType?: number
  responsibilityPersons?: RMPerson[] | null
  incidentOccurredAt?: string
  isArrears?: boolean
  /** One of `ERMArrearsConclusionType`. */
  arrearsType?: number
  percentageOfResponsibility?: number | null
  arrearsCost?: number
  isKeepSalary?: boolean
  /** Places in `salaryTypeArray`. */
  salaryType?: number[] | null
  /** HTML */
  reason?: string
  /** The risk team asks the department who was responsible. */
  request?: { createdBy?: Id; createdAt?: string; deadline?: string; content?: string } | null
  /** The department's answer. */
  responsibilityInformation?: { content?: string; attachments?: AttachmentItem[] | null } | null
}

/** Something that the risk team has written. The description is HTML. */
export type RMNote = { createdBy?: Id; createdAt?: string; description?: string; attachments?: AttachmentItem[] | null }

export type RMFollower = { type: number; zeniId: Id; name?: string; userJobtitleName?: string; userId?: string }

/** An incident with parcels. */
export type RMTicket = {
  id: Id
  code?: string
  /** One of `enumStatusRMTicket`. */
  status?: number
  /** One of the keys of `priorities`. */
  priority?: number
  updatedAt?: string
  formData?: RMFormData | null
  /** Of a `CRACKY` ticket, in percent. */
  damageRate?: { rate: number } | null
  noteContent?: RMNote[] | null
  /** Who opened the ticket. */
  packageCreating?: {
    user_Id: Id
    user_Code?: string
    user_Name?: string
    jobtitle_Name?: string
    department_Name?: string
    startedAt?: string
  } | null
  /** The person of the risk team in charge; `user_Id` is their zeniId. */
  packageReceiving?: { user_Id: Id; user_Name?: string; teamName?: string } | null
  packageFirstReceiving?: { teamName?: string } | null
  followers?: RMFollower[] | null
  commentToken?: string
  handleableDepartments?: RMHandleableDepartment[] | null
  conclusion?: RMConclusion[] | null
  conclusionContent?: RMNote | null
}

/** A department for which the user answers, and the kinds of incident that it answers for. */
export type RMDeptRiskPair = { departmentId: Id; riskTypes: number[] | null }
export type RMRiskTeam = { id: Id; name: string }

type Texts<Name extends string> = { [Key in Name]: string }

/** What the assigned and backlog lists are asked with. Several values are joined by commas; an empty text means all. */
export type RMCondition = Texts<
  | 'query'
  | 'status_Handling_Department'
  | 'listType'
  | 'riskType'
  | 'status'
  | 'handleableDepartments'
  | 'conclusion'
  | 'startDeadline'
  | 'endDeadline'
  | 'responsibility'
> & { page: number; page_size: number }

/** The same for the followed list, whose page size the service knows by another name. */
export type RMFollowingCondition = Texts<
  | 'query'
  | 'followingIds'
  | 'listType'
  | 'riskType'
  | 'status'
  | 'handleableDepartments'
  | 'conclusion'
  | 'responsibility'
  | 'priorities'
  | 'responsibleDepartmentIds'
  | 'receiveBy'
  | 'startCreatedAt'
  | 'endCreatedAt'
  | 'riskTeam'
> & { page: number; page_Size: number }
