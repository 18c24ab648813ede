import { returnTo } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ConditionFilter } from './ConditionFilter'
import { firstFollowingCondition } from './conditions'
import { followingCriteria } from './criteria'

/** The filter of the tickets that somebody follows. */
export default function RMTicketFilterFollowing({ route: { params } }: ScreenProps<'RMTicketFilterFollowing'>) {
  return (
    <ConditionFilter
      criteria={followingCriteria}
      start={params?.start ?? firstFollowingCondition}
      condition={params?.conditionProps ?? firstFollowingCondition}
      onApply={conditionProps => returnTo('RMTicketFollowing', { conditionProps, isFilter: true })}
    />
  )
}
