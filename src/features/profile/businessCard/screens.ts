/*
 * Maps each card route to a dynamic import of its screen.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  CardBusiness: () => import('./CardBusiness'),
  CardBusinessInfo: () => import('./Info'),
  CardBusinessCreateQR: () => import('./Edit'),
} satisfies Screens
