/*
 * Adds the parameters of three mail routes to the app's route types and registers those routes
 * with screens imported on demand.
 */
import { feature } from '@/navigation/routes'
import type { MailLabel } from '@/services/ic/mail'

declare module '@/navigation/routes' {
  interface Routes {
    /** `type` is the key of a menu entry. */
    Mail: { type?: string } | undefined
    CreateLabel: { label?: MailLabel } | undefined
    ListLabel: undefined
  }
}

export const mailLists = feature({ routes: ['Mail', 'CreateLabel', 'ListLabel'], screens: () => import('./screens') })
