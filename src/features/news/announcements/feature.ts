import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    NotificationList: undefined
    /** `isManagerView`: for its author and approvers, with the history in place of the comments. */
    DetailNotification: { data: { id: string; isReaded?: boolean }; isManagerView?: boolean }
  }
}

export const announcements = feature({
  routes: ['NotificationList', 'DetailNotification'],
  screens: () => import('./screens'),
})
