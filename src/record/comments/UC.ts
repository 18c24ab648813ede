import { type ApiResult, dataOf, failureText, isLost, isRefused } from '@/core/load/result'
import { showWarning } from '@/core/messages/warnings'
import type { MediaItem } from '@/kit/media/mediaItem'
import { type CommentRecord, reactionTo, VelmoraGraphQL } from '@/services/comment'
import { uploadOrFail } from '@/services/files/upload'
import type { Colleague } from '@/services/hr/employee'
import { rootOf } from '@/services/transport/graphqlResult'
import type { Comment } from './core/authors'
import { reportReaction, sendNotiHandler } from './core/notices'
import { getInfoUserComment, getMyReaction, recheckReactionCommentItem, withReactionsOf } from './core/reactions'
import { type Editable, readComment } from './core/readComment'
import type { ThreadSetting } from './thread'

/** A comment shows one attachment: the last, where another client has stored several. */
export const getSource = ({ attachments }: Pick<CommentRecord, 'attachments'>) => attachments?.at(-1) ?? undefined

/** The one file that a comment carries, stored. Throws when it can't be, so that nothing is written without it. */
export const uploadOne = async (listImage: MediaItem[]) =>
  (await uploadOrFail(listImage.slice(0, 1), false, false, false)).at(0)

/**
 * Nothing after a failure, which a box tells: a lost connection by its name, anything else as `ours`. Mostly the
 * comment has been deleted meanwhile, or only the answer got lost, so the thread comes again.
 */
const dataOrWarning = <Data>(asked: Promise<ApiResult<{ data: Data }>>, ours: string, { update }: ThreadSetting) =>
  asked.then(dataOf).catch((caught): undefined => {
    showWarning(failureText(caught, ours))
    if (isRefused(caught) || isLost(caught)) update?.()
  })

export type Change = (comment: Comment) => Comment

/** Sets the user's reaction or, with the empty name, takes it back. Gives the change once the service has agreed. */
export async function callApiCheckAction(value: string, comment: Comment, me: Colleague, thread: ThreadSetting) {
  // The same name again takes a reaction back.
  const reaction = reactionTo(value || getMyReaction(comment, me.zeniId), thread.tokenID, comment.id)
  if (!(await dataOrWarning(rootOf(VelmoraGraphQL.actionComment(reaction)), 'Lỗi !!', thread))) return
  reportReaction(comment.id, me).then(() =>
    sendNotiHandler({ value, fromNoti: thread.fromNoti, sendToUserZeniId: comment.created_By.id }),
  )
  // The same reaction may have been given on another device: then this one has taken it back.
  const now = await readComment(thread.tokenID, comment.id, thread.parentId)
  return (held: Comment) => withReactionsOf(now, recheckReactionCommentItem(getInfoUserComment(me), held, value))
}

export type Edited = { htlm: string; listImage: MediaItem[] }

/** Saves an edit, which mentions and tells nobody. Gives the change once the service has agreed. */
export async function callApiUpdateComment({ htlm, listImage }: Edited, comment: Editable, thread: ThreadSetting) {
  const file = await uploadOne(listImage)
  const { tokenID: token, linkUrl: ref_Url, moduleName } = thread
  const attachments = [...(comment.attachments ?? []).slice(0, -1), ...(file ? [file] : [])]
  const input = { token, id: comment.id, ref_Url, content: htlm, moduleName, tagged_Ids: [], attachments }
  const saved = await dataOrWarning(rootOf(VelmoraGraphQL.updateComment(input)), 'Lỗi!', thread)
  if (!saved) return
  const changed = { content: saved.content, attachments, updated_At: new Date().toISOString() }
  return (held: Comment) => ({ ...held, ...changed })
}

/** Whether it has gone. */
export const callApiDeleteComment = async (id: string, thread: ThreadSetting) =>
  !!(await dataOrWarning(rootOf(VelmoraGraphQL.deleteComment({ token: thread.tokenID, id })), 'Lỗi!', thread))
