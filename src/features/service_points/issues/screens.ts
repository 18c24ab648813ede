import type { Screens } from '@/navigation/routes'

export const screens = {
  ListIssue: () => import('./ListIssue'),
  DetailIssue: () => import('./DetailIssue'),
  FilterIssue: () => import('./FilterIssue'),
  FilterIssueItem: () => import('./FilterIssueItem'),
  FinishIssue: () => import('./FinishIssue'),
} satisfies Screens
