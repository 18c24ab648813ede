import { useLoad } from '@/core/load/useLoad'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { status_Handling } from '@/services/tasks/risk/codes'
import { firstCondition } from './conditions'
import { criteria } from './criteria'
import { TicketLists } from './TicketLists'

const tabs = status_Handling.map(({ key, value }) => ({ key, title: value }))

type ExplainedListsProps = {
  title: string
  /** One of `listTypeIndex`. */
  listType: number
  params: Routes['RMTicketAssignedVotes']
  emptyHint: string
}

/** The tickets that the user's departments explain. */
export function ExplainedLists({ listType, ...props }: ExplainedListsProps) {
  const rmDeptRiskPair = useLoad(VelmoraTask.get_rm_dept_risk_pair, [])
  return (
    <TicketLists
      {...props}
      tabs={tabs}
      ofTab={status => ({ ...firstCondition, status_Handling_Department: String(status) })}
      ofList={{ page_size: 20, listType: String(listType) }}
      criteria={criteria}
      pairs={rmDeptRiskPair.value}
      onFilter={filtering => open('RMTicketFilter', { listTypeIndex: listType, ...filtering })}
    />
  )
}
