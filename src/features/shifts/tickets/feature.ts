import { feature } from '@/navigation/routes'
import type { ShiftChangeTicket } from '@/services/hr/shifts/shiftTicket'

type TicketId = string | number

declare module '@/navigation/routes' {
  interface Routes {
    rpzkShiftRequest:
      | { type?: string; keyApp?: string; from_notification?: boolean; shiftTicketId?: TicketId }
      | undefined
    /** `listId` holds the tickets of the list it was opened from, `index` this one's place there. */
    rpzk_shiftRequestDetail: {
      shiftTicketId: TicketId
      listId: TicketId[]
      index: number
      typeTab: number
      onLoad?: (ticket: ShiftChangeTicket) => void
    }
    rpzk_requestToChangeShift: undefined
    shiftRequestHelpNote: undefined
  }
}

export const shiftTickets = feature({
  routes: ['rpzkShiftRequest', 'rpzk_shiftRequestDetail', 'rpzk_requestToChangeShift', 'shiftRequestHelpNote'],
  rising: ['rpzk_shiftRequestDetail', 'rpzk_requestToChangeShift', 'shiftRequestHelpNote'],
  screens: () => import('./screens'),
})
