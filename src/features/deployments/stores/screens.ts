/*
 * Loads each screen of the feature only when its route is first needed.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  ListDepart_Deploy: () => import('./ListDepart'),
  FilterDeployDetailStore: () => import('./FilterStores'),
  DetailStoreWorkScreen: () => import('./StoreWork'),
} satisfies Screens
