import type { Colleague } from '@/services/hr/employee'
import type { TFTicket } from '@/services/tasks/internalRequest'
import type { TFCategory } from '@/services/tasks/requestCategory'

/** A request as a list holds it. */
export type RequestRow = TFTicket & { ticketCategory?: TFCategory | null; userCreate?: Colleague | null }

/** A link or a notice knows no more of a request than its id. */
export type KnownRequest = Partial<RequestRow> & { id: string }

/** How far a request is and whose: what its card says, and every step goes by. */
export const stateOf = ({
  status,
  ticketCategoryId,
  departmentHandling,
  handler,
  personInChargeIds,
}: Partial<TFTicket>) => [
  status,
  ticketCategoryId,
  departmentHandling?.department_Id,
  handler?.user_Id,
  personInChargeIds?.map(({ user_Id }) => user_Id),
]

/** Whose a request is, however far it is. */
export const holderOf = (request: TFTicket) => stateOf({ ...request, status: undefined })
