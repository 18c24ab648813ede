import { formatDate } from '@/core/time/formatTime'
import { type CommentFile, freshComment } from '@/services/comment'
import type { Colleague } from '@/services/hr/employee'
import type { Comment } from './authors'
import { getInfoUserComment } from './reactions'

/** What the user writes now, as a row. The service gives it its id. */
export function ownComment(me: Colleague, content: string, file?: CommentFile): Comment {
  const { jobtitleName, departmentName } = me.mainPosition ?? {}
  const { zeniId, photo, id: userId } = me
  const author = { ...getInfoUserComment(me), zeniId, photo, userId, jobtitleName, departmentName }
  return {
    ...freshComment(author, new Date().toISOString()),
    id: '',
    content,
    attachments: file ? [file] : [],
    replies: { totalCount: 0, data: [] },
  }
}

/** Without `by`, its writer has deleted it. Its replies go with it. */
export const markDeleted = (comment: Comment, by = comment.created_By.name): Comment => ({
  ...comment,
  replies: comment.replies && {
    ...comment.replies,
    data: comment.replies.data.map(reply => (reply.isDelete ? reply : markDeleted(reply, by))),
  },
  isDelete: true,
  updated_At: new Date().toISOString(),
  updated_By: { ...comment.created_By, ...comment.updated_By, name: by },
})

export const changedAt = ({ updated_At }: Comment) => formatDate(updated_At, 'DD/MM/YYYY HH:mm')

export const deletionText = (comment: Comment) =>
  `${comment.updated_By?.name || comment.created_By.name || 'Người viết'} đã xóa bình luận này lúc ${changedAt(comment)}.`
