/*
 * Turns menu entries, labels and link addresses into mailboxes, and opens the one chosen. Entries
 * and addresses share one table, read in opposite directions, so a new mailbox needs a single line
 * there.
 */
import { openPlace } from '@/navigation/openPlace'
import type { MailboxKey, MailLabel } from '@/services/ic/mail'
import { boundActions } from '@/store'

export type Mailbox = { name: MailboxKey; title: string }

const titles: Record<MailboxKey, string> = {
  'starred?': 'Có đánh dấu sao',
  'sent?': 'Hộp thư đi',
  'draft?': 'Nháp',
  'trash?': 'Thùng rác',
  'lable?': 'Tạo nhãn mới',
}

export const mailboxOf = (name: MailboxKey): Mailbox => ({ name, title: titles[name] ?? 'Hộp thư đến' })

export const isLabelKey = (name: MailboxKey) => name.includes('search?labelIds')
/**
 * Label 71 without a name becomes "search?labelIds=71" with the title "--".
 */
export const mailboxOfLabel = ({ id, label }: MailLabel): Mailbox => ({
  name: `search?labelIds=${id}`,
  title: label || '--',
})

const ofMenu: Record<string, MailboxKey> = {
  mail_star: 'starred?',
  mail_send: 'sent?',
  mail_draf: 'draft?',
  mail_trash: 'trash?',
  mail_storage: 'storaged?',
}

/** The mailbox that an entry of the menu stands for. */
export const checkTypeMail = (type = '') => mailboxOf(ofMenu[type] ?? 'inbox?')

/** The same for the address of a mailbox, as "sent". */
export const typeOfAddress = (name: string) => Object.keys(ofMenu).find(type => ofMenu[type] === `${name}?`)

/**
 * The menu's active mailbox is set before the route opens. An unknown type gives the inbox there,
 * but is passed on unchanged in the route's parameters.
 */
export function openMailbox(type: string) {
  boundActions.draweActive(checkTypeMail(type))
  openPlace({ route: 'Mail', params: { type } })
}
