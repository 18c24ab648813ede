/*
 * Loads each screen on demand; new and edited leaves share one form.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  CreateLeaves: () => import('./LeaveForm'),
  UpdateLeaves: () => import('./LeaveForm'),
  AddUserFollowLeaves: () => import('./AddUserFollowLeaves'),
} satisfies Screens
