import type { Colleague } from '@/services/hr/employee'
import type { TFTicket } from '@/services/tasks/internalRequest'
import type { TFCategory } from '@/services/tasks/requestCategory'

/** A request as a list holds it. */
export type RequestRow = TFTicket & { ticketCategory?: TFCategory | null; userCreate?: Colleague | null }

/** A link or a notice knows no more of a request than its id. */
export type KnownRequest = Partial<RequestRow> & { id: string }
