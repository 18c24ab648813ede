/*
 * Maps each route to an import that loads its page when called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  ProcessTicketMainten: () => import('./ProcessTicketMainten'),
  ProcessTicketSCM: () => import('./ProcessTicketSCM'),
  ProcessTicketIOT: () => import('./ProcessTicketIOT'),
} satisfies Screens
