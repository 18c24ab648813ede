/*
 * Maps the profile's own two routes to lazy imports of their screens.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  ProfileV2: () => import('./ProfileV2Screen'),
  fieldProfileModal: () => import('./change/FieldProfileModal'),
} satisfies Screens
