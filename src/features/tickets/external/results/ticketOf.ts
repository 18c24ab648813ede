import { isSameId } from '@/core/isSameId'
import type { Id } from '@/services/hr/employee'
import { externalOperations } from '@/services/tasks/external/operations'
import type { ExternalTicket } from '@/services/tasks/external/records'
import { store } from '@/store'

/** A department's record, or what a link says about it. */
type Wanted = { id?: Id; ticketId?: Id; departmentId?: Id }

export const ticketIdOf = ({ ticketId, id }: Wanted) => ticketId ?? id ?? ''

/** The ticket with its departments, as far as the user's job title may see them. */
export const ticketOf = (wanted: Wanted) =>
  externalOperations.get_detail_ticket_external_jobTitle(
    ticketIdOf(wanted),
    store.getState().app.colleague?.mainPosition?.jobtitleId ?? '',
  )

export const handlingIn = (ticket: ExternalTicket | undefined, { id, departmentId }: Wanted) =>
  ticket?.handleableDepartments?.find(one => (id ? isSameId(one.id, id) : isSameId(one.departmentId, departmentId)))
