import type { TicketParams } from '../shared/records'
import { DetailTicket } from './DetailTicket'
import { maintenanceRequesting } from './manners'

export default function DetailTicketMainten({ route }: { route: { params: TicketParams } }) {
  return <DetailTicket manner={maintenanceRequesting} {...route.params} />
}
