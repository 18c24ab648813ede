import { feature } from '@/navigation/routes'
import type { MailboxKey } from '@/services/ic/mail'
import type { OpenedRow } from '../shared/routes'

declare module '@/navigation/routes' {
  interface Routes {
    DetailMail: { row: OpenedRow; isNameActive: MailboxKey }
  }
}

export const mailReading = feature({ routes: ['DetailMail'], screens: () => import('./screens') })
