import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { Condition } from './condition'

/** `reloadFilter` drops the conditions. */
type Filtered = { conditionProps?: Condition; reloadFilter?: boolean }

declare module '@/navigation/routes' {
  interface Routes {
    ApprovedLeaves: Filtered | undefined
    FilterApprovedLeaves: { condition?: Condition; onApply?: (filtered: Filtered) => void } | undefined
    ApprovedLeaveDetail: {
      item: { id: Id }
      /** The viewer doesn't decide: its owner, or a follower. */
      disableHandle?: boolean
      /** The owner may ask to have it cancelled, or approved after all. */
      enableAction?: boolean
      /** The opener knows that a cancellation waits. */
      titleLeaves?: { title: string; requestNote: string }
      typeTime?: { type: string; time: string }
    }
  }
}

export const leaveApproval = feature({
  routes: ['ApprovedLeaves', 'FilterApprovedLeaves', 'ApprovedLeaveDetail'],
  rising: ['FilterApprovedLeaves'],
  screens: () => import('./screens'),
})
