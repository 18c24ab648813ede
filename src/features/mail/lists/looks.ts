/*
 * Supplies the icons, the names and the texts for empty lists of the mailboxes, from one table
 * keyed by mailbox.
 */
import type { IconName } from '@/kit/icons/Icon'
import type { MailboxKey } from '@/services/ic/mail'
import { isLabelKey, type Mailbox, mailboxOf } from '../mailboxes'

/** In the order of the side panel. */
export const mailboxLooks: Record<MailboxKey, { icon: IconName; place: string }> = {
  'inbox?': { icon: 'inbox', place: 'Hộp Thư Đến' },
  'starred?': { icon: 'star_01', place: 'Đánh Dấu Sao' },
  'sent?': { icon: 'send', place: 'Thư Đã Gửi' },
  'draft?': { icon: 'file', place: 'Nháp' },
  'storaged?': { icon: 'archive', place: 'Lưu Trữ' },
  'trash?': { icon: 'trash', place: 'Thùng Rác' },
}

/** The archive has no title of its own. */
export const entryTitleOf = (name: MailboxKey) => (name === 'storaged?' ? 'Lưu trữ' : mailboxOf(name).title)

/**
 * A label's key, as "search?labelIds=7", has no entry in the table, so the defaults apply: a label
 * titled "Gấp" gives the tag icon and "Không có thư nào trong nhãn Gấp".
 */
export function emptyOf({ name, title }: Mailbox) {
  const { icon = 'tag', place = isLabelKey(name) ? `nhãn ${title}` : 'nhãn' } = mailboxLooks[name] ?? {}
  return { emptyIcon: icon, emptyText: `Không có thư nào trong ${place}` }
}
