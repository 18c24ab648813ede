import { dataIfAny } from '@/core/load/result'
import { type CommentRecord, commentOperations } from '@/services/comment'
import { placesOf } from '@/services/files/attachment'
import { rootOf } from '@/services/transport/graphqlResult'

const { readThread, readReplies } = commentOperations
const pageSize = 50

/**
 * A comment as it is by now, or a reply to `parentId`; nothing when it can't be found. The service only gives pages, the
 * newest first, and mostly it stands on the first.
 */
export async function readComment(token: string, id: string, parentId?: string): Promise<CommentRecord | undefined> {
  for (let page = 1; ; page++) {
    const found = await dataIfAny(
      rootOf(
        parentId && parentId !== id
          ? readReplies(token, parentId, page, pageSize, pageSize)
          : readThread(token, page, pageSize, pageSize),
      ),
    )
    const rows = found?.data ?? []
    // The newest reply comes with its comment.
    const comment = rows.flatMap(row => [row, ...(row.replies?.data ?? [])]).find(row => row.id === id)
    if (comment || !rows.length || page * pageSize >= found!.totalCount) return comment
  }
}

/** What an edit replaces. */
export type Editable = Pick<CommentRecord, 'id' | 'content' | 'attachments'>

/**
 * Whether somebody has edited it meanwhile, as its writer may on another device. The same `text` as now may be there
 * because an answer got lost.
 */
export const isEditedSince = (before: Editable, now: Editable, text: string) =>
  ![before.content, text].includes(now.content) ||
  String(placesOf(before.attachments)) !== String(placesOf(now.attachments))
