import type { TFTicket } from '@/services/tasks/internalRequest'
import type { TFCategory } from '@/services/tasks/requestCategory'

/** A request as a list holds it. */
export type RequestRow = TFTicket & { ticketCategory?: TFCategory | null }

/** A link or a notice knows no more of a request than its id. */
export type KnownRequest = Partial<RequestRow> & { id: string }

declare module '@/navigation/routes' {
  interface Routes {
    CreateTicketInternal: undefined
    TypeRequestInternal: {
      listTFCate: TFCategory[]
      itemCheck?: TFCategory | null
      value?: (category: TFCategory) => void
    }
    SuccessSubmitInternal: undefined
  }
}
