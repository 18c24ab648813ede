/*
 * Declares the routes of the request lists with their parameters and loads the screens on demand.
 * Merging into Routes lets the compiler check the callbacks that a list hands to its filter.
 */
import type { FilterPick } from '@/kit/lists/filterLines'
import { feature } from '@/navigation/routes'
import type { RequestList } from '../requestLists'
import type { RequestFilter } from './criteria'

declare module '@/navigation/routes' {
  interface Routes {
    InternalTicket: RequestList | undefined
    Fillter_Ticket: {
      getSubmit?: (filter: RequestFilter) => void
      dataSubmid?: RequestFilter
      clearFill?: () => void
      firstKeyTab?: string
    }
    FillterContent_Ticket: FilterPick
  }
}

export const requestLists = feature({
  routes: ['InternalTicket', 'Fillter_Ticket', 'FillterContent_Ticket'],
  screens: () => import('./screens'),
})
