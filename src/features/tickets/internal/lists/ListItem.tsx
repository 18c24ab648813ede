/*
 * Draws the rows of one tab, or of a search or filter, as cards that open the detail. Both kinds
 * take their pages from the source they are given and update on reloadTab, while a tab updates on
 * countTab as well. The detail gets callbacks along with the row: those of a tab edit the loaded
 * rows in place, those of the results signal a reload.
 */
import { useCallback, useMemo } from 'react'
import { type PagedRows, usePagedList } from '@/core/load/usePagedList'
import type { IconName } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { CardPlaceholders } from '@/record/page/TicketCard'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { RequestList } from '../requestLists'
import type { ListQuery } from './listQuery'
import { RequestCard } from './RequestCard'
import type { ListedRequest, RequestSource } from './requestSource'

const pageSize = 10

/** By the list's key. */
const hints: Record<string, string> = {
  ticketInternalMe: 'Góp ý bạn gửi sẽ hiện ở đây.',
  ticketInternalFollow: 'Góp ý bạn theo dõi sẽ hiện ở đây.',
  ticketInternalCompany: 'Góp ý của mọi người sẽ hiện ở đây.',
}

type ListProps = { source: RequestSource; paramsNav: RequestList }

/** One tab of a list. */
export function ListItem({ source, paramsNav, keyTab }: ListProps & { keyTab: string }) {
  const list = usePagedList(page => source.tabPage(keyTab, page), [keyTab], pageSize)
  useSignal(actions.task.reloadTab, isWanted => isWanted && list.update())
  // A request that has left another tab may belong here now.
  useSignal(actions.task.countTab, list.update)
  // Sends countTab too, so the numbers on the tabs are asked for again together with the rows.
  const reload = () => {
    boundActions.task.countTab({ paramsNav })
    return list.reload()
  }
  // The callbacks hand setRows a function of the old rows and read none from the render that made
  // them, which is why list can stay out of the dependencies. A change such as { id, status: 3 }
  // is laid over the row and leaves its other fields alone.
  const toDetail = useMemo<ToDetail>(
    () => ({
      paramsNav,
      deleteItem: ({ id }) => list.setRows(old => old.filter(row => row.id !== id)),
      changeStatus: changed =>
        list.setRows(old => old.map(row => (row.id === changed.id ? { ...row, ...changed } : row))),
    }),
    [paramsNav],
  )
  return <Cards list={{ ...list, reload }} toDetail={toDetail} icon="message_text_square" hint={hints[paramsNav.key]} />
}

/** What a search or a filter finds. */
export function Results({ source, paramsNav, query }: ListProps & { query: ListQuery }) {
  // The query is built anew with each render of the page, so its JSON text is the key: equal
  // fields give an equal key.
  const list = usePagedList(page => source.resultPage(query, page), [JSON.stringify(query)], pageSize)
  // Rows without a topic are dropped after loading, so a page of 10 may show fewer.
  const rows = useMemo(() => list.rows.filter(row => row.ticketCategory), [list.rows])
  useSignal(actions.task.reloadTab, isWanted => isWanted && list.update())
  // Only the service knows whether a changed request is still found, and the tabs behind have it too.
  const toDetail = useMemo(() => {
    // The value has to be true, since the listeners pass over a false one.
    const reloadAll = () => void boundActions.task.reloadTab(true)
    return { paramsNav, deleteItem: reloadAll, changeStatus: reloadAll }
  }, [paramsNav])
  return <Cards list={{ ...list, rows }} toDetail={toDetail} icon="search" hint="Hãy thử từ khoá hoặc bộ lọc khác." />
}

type ToDetail = Omit<Routes['DetailTicketInternal'], 'data'>

type CardsProps = { list: PagedRows<ListedRequest>; toDetail: ToDetail; icon: IconName; hint?: string }

function Cards({ list, toDetail, icon, hint }: CardsProps) {
  // Stays the same function as long as toDetail does, which is why both callers memoise theirs.
  const draw = useCallback(
    (data: ListedRequest) => (
      <RequestCard request={data} onPress={() => open('DetailTicketInternal', { data, ...toDetail })} />
    ),
    [toDetail],
  )
  return (
    <PagedList
      list={list}
      renderItem={draw}
      waiting={<CardPlaceholders />}
      firstCount={4}
      endReach={2}
      emptyText="Danh sách đang trống"
      emptyHint={hint}
      emptyIcon={icon}
    />
  )
}
