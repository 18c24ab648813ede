/*
 * Maps the mail routes to functions that import their screens.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  Mail: () => import('./MainScreen'),
  CreateLabel: () => import('./CreateLabel'),
  ListLabel: () => import('./ListLabel'),
} satisfies Screens
