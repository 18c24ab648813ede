import type { AttachmentItem } from '../../files/attachment.ts'
import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../../transport/operation.ts'

export type IssueViolator = { zeniId: Id; fullName: string; jobtitleName?: string; departmentName?: string }

/** Who did it. */
export type Violation = {
  /** One of `EViolatorType`. */
  violatorType?: number
  violatorIds?: Id[] | null
  violators?: IssueViolator[] | null
  /** The one violator, where the organisation names only one. */
  causedById?: Id | null
  /** Somebody who isn't in the system. */
  nameEmployeeViolate?: string
  /** The handler may name somebody else. */
  isChangeEmployeeViolator?: boolean
}

/** What failed, as the scorer reports it. */
export type NewIssue = Violation & {
  /** Of the criterion, with its name and group. */
  code: string
  name?: string
  groupId?: number
  description?: string
  attachments?: AttachmentItem[] | null
  checklistId?: number
  campaignId?: number | null
  templateId?: number
  /** One of `EAssignerType`, or `createdByHand`. */
  assignerType?: number
  /** One of `EIssueStatus`. */
  status: number
  /** When it is due. Empty when a scoring is changed that had set the time before. */
  duration?: string | null
  errorClassifications?: string[] | null
  /** Both only of issues created by hand. */
  allowIssue?: boolean
  type?: number
}

/** A failed check, "phiếu không đạt": somebody has to put it right in time and prove it. */
export type ServicePointIssue = NewIssue & {
  id: number
  issueCode?: string
  createdAt?: string
  /** When the latest result was sent. */
  lastTimeSuccess?: string | null
  createdBy?: Id
  userName?: string
  userPhone?: string
  userDepartment?: string
  userJobtitle?: string
  assignTo?: Id | null
  assignToName?: string
  resultApprovedName?: string
  /** One of `ETypeApplyTo`. */
  typeApplyTo?: number
  departmentId?: number
  departmentName?: string
  /** The stores, if it concerns a group of them. */
  depInGroup?: { department_Name: string }[] | null
  templateItemName?: string
  templateItemGroupName?: string
  /** Points that the failure cost. */
  pointCriteria?: number
  templateItemSettings?: string[] | null
  /** Nothing has to be done about it. */
  isNotNeedApprovalIssue?: boolean
  resultDescription?: string
  evidenceAttachments?: AttachmentItem[] | null
  rejectReason?: string
  commentToken?: string
}

export type IssueLogEntry = {
  id: Id
  /** One of `EIssueLogAction`; empty or 0 where the status changed. */
  action?: number | null
  statusUpdate?: number
  createdAt: string
  createdBy?: Id
  createdByName?: string
  assignTo?: Id
  assignToName?: string
  resultDescription?: string
  evidenceAttachments?: AttachmentItem[] | null
  rejectReason?: string
}

/** An issue with all that its page needs. */
export type IssueDetail = {
  issue: ServicePointIssue | null
  /** The newest first. */
  logs: IssueLogEntry[] | null
  /** Job titles whose holders handle the issues of this store. */
  jobtitles: { jobtitleId: number }[] | null
  /** The user approves the results of this issue, or of all. */
  isApprover: boolean
  isCheckPermApprove: boolean
  /** How it has to be handled. */
  settings: { isHandleOnlyMobile?: boolean } | null
}

/** A result (2), an approval (4) or a rejection (3). */
export type IssueProcess = { id: Id } & (
  | ({ status: 2; resultDescription: string; evidenceAttachments: AttachmentItem[] } & Violation)
  | { status: 4; isCheckNotMinusPoint: boolean }
  | { status: 3; rejectReason: string; duration: string }
)

/** What the list may be asked for. Ids are joined by commas. */
export type IssueQuery = {
  query?: string
  typeApplyTo?: number
  status?: string
  from?: string | null
  to?: string | null
  /** 1 late, 2 in time. */
  processingStatus?: number | null
  zonesDepartmentId?: number | null
  departmentIds?: string
  assignTo?: string | null
  creator?: string | null
  resultApproved?: Id | null
  assignerType?: number | null
  /** The same, as some callers spell it. */
  AssignerType?: number
  causedByIds?: string | null
  templateId?: number | null
  groupId?: number | null
}

export const servicePointIssueOperations = {
  /** Twenty a page. `query` is query text: "creator=…&AssignerType=3&typeApplyTo=1". */
  getListIssusePoint: get(
    'tasks',
    '/issue/getListIssusePoint',
    (page: number, query: string): IssueQuery & { page: number; $query: string } => ({
      page,
      $query: `&${query}`,
    }),
    gives<Page<ServicePointIssue>>,
  ),
  getDetailIssue: get('tasks', '/issue/getDetailIssue', (id: Id) => ({ id }), gives<{ data: IssueDetail }>),
  getCheckListIssue: get(
    'tasks',
    '/issue/getCheckListIssue',
    (checkListId: Id) => ({ checkListId }),
    gives<{ data: ServicePointIssue[] }>,
  ),
  getCountIssueByCheckId: get(
    'tasks',
    '/issue/getCountIssueByCheckId',
    (checkListId: Id) => ({ checkListId }),
    gives<{ data: { total: number } }>,
  ),
  /** Creates issues by hand: for a store, or for an employee and then without a store (0). */
  putListIssue: post(
    'tasks',
    '/issue/putListIssue',
    (departmentId: Id, issues: NewIssue[], zeniId?: Id) => ({ departmentId, issues, zeniId }),
    gives<Done>,
  ),
  deleteIssueAll: post(
    'tasks',
    '/issue/deleteIssueAll',
    (issues: { checkListId: number; code: string }[]) => ({ $body: issues }),
    gives<Done>,
  ),
  /** After a result the answer holds the new status: 4 if nobody has to approve it. */
  proessingStatus: post(
    'tasks',
    '/issue/proessingStatus',
    (process: IssueProcess) => process,
    gives<{ data: { status: number } }>,
  ),
  updateAssigner: post('tasks', '/issue/updateAssigner', (change: { id: Id; assignTo: Id }) => change, gives<Done>),
  updateEndDate: post('tasks', '/issue/updateEndDate', (change: { id: Id; endDate: string }) => change, gives<Done>),
}
