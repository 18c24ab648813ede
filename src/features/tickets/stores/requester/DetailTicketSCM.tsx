import type { TicketParams } from '../shared/records'
import { DetailTicket } from './DetailTicket'
import { scmRequesting } from './manners'

export default function DetailTicketSCM({ route }: { route: { params: TicketParams } }) {
  return <DetailTicket manner={scmRequesting} {...route.params} />
}
