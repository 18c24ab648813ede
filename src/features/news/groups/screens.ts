/*
 * Maps the group routes to functions that import their screen's module when called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  DetailGroups: () => import('./DetailGroups'),
  CreateGroups: () => import('./CreateGroups'),
  // Shares its screen with `CreateGroups`.
  CreateGroupSocial: () => import('./CreateGroups'),
  AddEmployList: () => import('./AddEmployList'),
  RemoveGroups: () => import('./RemoveGroups'),
} satisfies Screens
