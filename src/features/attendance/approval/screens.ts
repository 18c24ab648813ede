/*
 * Maps each route name to a dynamic import, so a screen's module loads when its function is
 * called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  ApprovedWork: () => import('./ApprovedWork'),
  FilterScreenWork: () => import('./FilterScreenWork'),
  ModalScreenApproved: () => import('./ModalScreen'),
  CreateNewWorks: () => import('./create/CreateNewWorks'),
  ApproveByCondition: () => import('./quick/ApproveByCondition'),
} satisfies Screens
