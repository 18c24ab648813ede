import type { FormParams } from '../shared/records'
import { TicketForm } from './TicketForm'
import { maintenanceForm } from './variants'

export default function CreateMaintenScreen({ route }: { route: { params?: FormParams } }) {
  return <TicketForm variant={maintenanceForm} params={route.params} />
}
