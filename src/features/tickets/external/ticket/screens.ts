/*
 * Pairs each ticket route with a function that imports its page when called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  DetailTicketExternal: () => import('./DetailTicketExternal'),
  DetailTicketExternalKorvo: () => import('./DetailTicketExternalKorvo'),
  DetailTicketExternal_PXD: () => import('./DetailTicketExternal_PXD'),
} satisfies Screens
