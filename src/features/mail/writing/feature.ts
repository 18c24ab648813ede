import { feature } from '@/navigation/routes'
import type { MailboxKey, MailMessage } from '@/services/ic/mail'
import type { TypeReply } from '../shared/routes'
import type { MailContact } from './recipients'

declare module '@/navigation/routes' {
  interface Routes {
    EditorMail: { listSend?: MailContact[] } | undefined
    ReplyMail: { data: MailMessage; typeReply: TypeReply; isNameActive: MailboxKey }
  }
}

export const mailWriting = feature({ routes: ['EditorMail', 'ReplyMail'], screens: () => import('./screens') })
