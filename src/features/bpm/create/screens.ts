/*
 * Maps each route to an import that runs when called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  FlowCreatingScreen: () => import('./FlowCreatingScreen'),
  BudgetCheckedScreen: () => import('./BudgetCheckedScreen'),
} satisfies Screens
