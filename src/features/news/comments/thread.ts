import type { Comment } from '@/record/comments/core/authors'
import type { EFilterComment } from '@/record/comments/core/filter'
import type { Mention } from '@/record/comments/core/mentions'
import type { AttachmentItem } from '@/services/files/attachment'
import type { Id } from '@/services/hr/employee'
import type { NotificationRequest } from '@/services/ic/notification'

/** Which thread a screen writes into. */
export type DataToken = {
  token: string
  /** The item's web link: a notice leads there. */
  ref_Url: string
  moduleName: string
  /** With it, new comments are replies to that one. */
  parentId?: string
  /** The host's number among the notifications. */
  module?: number
  /** The host sends its own notices after a post. */
  callbackPushNotiComment?: () => unknown
}

/** What a host says about its item. */
export type ThreadHost = {
  moduleName?: string
  linkUrl?: string
  module?: number
  /** Of a forum thread, which is told of deletions. */
  threadId?: Id
  /** Who has one of these roles may delete every comment. */
  listRoles?: string[]
  /** Read-only: nobody replies. */
  noEditable?: boolean
  /** The notice of a reaction: its `content` names the item. */
  fromNoti?: NotificationRequest | null
  filter?: EFilterComment
}

/** A comment of this screen has a `localId` and `isWriting` until the service has confirmed it. */
export type ShownComment = Comment & { localId?: string; isWriting?: boolean }

/** What the input hands on. */
export type Written = {
  text: string
  listTag: Mention[]
  listImage: AttachmentItem[]
  /** As `sendOnce` takes it. */
  origin: object
  onFailed?: (caught: unknown) => void
}

/** What the list learns from the input. */
export type ThreadChange =
  | { kind: 'pending' | 'confirmed' | 'failed'; comment: ShownComment }
  | { kind: 'edited'; comment: Pick<Comment, 'id' | 'content' | 'attachments' | 'updated_At'> }
