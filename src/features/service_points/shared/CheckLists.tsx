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
  emptyText?: string
  emptyHint?: string
  onCount?: (count: number | undefined) => void
  endSpace?: number
}

/** A list of check-lists, which follows whatever is scored meanwhile. */
export function CheckLists({ ask, deps, kind, emptyText = 'Danh sách đang trống', ...rest }: CheckListsProps) {
  const list = usePagedList(page => namedPage(ask(page)), deps)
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
      emptyIcon="clipboard_check"
      {...rest}
    />
  )
}
