/*
 * Shows one paged list of issues for a query and asks the task service for its pages. The query is
 * turned into text first, and that text is both what is sent and what the paging depends on. A
 * signal in the store makes the list update.
 */
import { usePagedList } from '@/core/load/usePagedList'
import { cornerSpace } from '@/kit/buttons/CornerButton'
import { PagedList } from '@/kit/lists/PagedList'
import { VelmoraTask } from '@/services/tasks'
import type { IssueQuery, ServicePointIssue } from '@/services/tasks/servicePoints/issue'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { ItemIssue } from '../shared/ItemIssue'
import { ItemLoads } from '../shared/ItemLoad'
import { queryText } from './listQuery'

type IssueListProps = {
  /** From `listQuery`. */
  query: IssueQuery | undefined
  onCount?: (count: number | undefined) => void
  emptyHint?: string
  /** One floats over its end. */
  hasButton?: boolean
}

/**
 * Shaped like the service's answer, so a missing query gives an empty list without a request.
 */
const nothing = { data: { data: [], totalCount: 0 } }
const renderItem = (item: ServicePointIssue) => <ItemIssue item={item} />

export function IssueList({ query, onCount, emptyHint, hasButton }: IssueListProps) {
  // Compared by value, so a parent that builds an equal query on each render doesn't start the
  // list over.
  const text = query && queryText(query)
  const list = usePagedList<ServicePointIssue>(
    async page => (text === undefined ? nothing : VelmoraTask.getListIssusePoint(page, text)),
    [text],
  )
  // An issue was handled or created.
  useSignal(actions.task.setRmReloadTab, isWanted => isWanted && list.update())
  return (
    <PagedList
      list={list}
      renderItem={renderItem}
      waiting={<ItemLoads />}
      firstCount={4}
      endSpace={hasButton ? cornerSpace : undefined}
      onCount={onCount}
      emptyText="Không có phiếu không đạt"
      emptyHint={emptyHint}
      emptyIcon="clipboard_check"
    />
  )
}
