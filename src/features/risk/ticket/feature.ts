import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { RMTicket } from '@/services/tasks/risk/records'
import type { RMTab } from '@/services/tasks/risk/rules'

/** A follower as the page of followers shows them. */
export type FollowerRow = { id?: Id; zeniId: Id; fullName?: string; userId?: string; jobtitleName?: string }

declare module '@/navigation/routes' {
  interface Routes {
    RMTicketDetail: {
      ticketId: Id
      /** `stateOf` the ticket in the list that it was opened from. */
      listed?: string
      tabIndex?: RMTab
      /** The ticket's web page. It may name the department whose part is to be open. */
      link?: string
    }
    AddUserFollowRMTicket: {
      data: RMTicket
      listUserParams?: FollowerRow[]
      /** Takes the followers after every change that was saved. */
      changeData?: (followers: FollowerRow[]) => void
    }
  }
}

/** One risk ticket, with the tabs that fit its reader. */
export const riskTicket = feature({
  routes: ['RMTicketDetail', 'AddUserFollowRMTicket'],
  screens: () => import('./screens'),
})
