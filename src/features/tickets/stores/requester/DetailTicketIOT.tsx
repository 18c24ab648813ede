import type { TicketParams } from '../shared/records'
import { DetailTicket } from './DetailTicket'
import { iotRequesting } from './manners'

export default function DetailTicketIOT({ route }: { route: { params: TicketParams } }) {
  return <DetailTicket manner={iotRequesting} {...route.params} />
}
