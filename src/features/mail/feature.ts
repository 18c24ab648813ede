/*
 * Puts the mail feature together from its lists, reading and writing parts, and adds menu entries,
 * a shortcut for a new mail and a link handler.
 */
import { feature } from '@/navigation/routes'
import { mailLists } from './lists/feature'
import { checkTypeMail, openMailbox, typeOfAddress } from './mailboxes'
import { mailReading } from './reading/feature'
import { mailWriting } from './writing/feature'

const entryOf = (key: string, icon: string) => ({
  group: 'mail',
  key,
  title: checkTypeMail(key).title,
  icon,
  // Mailboxes open through a function, unlike the entry for writing, which names a route.
  open: () => openMailbox(key),
})

export const mail = feature({
  parts: [mailLists, mailReading, mailWriting],
  menu: [
    entryOf('mail', 'Icons.mail'),
    entryOf('mail_star', 'Icons.star_01'),
    entryOf('mail_send', 'Icons.send'),
    entryOf('mail_draf', 'Icons.file'),
    entryOf('mail_trash', 'Icons.trash'),
    { group: 'mail', key: 'mail_create', title: 'Soạn Thư', icon: 'Icons.edit', route: 'EditorMail' },
  ],
  quickCreate: [{ key: 'mail', title: 'Soạn Thư', icon: 'SvgCP.quick_mail', route: 'EditorMail' }],
  links: {
    21: ({ path, ids: [id] }) => {
      // A path of `/trash/5` splits into an empty piece, `trash` and `5`; the first is skipped.
      // Without an id the list opens, on `mail` if the address is unknown.
      const [, mailbox = 'inbox'] = path.split('/')
      if (!id) return { route: 'Mail', params: { type: typeOfAddress(mailbox) ?? 'mail' } }
      return { route: 'DetailMail', params: { row: { id }, isNameActive: `${mailbox}?` } }
    },
  },
})
