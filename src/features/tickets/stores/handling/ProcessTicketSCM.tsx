/*
 * Runs ProcessTicket with scmHandling, which offers no handler sheet while there are no
 * candidates.
 */
import type { TicketParams } from '../shared/records'
import { scmHandling } from './manners'
import { ProcessTicket } from './ProcessTicket'

export default function ProcessTicketSCM({ route }: { route: { params: TicketParams } }) {
  return <ProcessTicket manner={scmHandling} {...route.params} />
}
