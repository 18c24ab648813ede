import type { FormParams } from '../shared/records'
import { TicketForm } from './TicketForm'
import { scmForm } from './variants'

export default function CreateMaintenScreenSCM({ route }: { route: { params?: FormParams } }) {
  return <TicketForm variant={scmForm} params={route.params} />
}
