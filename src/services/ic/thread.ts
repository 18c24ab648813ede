import type { Colleague, Id } from '../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../transport/operation.ts'
import type { GetBody } from '../viewerContext.ts'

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
  action?: { createdBy: number; type: number }[]
}

/** What the forum knows of its reader. */
type ForumBody = Awaited<ReturnType<typeof GetBody>>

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
    (type: 'cares' | 'discovery', isPaging: boolean, body: ForumBody, page: number) => ({
      ...body,
      type,
      isPaging,
      page,
    }),
    gives<Page<ForumThread>>,
  ),
}
