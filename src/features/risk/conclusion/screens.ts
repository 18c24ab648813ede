/*
 * Maps the two conclusion routes to dynamic imports, loaded when called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  RMFormAdditionalLiability: () => import('./RMFormAdditionalLiability'),
  RMDetailResponsibility: () => import('./RMDetailResponsibility'),
} satisfies Screens
