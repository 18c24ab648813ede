import type { FilterPick } from '@/kit/lists/filterLines'
import { feature } from '@/navigation/routes'
import type { RequestFilter } from './criteria'

declare module '@/navigation/routes' {
  interface Routes {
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
