/*
 * Ties each route to an import that runs when called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  NotificationList: () => import('./NotificationList'),
  DetailNotification: () => import('./DetailNotification'),
} satisfies Screens
