import { dataOf, failureText, failureTexts } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import type { MediaItem } from '@/kit/media/mediaItem'
import { VelmoraGraphQL } from '@/services/comment'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { rootOf } from '@/services/transport/graphqlResult'
import type { Comment } from './core/authors'
import type { Mention } from './core/mentions'
import { sendNotice } from './core/notices'
import { ownComment } from './core/records'
import { sendOnce } from './core/writtenBefore'
import type { ThreadSetting } from './thread'
import { uploadOne } from './UC'

/** What the input hands on: `text` is HTML, and the pictures are still on the device. `origin` as `sendOnce` takes it. */
export type Written = { text: string; listTag: Mention[]; listImage: MediaItem[]; origin: object }

/** The service's reason stands alone: a second try would often fail the same way. */
export function sayNotSent(caught: unknown) {
  const reason = failureText(caught)
  const isReason = reason !== failureTexts.usual && reason !== failureTexts.system
  ToastShow('error', isReason ? reason : 'Chưa gửi được bình luận. Vui lòng thử lại.')
}

/** Uploads and writes a comment or, with `parentId`, a reply; throws when either fails. Nobody is told yet. */
export async function writeComment(written: Written, me: Colleague, thread: ThreadSetting, parentId?: string) {
  const { text: content, listTag, listImage, origin } = written
  const sent = ownComment(me, content)
  const { tokenID: token, linkUrl: ref_Url, moduleName } = thread
  const file = await uploadOne(listImage)
  const mentioned = [...new Set(listTag.map(({ zeniId }) => zeniId))]
  const input = { token, parentId, ref_Url, content, moduleName, tagged_Ids: mentioned, attachments: file }
  const created = await sendOnce(
    { token, parentId, origin },
    { content, attachments: file && [file] },
    me.zeniId,
    async () =>
      dataOf(await rootOf(parentId ? VelmoraGraphQL.addNewReplyComment(input) : VelmoraGraphQL.addCommentNews(input))),
  )
  const comment: Comment = { ...sent, ...created, attachments: file ? [file] : [] }
  return { comment, mentioned }
}

export type Posted = Awaited<ReturnType<typeof writeComment>>

/** After a reply: the thread's counts, then those mentioned, then the author of the comment. */
export async function tellOfReply(
  { comment, mentioned }: Posted,
  parent: Comment,
  me: Colleague,
  thread: ThreadSetting,
) {
  const { tokenID, fromNoti } = thread
  await VelmoraIc.updatrTheard(tokenID, {
    sendToUser: me.zeniId,
    type: 3,
    countDeleted: 0,
    taggedIds: mentioned,
    userInfo: me,
    commentId: comment.id,
    parentId: parent.id,
  }).catch(() => {})
  if (!fromNoti) return
  const where = fromNoti.content ? ` tại ${fromNoti.content}` : '.'
  await sendNotice({ ...fromNoti, sendToUser: mentioned, content: `đã nhắc đến bạn trong một bình luận${where}` })
  await sendNotice({ ...fromNoti, sendToUser: [parent.created_By.id], content: `đã trả lời bình luận của bạn${where}` })
}
