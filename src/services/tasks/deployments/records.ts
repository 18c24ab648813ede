import type { AttachmentItem } from '../../files/attachment.ts'
import type { Id } from '../../hr/employee.ts'

/** The state of one assignee's result: of a task, of the assignment that points to it, and of a log entry. */
export const EDeployDetailStoreStatus = {
  New: 0,
  WaitingApprove: 100,
  /** The approver asked for it to be done again. */
  Reject: 1,
  Completed: 2,
  /** An earlier result was corrected. */
  Update: 3,
  CompletedOnTime: 4,
  CompletedLate: 5,
  Delete: -1,
} as const
export type ResultStatus = (typeof EDeployDetailStoreStatus)[keyof typeof EDeployDetailStoreStatus]

/** Who approves the results of a work; with `Optional`, nobody. */
export const EDeployStoreApproveType = { Optional: 0, ByManager: 1, Custom: 2 } as const

export const EFilterDeploymentTaskCountType = { All: 0, Yes: 1, No: 2 } as const

/** To whom a work is assigned: to stores, each with a result of its own, or to one person. */
export const STORE = 1
export const USER = 2
export type AssignType = typeof STORE | typeof USER

export const DeployProgramStatus = { none: 0, waiting: 1, refused: 2, issued: 3 } as const

/** What `checkStatusDeploymentNew` says of a period. */
export const DeployTimeState = { running: 1, notBegun: 3, ended: 4 } as const

/** What the result of a work must hold. The first one of a work decides the form and its texts. */
export const SETTINGS = {
  /** Photos that look like the sample. */
  photos: 0,
  /** Any files. */
  files: 1,
  /** Nothing but the mark. */
  markOnly: 2,
  /** Done as soon as all child works are. */
  childWorks: 3,
} as const

export type DeploymentLog<Status = ResultStatus> = {
  status: Status
  departmentId?: Id | null
  createdAt: string
  createdByName: string
  description?: string | null
}

export type WorkAssignment = {
  taskId: Id
  status: ResultStatus
  /** The store, or the person. */
  assignToDepartmentId?: Id | null
  assignToUserId?: Id | null
  assignToUserName?: string | null
  /** The store's people named for the work. */
  assignToUserOfDepartment?: { userId: Id; userName?: string }[] | null
}

/** A stage (type 1), which heads the works after it, or a work (type 2). */
export type DeploymentWorkItem = {
  type: number
  name: string
  itemCode: string
  startDate: string
  endDate: string
  assigns: WorkAssignment[] | null
  childs: DeploymentWorkItem[] | null
  /** What its results must hold: of `SETTINGS`. */
  settings?: number[] | null
}
export const workItemTypes = { stage: 1, work: 2 } as const

export type Supporter = { userName: string; phone?: string }

export type DeploymentProgram = {
  id: number
  name: string
  startDate: string
  endDate: string
  status: number
  /** The entry with status 2 tells why the programme was refused. */
  logs: DeploymentLog<number>[] | null
  priority?: { name: string; color: string } | null
  typeDeployment: Id
  typeDeploymentName?: string
  /** HTML. */
  description: string
  channels: Id[] | null
  departmentIds: Id[] | null
  attachments: AttachmentItem[] | null
  items: DeploymentWorkItem[] | null
  supporter: Supporter[] | null
  creator: (Supporter & { zeniId: number }) | null
  approver: { userName: string; zeniId: number } | null
  commentToken?: string
  /** Both: the user has confirmed that they understood the programme. */
  is_Confirm?: boolean
  is_Confirm_Seen?: boolean
}

/** `isShow` is the text "True" for a channel that is shown. */
export type DeploymentChannel = { id: Id; name: string; isShow: string }

/** What one assignee of a work has to do, with the result. */
export type DeploymentTask = {
  /** One record carries the first, rows of a list the second. */
  id?: Id
  taskId?: Id
  name: string
  deploymentId: number
  itemCode: string
  departmentId?: Id | null
  startDate: string
  endDate: string
  deploymentStartDate: string
  deploymentEndDate: string
  status: ResultStatus
  assignType: number
  assignTos: { userId: Id; userName: string }[] | null
  /** Who performs the work. */
  assignTo?: { userId: Id } | null
  storeApproveType: number
  settings?: number[] | null
  /** HTML. */
  description?: string | null
  attachments: AttachmentItem[] | null
  attachmentsSample: AttachmentItem[] | null
  attachmentsFile: AttachmentItem[] | null
  isRequireFileSample?: boolean
  /** Empty while nothing is reported. */
  completedDate?: string | null
  noteCompleted?: string | null
  /** Why the result was last returned. */
  reason?: string | null
  approvers: { zeniId: number; fullName: string }[] | null
  programApproverId?: Id | null
  reProcessBy?: Id | null
  dept_Manager_Name?: string | null
  /** The thread of this store's or person's result. */
  commentTokenByDept?: string
  logs: DeploymentLog[] | null
  childs: DeploymentWorkItem[] | null
  /** A waiting result may still be changed by those who sent it. */
  isAllowEditResultJob?: boolean
}

/** A row of the user's own works. */
export type MyDeploymentWork = {
  taskId: Id
  name: string
  deploymentId: number
  deploymentName: string
  /** The parent work's task, for a child work. */
  taskParentId?: Id | null
  departmentName?: string
  startDate: string
  endDate: string
  status: ResultStatus
}

/** A department for which the user may act. The first one marked is the user's store. */
export type DepartmentChoice = { departmentId: number; departmentName: string; isCheck: boolean }
