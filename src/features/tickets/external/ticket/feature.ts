import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { DepartmentHandling, ExternalTicket } from '@/services/tasks/external/records'

export type TicketParams = {
  /** A list hands over its record; a link knows only the id. */
  data_props?: ExternalTicket | { id: Id }
  /** The department that the user comes from: it names the ticket where that couldn't be loaded. */
  data_ticket_parent?: DepartmentHandling
  hide_option?: boolean
  /** Begins with this view, whichever departments the user handles. */
  view?: 'info'
  /** The status, the followers or a department have changed. */
  onChanged?: () => void
}

declare module '@/navigation/routes' {
  interface Routes {
    DetailTicketExternal: TicketParams | undefined
    DetailTicketExternalKorvo: TicketParams | undefined
    DetailTicketExternal_PXD: TicketParams | undefined
  }
}

/** A customer ticket as a whole. */
export const externalTicket = feature({
  routes: ['DetailTicketExternal', 'DetailTicketExternalKorvo', 'DetailTicketExternal_PXD'],
  screens: () => import('./screens'),
})
