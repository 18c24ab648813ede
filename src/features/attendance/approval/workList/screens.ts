/*
 * Gives each route a function that imports its screen when called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  WorkList: () => import('./WorkList'),
  ApprovedDetail: () => import('./ApprovedDetail'),
  ApprovedOverTime: () => import('./ApproveOverTimeDetail'),
} satisfies Screens
