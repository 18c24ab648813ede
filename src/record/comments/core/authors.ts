import { isSameId } from '@/core/isSameId'
import { getAvatar } from '@/services/avatars'
import type { CommentAuthor, CommentRecord } from '@/services/comment'
import { loadColleague } from '@/services/hr/useColleague'

export type AuthorInfo = {
  jobtitleName: string
  departmentName: string
  userId: string | number
  photo: string
  zeniId?: number
}

/** A comment as the screens hold it. */
export type Comment = Omit<CommentRecord, 'created_By' | 'replies'> & {
  created_By: CommentAuthor & Partial<AuthorInfo>
  replies?: { totalCount: number; data: Comment[] }
}

const unknownAuthor: AuthorInfo = { jobtitleName: '', departmentName: '', photo: '', userId: 100 }

/**
 * Adds job title, department and photo to the authors of a page and of the replies that came with it. One request
 * asks for all who aren't known yet; when it fails, the comments keep the names they came with.
 */
export async function getListUserInfo(comments: CommentRecord[], cache: AuthorInfo[] = []) {
  const ids = new Set(comments.flatMap(one => [one, ...(one.replies?.data ?? [])]).map(one => one.created_By?.id))
  const listUserCurrent = [...cache]
  const infoOf = (id: unknown) => listUserCurrent.find(({ zeniId }) => isSameId(zeniId, id))
  for (const person of await Promise.all([...ids].filter(Boolean).map(loadColleague))) {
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
    created_By: { ...one.created_By, ...(infoOf(one.created_By?.id) ?? unknownAuthor) },
    ...(one.replies && { replies: { ...one.replies, data: (one.replies.data ?? []).map(complete) } }),
  })
  return { newData: comments.map(complete), listUserCurrent }
}
