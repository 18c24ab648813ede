/*
 * Registers the three handling routes, with their params and a screen loader.
 */
import { feature } from '@/navigation/routes'
import type { TicketParams } from '../shared/records'

declare module '@/navigation/routes' {
  interface Routes {
    ProcessTicketMainten: TicketParams
    ProcessTicketSCM: TicketParams
    ProcessTicketIOT: TicketParams
  }
}

export const ticketHandling = feature({
  routes: ['ProcessTicketMainten', 'ProcessTicketSCM', 'ProcessTicketIOT'],
  // The import runs only when this function is called.
  screens: () => import('./screens'),
})
