/*
 * Lists the issues of one check-list, which are loaded by its id and apart from the record that
 * the page holds; that is why the two signals that reload the page have to reload this list as
 * well.
 */
import { isSameId } from '@/core/isSameId'
import { useLoad } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { VelmoraTask } from '@/services/tasks'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { ItemIssue } from '../shared/ItemIssue'
import { ItemLoads } from '../shared/ItemLoad'

/**
 * In DetailPoint, `onCount` is the `setCount` that TabPages hands to its tabs.
 */
type IssueTabProps = { checkList: CheckList; onCount: (count: number | undefined) => void }

/** What came of the criteria that failed. */
export function IssueTab({ checkList: { id }, onCount }: IssueTabProps) {
  const issues = useLoad(() => VelmoraTask.getCheckListIssue(id), [id])
  useSignal(actions.task.goBackDetailAcceptPoint, scored => isSameId(scored.id, id) && issues.reload())
  useSignal(actions.task.setRmReloadTab, isWanted => isWanted && issues.reload())
  return (
    <PagedList
      list={issues}
      waiting={<ItemLoads />}
      emptyText="Không có phiếu không đạt"
      emptyIcon="clipboard_check"
      renderItem={item => <ItemIssue item={item} />}
      onCount={onCount}
    />
  )
}
