import { useCallback } from 'react'
import type { ApiResult } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { PagedList } from '@/kit/lists/PagedList'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import type { ListedCheckList } from '@/services/tasks/servicePoints/storeScope'
import type { Page } from '@/services/transport/operation'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { CheckListRow } from './CheckListRow'
import type { RowKind } from './checkListRow'
import { ItemLoads } from './ItemLoad'
import { namedPage } from './namedPage'

type CheckListsProps = {
  ask: (page: number) => Promise<ApiResult<Page<CheckList>>>
  /** When the list begins anew, as for `usePagedList`. */
  deps: unknown[]
  kind: RowKind
  /** The limits leave the user no store: there is nothing to ask for. To the service, no store means every store. */
  hasNoStore?: boolean
  emptyText?: string
  emptyHint?: string
  onCount?: (count: number | undefined) => void
  endSpace?: number
}

const nothing = { data: { data: [], totalCount: 0 } }

/** A list of check-lists, which follows whatever is scored meanwhile. */
export function CheckLists(props: CheckListsProps) {
  const { ask, deps, kind, hasNoStore, emptyText = 'Danh sách đang trống', emptyHint, ...rest } = props
  const list = usePagedList<ListedCheckList>(
    async page => (hasNoStore ? nothing : namedPage(ask(page))),
    [...deps, hasNoStore],
  )
  useSignal(actions.task.goBackDetailAcceptPoint, ({ id }) => id && list.update())
  const draw = useCallback(
    (row: ListedCheckList) => <CheckListRow row={row} kind={kind} update={list.update} />,
    [kind, list.update],
  )
  return (
    <PagedList
      list={list}
      renderItem={draw}
      waiting={<ItemLoads />}
      firstCount={4}
      emptyText={emptyText}
      emptyHint={hasNoStore ? 'Bạn chưa thuộc cửa hàng nào.' : emptyHint}
      emptyIcon="clipboard_check"
      {...rest}
    />
  )
}
