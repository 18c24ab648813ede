/*
 * Loads the leaves of one status page by page and lists them under the chips of the current
 * condition. The hook useLeaves owns the loading, LeaveTab joins it to the view, and LeaveList
 * draws a list that it is given.
 */
import { usePagedList } from '@/core/load/usePagedList'
import { PagedList } from '@/kit/lists/PagedList'
import { VelmoraHr } from '@/services/hr'
import { type LeaveStatus, leaveLooks } from '@/services/hr/leave/leaveStatus'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { ConditionChips } from './ConditionChips'
import { type Condition, queryOf } from './condition'
import { LeaveRow } from './LeaveRow'

export function useLeaves(status: LeaveStatus, condition?: Condition) {
  // The condition is also the list's dependency, so its identity matters: pass the same object
  // while nothing has changed.
  const list = usePagedList(page => VelmoraHr.getSupervisorLeaves(queryOf(status, condition), page), [condition])
  useSignal(actions.aprov.checkAprLeave, list.update)
  return list
}

type LeaveTabProps = {
  status: LeaveStatus
  condition?: Condition
  onCondition: (condition?: Condition) => void
  onCount: (count?: number) => void
  /** Where leaves can be chosen. */
  selection?: { has: (id: number) => boolean; toggle: (id: number) => void }
}

/** The leaves of one status. */
export const LeaveTab = (props: LeaveTabProps) => (
  <LeaveList list={useLeaves(props.status, props.condition)} {...props} />
)

/**
 * Takes the list as a prop, so a parent that needs it too can call useLeaves itself.
 */
export function LeaveList(props: LeaveTabProps & { list: ReturnType<typeof useLeaves> }) {
  const { list, status, condition, onCondition, onCount, selection } = props
  // These texts speak of an unfiltered tab. Under a condition others replace them, as leaves may
  // exist that it hides.
  const { empty, hint } = leaveLooks[status].tab
  return (
    <PagedList
      list={list}
      onCount={onCount}
      firstCount={7}
      header={condition && <ConditionChips condition={condition} onChange={onCondition} />}
      emptyText={condition ? 'Không có phiếu phù hợp' : empty}
      emptyHint={condition ? 'Hãy thử bỏ bớt bộ lọc.' : hint}
      renderItem={leave => (
        <LeaveRow leave={leave} {...(selection && { isChosen: selection.has(leave.id), onToggle: selection.toggle })} />
      )}
    />
  )
}
