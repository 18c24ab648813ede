import type { AttachmentItem } from '../files/attachment.ts'
import type { Colleague, Id } from '../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../transport/operation.ts'
import type { ForumBody } from './group.ts'
import type { NewThreadPoll, NewThreadQuest, ThreadPoll, ThreadQuest } from './threadPoll.ts'

/** What somebody has written in a group of the forum. */
export type ForumThread = {
  id: Id
  name: string
  groupId?: Id
  groupName?: string
  /** The address of its picture. */
  banner?: string
  /** HTML. */
  content?: string
  /** The author's user id. */
  createdBy?: number
  createdByName?: string
  createdAt: string
  commentToken?: string
  /** Who reacted, and how: `type` is one of `reactionCodes`. */
  action?: { createdBy: number; type: number }[] | null
  isReaded?: boolean | null
  /** The reader is told of new comments. Lists leave out this field and those below. */
  notifyStatus?: boolean
  isAdminForum?: boolean
  isAdminGroup?: boolean
  attachments?: AttachmentItem[] | null
  polls?: ThreadPoll[] | null
  questions?: ThreadQuest[] | null
}

type ThreadFields = { name: string; content: string; groupId: Id; banner?: string; attachments: AttachmentItem[] }
export type NewThread = ThreadFields & {
  positionInfos: Colleague[]
  polls?: NewThreadPoll[]
  questions?: NewThreadQuest[]
}
/** Without a `banner` the old one stays. Polls and questions always do. */
export type ThreadChange = ThreadFields & { poll?: unknown }

/** What the reader hasn't opened yet, or has written. */
export type TopicFilter = 'unread' | 'mine'

export type RankedUser = { zeniId?: number; createdByName?: string; point?: number | string }
/** The best, in `list`, or the reader's own place, which has a `userId`. */
export type RankingEntry = { list?: RankedUser[] | null; userId?: string; point?: number | string; position?: number }

const askThread = (id: Id, body?: ForumBody) => ({ ...body, id })

/** A reaction (`type` 1), a reply (3) or a deletion (5) among the comments of an item. */
export type ThreadEvent = {
  /** The user id of who did it. */
  sendToUser: number
  type: number
  userInfo: Colleague | null
  commentId: string
  parentId?: string
  taggedIds: number[]
  countDeleted: number
}

export const threadOperations = {
  /** `id`: for a reaction the comment's id, for a reply the thread's token. */
  updatrTheard: post('ic', '/thread/updatrTheard', (id: string, event: ThreadEvent) => ({ id, ...event }), gives<Done>),
  updateThreadComment: post(
    'ic',
    '/thread/updateThreadComment',
    (id: Id, event: ThreadEvent) => ({ id, ...event }),
    gives<Done>,
  ),
  /** On a thread or an announcement, named by its comment token. `type`: one of `reactionCodes`; null takes it back. */
  reactToItem: post(
    'ic',
    '/action/reactToItem',
    (typeUrl: string, token: string, type: number | null) => ({ typeUrl, token, type }),
    gives<Done>,
  ),
  /** What the company has pinned to the home screen. */
  list_pinhome: get(
    'ic',
    '/thread/list_pinhome',
    (page: number, page_size: number) => ({ page, page_size }),
    gives<Page<ForumThread>>,
  ),
  GetListThread: get(
    'ic',
    '/thread/GetListThread',
    (groupId: Id, type: 'list_all', page: number, query?: string) => ({ groupId, type, page, query }),
    gives<Page<ForumThread>>,
  ),
  /** From the reader's own groups, or from those still to be discovered. */
  GetListTopicCare: post(
    'ic',
    '/thread/GetListTopicCare',
    (type: 'cares' | 'discovery', isPaging: boolean, body: ForumBody, page: number, only?: TopicFilter) => ({
      ...body,
      type,
      isPaging,
      page,
      only,
    }),
    gives<Page<ForumThread>>,
  ),
  /** The liveliest of the week. */
  GetListInteresting: post(
    'ic',
    '/thread/GetListInteresting',
    (body: ForumBody) => body,
    gives<{ data: { listData?: ForumThread[] | null } }>,
  ),
  /** Marks the thread as read. */
  threadDetail: post('ic', '/thread/threadDetail', askThread, gives<{ data: ForumThread }>),
  /** The same answer, for after a vote. */
  getThreadDetail: post('ic', '/thread/getThreadDetail', askThread, gives<{ data: ForumThread }>),
  CreateThread: post('ic', '/thread/CreateThread', (thread: NewThread) => thread, gives<Done>),
  EditThread: post('ic', '/thread/EditThread', (change: ThreadChange, id: Id) => ({ ...change, id }), gives<Done>),
  DeleteThread: post('ic', '/thread/DeleteThread', (id: Id) => ({ id }), gives<Done>),
  changeNotifyStatusThread: post(
    'ic',
    '/thread/changeNotifyStatusThread',
    (notifyStatus: boolean, id: Id) => ({ notifyStatus, id }),
    gives<Done>,
  ),
  topUserComment: get('ic', '/thread/topUserComment', () => ({}), gives<{ data: RankingEntry[] }>),
}
