import { feature } from '@/navigation/routes'
import type { Announcement } from '@/services/ic/announcement'

declare module '@/navigation/routes' {
  interface Routes {
    NotificationList: undefined
    /** `isManagerView`: for its author and approvers, with the history in place of the comments. */
    DetailNotification: { data: Partial<Announcement> & { id: string }; isManagerView?: boolean }
  }
}

export const announcements = feature({
  routes: ['NotificationList', 'DetailNotification'],
  screens: () => import('./screens'),
})
