import type { AttachmentItem } from '../../files/attachment.ts'
import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../../transport/operation.ts'
import type { NewIssue, Violation } from './issue.ts'

/** The gradings of service points that concern the user. */
export type CheckListCount = {
  newCount?: number | null
  doneCount?: number | null
  issueCount?: number | null
  averagePoint?: number | null
}

/** A step of a criterion that is scored on a scale. */
export type SettingPoint = { stt: number; point: number; isCheckAchieved: boolean }

/** When an issue is due: one of the codes of `getTimeLine`, and its label or, for code 8, the picked time. */
export type Deadline = { typeTime?: number; timeLine?: string }

/**
 * A section of a check-list, or one of its criteria with its result. A failed one carries what its issue will say,
 * and the service keeps that with it.
 */
export type CheckListItem = Violation &
  Deadline & {
    /** One of `EItemType`. */
    type: number
    /** Tells the element from the others of its check-list, not from those of another one. */
    code: string
    name?: string
    groupId?: number
    /** One of `EPointType`. */
    typePoint?: number
    /** The most it can bring. */
    point?: number
    /** Not set: not yet scored. On a scale: whether the chosen step is an achieved one. */
    isCheck?: boolean | null
    actualPoint?: number
    settingPoints?: SettingPoint[] | null
    actualPointSetting?: SettingPoint | null
    /** `ECriterionSetting` and `EEvidenceSetting`. */
    settings?: string[] | null
    attachments?: AttachmentItem[] | null
    /** The scorer's note. */
    description?: string
    /** What often goes wrong here: offered as classes of the error. */
    issues?: string[] | null
    fileDescriptions?: { name: string; url: string }[] | null
    /** Guidance, as HTML. */
    templateItemDescription?: string
    typeApplyTo?: number
    errorClassifications?: string[] | null
    /** When the issue is due, reckoned when the result was taken. */
    duration?: string | null
    /** The scorer chose the deadline anew. */
    isChangeTime?: boolean
    assignerType?: number
  }

/** One grading of one store or employee. Lists bring a part of it. */
export type CheckList = {
  id: number
  name: string
  templateId: number
  templateSettings?: string[] | null
  /** One of `ETypeApplyTo`. */
  typeApplyTo: number
  /** One of `EAssignerType`. */
  assignerType?: number
  campaignId?: number | null
  scheduleId?: number | null
  /** The graded store, or the one where the graded employee works. */
  departmentId: number
  departmentName?: string
  /** Ids of the store and of the departments above it, joined by commas. */
  department_Path?: string
  personName?: string
  personZeniId?: Id
  personUserId?: string
  personJobtitleName?: string
  /** The scorer, where it is one person. */
  assignToId?: Id | null
  /** Who may score it. */
  assignTos?: Id[] | null
  /** Who may, by name, as long as nobody has been chosen. */
  tempInfoUsers?: { userId: Id; userName: string }[] | null
  createdBy?: Id
  createdAt?: string
  endDate?: string | null
  /** When it was scored. */
  completedDate?: string | null
  /** What it brought, and the most it could. */
  point?: number
  totalPoint?: number
  items?: CheckListItem[] | null
  /** When its issues are due, if the schedule says so. */
  scheduleDurationDateExpired?: string | null
  /** … and then nobody may choose another time. */
  scheduleIsAutoTimeHandleViolate?: boolean
  /** Photos come from the camera, not from the gallery. */
  isRatingOnlyMobile?: boolean
}

export type CheckListLogEntry = {
  /** One of `ECheckListLogAction`. */
  action: number
  createdAt: string
  /** Nobody: the system did it. */
  createdBy?: Id | null
  createdByInfo?: { zeniId: Id; fullName: string } | null
  templateName?: string
}

/** Gradings that the user has started and scored. */
export type OnDemandCount = { all?: number; month?: number; week?: number; toDay?: number }
export type CreatorRank = { createdBy: Id; userName: string; totalCheckList: number }

/** What the lists may be asked for. Ids are joined by commas. */
export type CheckListQuery = {
  page?: number
  page_size?: number
  query?: string
  typeApplyTo?: number
  statusPoint?: number | string
  statusExpired?: number | string
  AssignerType?: number | string
  departmentIds?: string
  zonesDepartmentId?: number | string | null
  templateIds?: string
  assignToId?: Id
  assignToIds?: string
  personIds?: string
  from?: string | null
  to?: string | null
}
type Asked = CheckListQuery & { $query: string }

export const checkListOperations = {
  get_checklist_count: get('tasks', '/checkList/get_checklist_count', () => ({}), gives<{ data: CheckListCount }>),
  getDetailCheckPoint: get('tasks', '/checkList/getDetailCheckPoint', (id: Id) => ({ id }), gives<{ data: CheckList }>),
  /** Twenty a page. `query` is query text: "typeApplyTo=1&statusPoint=1". */
  getListCheckPoint: get(
    'tasks',
    '/checkList/getListCheckPoint',
    (page: number, query: string): Asked => ({ page, $query: `&${query}` }),
    gives<Page<CheckList>>,
  ),
  /** The page and its size stand in the query text too, as `SerializeParam` writes it. */
  getListCheckPointByParam: get(
    'tasks',
    '/checkList/getListCheckPointByParam',
    (query: string): Asked => ({ $query: query }),
    gives<Page<CheckList>>,
  ),
  /** Takes the results, and raises the issues. `isEdit`: it had been scored before. */
  updateCheckPointAndIssues: post(
    'tasks',
    '/checkList/updateCheckPointAndIssues',
    (id: Id, departmentId: Id, items: CheckListItem[], issues: NewIssue[], isEdit: boolean) => ({
      id,
      departmentId,
      items,
      issues,
      isEdit,
    }),
    gives<{ data: CheckList }>,
  ),
  updateCheckPointAssignTo: post(
    'tasks',
    '/checkList/updateCheckPointAssignTo',
    (change: { id: Id; assignTos: Id[] }) => change,
    gives<Done>,
  ),
  /** Starts a grading on the spot: of a store, or of an employee and then without a store (0). */
  createVote: post(
    'tasks',
    '/checkList/createVote',
    (templateId: Id, departmentId: Id, zeniId?: Id) => ({ templateId, departmentId, zeniId }),
    gives<{ data: CheckList }>,
  ),
  /** What happened to it, the newest first. */
  getCheckListLog: get(
    'tasks',
    '/checkList/getCheckListLog',
    (id: Id) => ({ id }),
    gives<{ data: CheckListLogEntry[] }>,
  ),
  getOnDemandByCreator: get('tasks', '/checkList/getOnDemandByCreator', () => ({}), gives<{ data: OnDemandCount }>),
  /** Who has scored most, the best first. `period`: 1 this month, 2 the last one. */
  getTopVotesCreator: get(
    'tasks',
    '/checkList/getTopVotesCreator',
    (period: number) => ({ period }),
    gives<{ data: { list: CreatorRank[] | null } }>,
  ),
  /** Who has scored lately: the first choices of a filter. */
  getScorers: get('tasks', '/checkList/getScorers', () => ({}), gives<{ data: { zeniId: Id; fullName: string }[] }>),
}
