/*
 * Maps each list route to a loader that imports its screen on demand.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  TFExternal_Assign: () => import('./Main_assign'),
  TFExternal_Me: () => import('./Main_me'),
  TFExternal_Follow: () => import('./Main_follow'),
} satisfies Screens
