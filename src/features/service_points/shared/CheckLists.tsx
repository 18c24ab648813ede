import { useCallback } from 'react'
import { StyleSheet } from 'react-native'
import type { ApiResult } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { formatNumber } from '@/core/text/formatNumber'
import { PagedList } from '@/kit/lists/PagedList'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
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
  /** For a list without a tab that would say how much it holds. */
  saysTotal?: boolean
  emptyText?: string
  emptyHint?: string
  onCount?: (count: number | undefined) => void
  endSpace?: number
}

const nothing = { data: { data: [], totalCount: 0 } }

/** A list of check-lists, which follows whatever is scored meanwhile. */
export function CheckLists(props: CheckListsProps) {
  const { ask, deps, kind, hasNoStore, saysTotal, emptyText = 'Danh sách đang trống', emptyHint, ...rest } = props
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
      header={
        saysTotal &&
        list.rows.length > 0 && (
          <Text color={colors.text.tertiary} style={styles.total} text={`${formatNumber(list.total)} phiếu`} />
        )
      }
      firstCount={4}
      emptyText={emptyText}
      emptyHint={hasNoStore ? 'Bạn chưa thuộc cửa hàng nào.' : emptyHint}
      emptyIcon="clipboard_check"
      {...rest}
    />
  )
}

const styles = StyleSheet.create({ total: { paddingHorizontal: 16, paddingBottom: 12 } })
