/*
 * Maps each route name to a dynamic import, so a screen's module loads on demand.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  FormDetailScreen: () => import('./FormDetailScreen'),
  ProcessHistoryScreen: () => import('./ProcessHistoryScreen'),
  BudgetCheckingScreen: () => import('./BudgetCheckingScreen'),
  GuideLineScreen: () => import('./GuideLineScreen'),
} satisfies Screens
