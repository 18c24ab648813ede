import type { MailboxKey, MailMessage } from '@/services/ic/mail'
import type { OpenedRow } from '../shared/routes'

/**
 * At which message a thread opens: at the draft for which it was opened, or at the new message that its row stands for.
 * What has been read begins at its beginning. From a link or a notification nothing but the id is known: it means the
 * newest one.
 */
export function placeToOpen(messages: MailMessage[], { createdAt, mailInfo }: OpenedRow, mailbox: MailboxKey) {
  if (mailbox === 'draft?') return messages.findLastIndex(({ isDraft }) => isDraft)
  if (mailInfo?.isReaded) return 0
  const place = messages.findIndex(message => message.createdAt === createdAt)
  return place < 0 ? messages.findLastIndex(({ isDraft }) => !isDraft) : place
}
