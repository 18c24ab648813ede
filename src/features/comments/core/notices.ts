import type { Colleague } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { NotificationRequest } from '@/services/ic/notification'

/** The comment is saved by then, so a notice that fails is nothing to tell its writer. Nobody is told twice. */
export async function sendNotice(request: NotificationRequest) {
  const sendToUser = [...new Set(request.sendToUser)]
  if (sendToUser.length) await VelmoraIc.sentNotiTicket({ ...request, sendToUser }).catch(() => {})
}

type ReactionNotice = {
  /** The reaction that was set; nothing when one was taken back, which nobody is told. */
  value: string | null | undefined
  /** The host's template: its `content` names the item. */
  fromNoti?: NotificationRequest | null
  sendToUserZeniId: number
  notiContentDefault?: string
}

/** Tells the author of a comment of a reaction. */
export async function sendNotiHandler({
  value,
  fromNoti,
  sendToUserZeniId,
  notiContentDefault = 'đã bày tỏ cảm xúc đến bình luận của bạn tại ',
}: ReactionNotice) {
  if (!value || !fromNoti) return
  await sendNotice({ ...fromNoti, sendToUser: [sendToUserZeniId], content: notiContentDefault + fromNoti.content })
}

/** The forum counts what goes on in its threads. */
export const reportReaction = (commentId: string, colleague: Colleague) =>
  VelmoraIc.updatrTheard(commentId, {
    sendToUser: colleague.zeniId,
    type: 1,
    userInfo: colleague,
    commentId,
    taggedIds: [],
    countDeleted: 0,
  }).catch(() => {})
