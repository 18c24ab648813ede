/*
 * Maps each report route to a lazy import of its screen.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  QualityReport: () => import('./QualityReport'),
  ListRankReport: () => import('./ListRankReport'),
} satisfies Screens
