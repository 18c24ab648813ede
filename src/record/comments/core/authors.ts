import { isSameId } from '@/core/isSameId'
import { getAvatar } from '@/services/avatars'
import type { CommentAuthor, CommentRecord } from '@/services/comment'
import { loadColleague } from '@/services/hr/useColleague'
import type { Reactor } from './reactions'

export type AuthorInfo = {
  jobtitleName: string
  departmentName: string
  userId: string | number
  photo: string
  zeniId?: number
}

/** A comment as the screens hold it. */
export type Comment = Omit<CommentRecord, 'action_users' | 'created_By' | 'replies'> & {
  action_users: Reactor[]
  created_By: CommentAuthor & Partial<AuthorInfo>
  replies?: { totalCount: number; data: Comment[] }
}

const nobody: CommentAuthor = { id: 0, name: '', avartar: '' }
const unknownAuthor: AuthorInfo = { jobtitleName: '', departmentName: '', photo: '', userId: 100 }

/**
 * Adds job title, department and photo to the authors of a page and of the replies that came with it. One request
 * asks for all who aren't known yet; when it fails, the comments keep the names they came with.
 */
export async function getListUserInfo(comments: CommentRecord[], cache: AuthorInfo[] = []) {
  const ids = new Set(
    comments.flatMap(one => [one, ...(one.replies?.data ?? [])]).flatMap(one => one.created_By?.id || []),
  )
  const listUserCurrent = [...cache]
  const infoOf = (id: unknown) => listUserCurrent.find(({ zeniId }) => isSameId(zeniId, id))
  for (const person of await Promise.all([...ids].map(loadColleague))) {
    if (!person || infoOf(person.zeniId)) continue
    listUserCurrent.push({
      jobtitleName: person.mainPosition?.jobtitleName ?? '',
      departmentName: person.mainPosition?.departmentName ?? '',
      userId: person.userId,
      photo: getAvatar(person.zeniId, 'small'),
      zeniId: person.zeniId,
    })
  }
  const complete = (one: CommentRecord): Comment => ({
    ...one,
    action_users: one.action_users ?? [],
    created_By: { ...(one.created_By ?? nobody), ...(infoOf(one.created_By?.id) ?? unknownAuthor) },
    replies: one.replies ? { ...one.replies, data: (one.replies.data ?? []).map(complete) } : undefined,
  })
  return { newData: comments.map(complete), listUserCurrent }
}
