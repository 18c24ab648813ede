import type { FormParams } from '../shared/records'
import { TicketForm } from './TicketForm'
import { iotForm } from './variants'

export default function CreateMaintenScreenIOT({ route }: { route: { params?: FormParams } }) {
  return <TicketForm variant={iotForm} params={route.params} />
}
