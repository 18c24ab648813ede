/*
 * Ties each issue route to a function that imports its screen, so the module can load when asked
 * for.
 */
import type { Screens } from '@/navigation/routes'
import { withLastChoice } from '../shared/lastChoice'

export const screens = {
  ListIssue: withLastChoice(() => import('./ListIssue')),
  DetailIssue: () => import('./DetailIssue'),
  FilterIssue: () => import('./FilterIssue'),
  FilterIssueItem: () => import('./FilterIssueItem'),
  FinishIssue: () => import('./FinishIssue'),
} satisfies Screens
