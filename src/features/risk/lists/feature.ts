import { feature } from '@/navigation/routes'
import type { RMCondition, RMFollowingCondition } from '@/services/tasks/risk/records'

/** What a filter hands back to its list. */
type ListParams<Condition> = { conditionProps?: Condition; isFilter?: boolean } | undefined

/** `start` is what the list shows by itself. */
type Filtering<Condition> = { conditionProps?: Condition; start?: Condition }

declare module '@/navigation/routes' {
  interface Routes {
    RMTicketAssignedVotes: ListParams<RMCondition>
    RMTicketBackLogs: ListParams<RMCondition>
    RMTicketFollowing: ListParams<RMFollowingCondition>
    /** `listTypeIndex`: the list to return to. */
    RMTicketFilter: { listTypeIndex: number } & Filtering<RMCondition>
    RMTicketFilterFollowing: Filtering<RMFollowingCondition> | undefined
  }
}

/** The risk tickets that somebody has to explain or follows, and their filters. */
export const riskLists = feature({
  routes: [
    'RMTicketAssignedVotes',
    'RMTicketBackLogs',
    'RMTicketFollowing',
    'RMTicketFilter',
    'RMTicketFilterFollowing',
  ],
  screens: () => import('./screens'),
})
