/*
 * Lists the user's own overtime for the present month until a filter or a search narrows it. Both
 * are state here, and a change of either asks for the list anew; the filter screen returns its
 * result through `setFilter`. Two store signals refresh the rows after changes made elsewhere, and
 * an id in the parameters opens that ticket on top of the list.
 */
import { useEffect, useState } from 'react'
import { usePagedList } from '@/core/load/usePagedList'
import { Button } from '@/kit/buttons/Button'
import { PagedList } from '@/kit/lists/PagedList'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { overtimeOperations } from '@/services/hr/overtime'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { orSay } from '../shared/refusal'
import { conditionOf, type Filter, isFiltering, thisMonth } from './filter'
import { ItemList } from './ItemList'
import { ListFrame, ListHead, listFailure, nothingFound } from './ListFrame'

/** The user's own overtime. */
export default function EmployeeSignOT({ route: { params } }: ScreenProps<'EmployeeSignOT'>) {
  // `thisMonth` is passed uncalled, so React runs it once, on mounting. These days then stay until
  // a filter replaces them.
  const [filter, setFilter] = useState<Filter>(thisMonth)
  const [query, setQuery] = useState('')
  // Filter and query are state and keep their identity between renders, so they can serve as keys
  // without being turned into text.
  const list = usePagedList(
    page => orSay(overtimeOperations.getSignOTEmployeeList(conditionOf(filter, query), page), listFailure),
    [filter, query],
  )
  useSignal(actions.approveSignOT.getReloadEmployeeList, list.reload)
  useSignal(actions.approveSignOT.getReloadDetail, list.update)

  const linkedId = (params?.data ?? params)?.id
  // Depends on the id alone: a new link opens its ticket, a mere render doesn't.
  useEffect(() => {
    if (linkedId) open('DetailEmployeeOT', { id: linkedId })
  }, [linkedId])

  // Undefined when neither filter nor search is on. Text, hint and icon below all hang on it, so
  // the invitation to sign up never appears under a narrowed list.
  const narrowed = nothingFound(isFiltering(filter), query)
  return (
    <ListFrame
      title="Danh sách làm thêm"
      placeholder="Nhập mã phiếu để tìm"
      query={query}
      isFiltering={isFiltering(filter)}
      onSearch={setQuery}
      onFilter={() => open('FilterEmployeeOT', { condition: filter, onApply: setFilter })}
      action={<Button text="Đăng ký" onPress={() => open('RegisterSignOT', { isFromList: true })} />}
    >
      <PagedList
        list={list}
        firstCount={5}
        header={<ListHead list={list} filter={filter} />}
        emptyText={narrowed ?? 'Chưa có phiếu làm thêm'}
        emptyHint={narrowed ? undefined : 'Phiếu bạn đăng ký cho tháng này sẽ hiện ở đây.'}
        emptyIcon={narrowed ? 'search' : 'clock_plus'}
        renderItem={ticket => (
          <ItemList
            isOwn
            ticket={ticket}
            onPress={() => open('DetailEmployeeOT', { id: ticket.id, listId: list.rows.map(({ id }) => id) })}
          />
        )}
      />
    </ListFrame>
  )
}
