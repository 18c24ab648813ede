import type { AttachmentItem } from '../files/attachment.ts'
import type { Colleague, Id } from '../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../transport/operation.ts'

/** Any other number, or none, means that it is in force. */
export const AnnouncementStatus = {
  draft: 1,
  waiting: 2,
  rejected: 3,
  approved: 4,
  recalled: 5,
  notYetInForce: 6,
  inForce: 7,
  expired: 8,
} as const

export const AnnouncementTab = {
  notYetActivated: 'not_yet_activateds',
  activating: 'activatings',
  notYetRead: 'not_yet_readed',
} as const
export type AnnouncementTab = (typeof AnnouncementTab)[keyof typeof AnnouncementTab]

export type ApprovalStage = {
  /** A job title: any of its holders decides. */
  approvedBy?: number | null
  /** The user id of the one who decides. */
  approvedByUser?: number | null
  approvedByName?: string
  isApproved?: boolean
  isRejected?: boolean
}

export type AudienceEntry = {
  /** 1 department, 2 job title, 3 not shown, 4 employee; anything else is the whole organisation. */
  type: number
  numberId?: Id | null
  /** Holds the id where `numberId` is empty. */
  approvedBy?: Id | null
  /** Limits a job title. */
  departmentId?: Id | null
}

/** Lists bring only what a row shows. */
export type Announcement = {
  /** Also the token of its comments. */
  id: string
  code?: string
  name: string
  typeName?: string
  status?: number
  /** None: from its approval on. */
  startedAt?: string | null
  endedAt?: string | null
  fromDepartmentName?: string
  content?: string
  attachments?: AttachmentItem[] | null
  createdBy?: number
  createdByName?: string
  approveds?: ApprovalStage[] | null
  tos?: AudienceEntry[] | null
  cCs?: AudienceEntry[] | null
  isReaded?: boolean
  isStarred?: boolean
  readCount?: number
  isComment?: boolean
  action?: { createdBy: number; type: number }[] | null
}

/** `logData` is JSON text, which may hold a `reason`. */
export type AnnouncementLog = { createdBy: number; refAction: number; createdAt: string; logData?: string | null }

export const announcementModule = 14
export const announcementPageSize = 10
export const ANNOUNCEMENT_ROLES = ['admin', 'ic_api.admin', 'ic_api.announcement.admin']

/** Below the origin of the service. */
export const announcementPath = (id: string) => `announcements/list/all/is_or_not_yet_activateds/detail/${id}`

type User = Colleague | null
type Decision = { announcement: Announcement & { reasonLog?: string | null }; userInfo: User }

const decision = (name: string) =>
  post(
    'ic',
    `/announcement/${name}`,
    (request: Decision) => request,
    gives<{ data: Pick<Announcement, 'status' | 'approveds'> }>,
  )

export const announcementOperations = {
  /** The text is looked for in the title and in the names of author and approvers. */
  getListNotifyPaging: post(
    'ic',
    '/announcement/getListNotifyPaging',
    (tab: AnnouncementTab, page: number, userInfo: User, query: string, page_size?: number) => ({
      tab,
      page,
      userInfo,
      query,
      page_size,
    }),
    gives<Page<Announcement>>,
  ),
  getAnnounceReadCount: get(
    'ic',
    '/announcement/getAnnounceReadCount',
    (id: string) => ({ id }),
    gives<{ data: { count: number } }>,
  ),
  /** Reads the record, and doesn't mark it as read. */
  readNotify: post(
    'ic',
    '/announcement/readNotify',
    (id: string, userInfo: User, isManagerView: boolean) => ({ id, userInfo, isManagerView }),
    gives<{ data: Announcement | null }>,
  ),
  isReaded: post('ic', '/announcement/isReaded', (id: string, userInfo: User) => ({ id, userInfo }), gives<Done>),
  statusStar: post(
    'ic',
    '/announcement/statusStar',
    (id: string, isStarred: boolean) => ({ id, isStarred }),
    gives<Done>,
  ),
  approved: decision('approved'),
  reject: decision('reject'),
  logs: get('ic', '/announcement/logs', (id: string) => ({ id }), gives<{ data: { data: AnnouncementLog[] } }>),
}
