/*
 * Ties the route to its screen, imported only on demand.
 */
import type { Screens } from '@/navigation/routes'

export const screens = { DetailTicketInternal: () => import('./DetailTicket') } satisfies Screens
