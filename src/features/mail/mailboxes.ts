import { openPlace } from '@/navigation/openPlace'
import { boundActions } from '@/store'

const mailboxes: Record<string, { name: string; title: string }> = {
  mail: { name: 'inbox?', title: 'Hộp thư đến' },
  mail_star: { name: 'starred?', title: 'Có đánh dấu sao' },
  mail_send: { name: 'sent?', title: 'Hộp thư đi' },
  mail_draf: { name: 'draft?', title: 'Nháp' },
  mail_trash: { name: 'trash?', title: 'Thùng rác' },
}

/** The mailbox that an entry of the menu stands for. */
export const checkTypeMail = (type: string) => mailboxes[type] ?? mailboxes.mail!

export function openMailbox(type: string) {
  boundActions.draweActive(checkTypeMail(type))
  openPlace({ route: 'Mail', params: { type } })
}
