import { returnTo } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { listTypeIndex } from '@/services/tasks/risk/codes'
import { ConditionFilter } from './ConditionFilter'
import { firstCondition } from './conditions'
import { criteria } from './criteria'

/** The filter of the tickets that departments explain. */
export default function RMTicketFilter({ route: { params } }: ScreenProps<'RMTicketFilter'>) {
  return (
    <ConditionFilter
      criteria={criteria}
      start={params.start ?? firstCondition}
      condition={params.conditionProps ?? firstCondition}
      onApply={conditionProps => {
        const back = { conditionProps, isFilter: true }
        if (params.listTypeIndex === listTypeIndex.assignedVote) returnTo('RMTicketAssignedVotes', back)
        if (params.listTypeIndex === listTypeIndex.backLog) returnTo('RMTicketBackLogs', back)
      }}
    />
  )
}
