/*
 * Runs ProcessTicket with maintenanceHandling, which gives every field a row and offers search and
 * guides.
 */
import type { TicketParams } from '../shared/records'
import { maintenanceHandling } from './manners'
import { ProcessTicket } from './ProcessTicket'

export default function ProcessTicketMainten({ route }: { route: { params: TicketParams } }) {
  return <ProcessTicket manner={maintenanceHandling} {...route.params} />
}
