import { feature } from '@/navigation/routes'
import type { TicketParams } from '../shared/records'

declare module '@/navigation/routes' {
  interface Routes {
    DetailTicketMainten: TicketParams
    DetailTicketSCM: TicketParams
    DetailTicketIOT: TicketParams
  }
}

export const ownTickets = feature({
  routes: ['DetailTicketMainten', 'DetailTicketSCM', 'DetailTicketIOT'],
  screens: () => import('./screens'),
})
