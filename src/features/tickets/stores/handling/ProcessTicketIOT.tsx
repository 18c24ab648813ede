/*
 * Runs ProcessTicket with iotHandling, which allows reopening and sends away users without the
 * right.
 */
import type { TicketParams } from '../shared/records'
import { iotHandling } from './manners'
import { ProcessTicket } from './ProcessTicket'

export default function ProcessTicketIOT({ route }: { route: { params: TicketParams } }) {
  return <ProcessTicket manner={iotHandling} {...route.params} />
}
