/*
 * Maps each route to a function that imports its screen, so a screen's module loads when that
 * function is called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  CreatePointScreen: () => import('./CreatePoint'),
  ChoiceDepartScreen: () => import('./ChoiceDepart'),
  SelectTemplate: () => import('./SelectTemplate'),
  SelectPersonByTemplate: () => import('./SelectPersonByTemplate'),
  CreateIssue: () => import('./CreateIssue'),
} satisfies Screens
