import type { Colleague } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { NotificationRequest } from '@/services/ic/notification'

export type Notice = NotificationRequest & {
  /** Where an item has a page for each side: which one a reader is led to, in place of `link`. */
  linkFor?: (reader: number) => string
}

/**
 * The comment is saved by then, so a notice that fails is nothing to tell its writer. Nobody is told twice, and nobody
 * without an account at all.
 */
export async function sendNotice({ linkFor, ...request }: Notice) {
  const readers = [...new Set(request.sendToUser)].filter(Boolean)
  const linkOf = (reader: number) => linkFor?.(reader) ?? request.link
  for (const link of new Set(readers.map(linkOf))) {
    const sendToUser = readers.filter(reader => linkOf(reader) === link)
    await VelmoraIc.sentNotiTicket({ ...request, link, sendToUser }).catch(() => {})
  }
}

type ReactionNotice = {
  /** The reaction that was set; nothing when one was taken back, which nobody is told. */
  value: string | null | undefined
  /** The host's template: its `content` names the item. */
  fromNoti?: Notice | null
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
