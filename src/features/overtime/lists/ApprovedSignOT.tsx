/*
 * Shows an approver the waiting and the handled overtime in two tabs, and one list of results in
 * their place as soon as a search or a choice narrows them. Days, tab, choices and query combine
 * into a condition, the condition into paged requests, and the rows into cards whose buttons hand
 * their ticket to one shared decision dialog. The lists load only once the begin day is known, and
 * one store signal updates them all. Opened with a ticket's id, the screen can also lead straight
 * on to that ticket.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { type PagedRows, usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { BarButton } from '@/kit/page/TopBar'
import { NoteSheet } from '@/kit/sheets/ReadingSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import {
  EOvertimeStatus,
  type OvertimeCondition,
  type OvertimeTicket,
  overtimeOperations,
} from '@/services/hr/overtime'
import { useBeginDay } from '@/services/hr/salaryPeriod'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { decidedInCard } from '../shared/approval'
import { orSay, ticketFailure } from '../shared/refusal'
import { checkShowButtonApprove } from '../shared/stages'
import { ModalApprove, useDecision } from '../shared/useDecision'
import {
  type ApprovalTab,
  conditionOf,
  type DateRange,
  daysToApprove,
  type Filter,
  filterOfTab,
  hasChoices,
  isFiltering,
  rangeText,
} from './filter'
import { ItemList } from './ItemList'
import { ListFrame, ListHead, listFailure, nothingFound } from './ListFrame'

const { approved, rejected, cancelled } = EOvertimeStatus

/** Without a condition nothing is asked. */
function useTickets(condition: OvertimeCondition | false) {
  // The condition is built anew on every render, so its JSON text is the key: equal conditions
  // give equal text and count as unchanged. `false` answers with an empty page and no request,
  // which lets the hook run on every render, as React demands.
  const list = usePagedList<OvertimeTicket>(
    async page =>
      condition
        ? orSay(overtimeOperations.getSignOTSupervisorList(condition, page), listFailure)
        : { data: { data: [] } },
    [JSON.stringify(condition)],
  )
  useSignal(actions.approveSignOT.getReloadTabContent, list.update)
  return list
}

/** A notice leads on to its ticket, unless that has been cancelled since, or something else was opened meanwhile. */
function useLinked(id: Id | undefined, isDetail: boolean | undefined) {
  const navigation = useNavigation()
  // The ticket is read before anything opens, because its status decides between a message and the
  // page. By the time the answer comes, the user may be on another screen; `isFocused` then keeps
  // the late ticket from covering it.
  const follow = useAction(
    async (wanted: Id) => dataOf(await orSay(overtimeOperations.getDetailSignOT_supervisor(wanted), ticketFailure)),
    ticket => {
      if (ticket.status === cancelled) ToastShow('error', `Phiếu làm thêm #${ticket.id} đã bị hủy.`)
      else if (navigation.isFocused()) open('DetailApprovedOT', { id: ticket.id })
    },
  )
  useEffect(() => {
    // `isDetail` has three cases: true opens the page at once, undefined reads the ticket first,
    // and false stays on the list. The effect depends on the id alone, so returning to this list
    // with the same id doesn't open the ticket again.
    if (id && isDetail) open('DetailApprovedOT', { id })
    else if (id && isDetail === undefined) follow(id)
  }, [id])
}

const title = 'Duyệt làm thêm'

export default function ApprovedSignOT({ route: { params } }: ScreenProps<'ApprovedSignOT'>) {
  // The parameters come either nested under `data` or flat; both forms end up as one object here.
  const linked = params?.data ?? params
  useLinked(linked?.id, linked?.isDetail)
  const known = useBeginDay()
  return known ? <Tickets {...known} /> : <Screen title={title} />
}

/** The overtime that waits for the user, and what they have handled. A search or a choice shows one list of results. */
function Tickets({ beginDay }: { beginDay?: number }) {
  const me = useAppState(state => state.app.colleague)
  const [tab, setTab] = useState<ApprovalTab>('wait_handle')
  // They move on at midnight.
  const usualDays = daysToApprove(beginDay)
  // Undefined means "follow the usual days". Storing a copy of those instead would hold the list
  // at yesterday's range once the month changes.
  const [chosenDays, setChosenDays] = useState<DateRange>()
  const days = chosenDays ?? usualDays
  // Set only while the choices differ from what the list shows by itself; undefined brings the
  // tabs back unless a search is on.
  const [applied, setApplied] = useState<Filter>()
  const [query, setQuery] = useState('')
  // A search alone spans the tabs.
  const startFor = (text: string, from = days): Filter => (text ? from : filterOfTab(tab, from))
  // In the first tab with no query this is the days plus status '1'; with a query it is the days
  // alone, so the results may have any status.
  const start = startFor(query)
  const filter = applied ?? start
  const [note, setNote] = useState<string>()
  const isNarrowed = !!query || !!applied
  // Both tabs load whichever is shown, since each title carries its count. They ignore the query
  // and the choices, and share only the days.
  const lists = {
    wait_handle: useTickets(conditionOf(filterOfTab('wait_handle', days), '')),
    handled: useTickets(conditionOf(filterOfTab('handled', days), '')),
  }
  const results = useTickets(isNarrowed && conditionOf(filter, query))
  const onSearch = (text: string) => {
    setQuery(text)
    // Compared with the start for the new text, as `query` still holds the old one in this render.
    // With a search and status '1' applied in the first tab, clearing the search makes '1' the
    // tab's own status again: nothing differs, the choice is dropped and the tabs return.
    if (applied && !hasChoices(applied, startFor(text))) setApplied(undefined)
  }
  // Other days alone leave the tabs as they are.
  const onApply = (next: Filter) => {
    // Choosing exactly the usual days counts as choosing none, so they move on with the calendar
    // again.
    setChosenDays(rangeText(next) === rangeText(usualDays) ? undefined : { from: next.from, to: next.to })
    setApplied(hasChoices(next, start) ? next : undefined)
  }
  // What a reset hands back to `onApply`: its days equal the usual ones and its status equals the
  // start's, so both states become undefined.
  const usual = startFor(query, usualDays)
  const isMarked = isFiltering(filter, usual)
  const decision = useDecision(decidedInCard)

  function buttonsOf(ticket: OvertimeTicket) {
    const { id, isShowButtonManager, isShowButtonRedirect } = ticket
    // Once a ticket carries either flag, the flags alone decide: false for one and undefined for
    // the other means no buttons. Only when both are undefined is the answer worked out from the
    // ticket and the user.
    const isTold = isShowButtonManager !== undefined || isShowButtonRedirect !== undefined
    if (!(isTold ? isShowButtonManager || isShowButtonRedirect : checkShowButtonApprove(ticket, me))) return undefined
    const button = (text: string, status: number) => (
      <Button
        text={text}
        aria-label={`${text} phiếu ${id}`}
        size="32"
        hierarchy={status === approved ? 'secondary-color' : 'secondary-gray'}
        onPress={() => decision.openModalApprove(ticket, status)}
      />
    )
    return (
      <>
        {!!ticket.note && (
          <BarButton
            icon="align_left"
            size={40}
            color={colors.labels.tertiary}
            aria-label={`Ghi chú của phiếu ${id}`}
            onPress={() => setNote(ticket.note)}
          />
        )}
        {button('Từ chối', rejected)}
        {button('Duyệt', approved)}
      </>
    )
  }
  // The ids of the rows loaded so far go along to the ticket's page, so that it can step to a
  // neighbour.
  const cards = (list: PagedRows<OvertimeTicket>, emptyText: string, emptyHint?: string) => (
    <PagedList
      list={list}
      firstCount={4}
      header={<ListHead list={list} filter={filter} />}
      emptyText={nothingFound(isMarked, query) ?? emptyText}
      emptyHint={emptyHint}
      emptyIcon={isNarrowed ? 'search' : 'clock_check'}
      renderItem={ticket => (
        <ItemList
          ticket={ticket}
          onPress={() => open('DetailApprovedOT', { id: ticket.id, listId: list.rows.map(({ id }) => id) })}
        >
          {buttonsOf(ticket)}
        </ItemList>
      )}
    />
  )
  // Until a first page has come the total isn't known, so the title stays bare rather than
  // claiming a count.
  const counted = (title: string, { pages, total }: PagedRows<OvertimeTicket>) =>
    pages > 0 ? `${title} (${total})` : title
  const tabs = [
    { key: 'wait_handle', title: counted('Chờ xử lý', lists.wait_handle) },
    { key: 'handled', title: counted('Đã xử lý', lists.handled) },
  ] as const
  // The frame, the note and the decision dialog stay mounted while tabs and results swap inside.
  // The chosen tab is state of this component, so the user returns to the tab they left.
  return (
    <ListFrame
      title={title}
      placeholder="Nhập mã phiếu, tên nhân viên"
      query={query}
      isFiltering={isMarked}
      onSearch={onSearch}
      onFilter={() => open('FilterApproveOT', { condition: filter, start: usual, onApply })}
    >
      {isNarrowed ? (
        cards(results, 'Không có kết quả')
      ) : (
        <TabPages tabs={tabs} value={tab} onChange={setTab}>
          {key =>
            key === 'handled'
              ? cards(lists[key], 'Chưa có phiếu đã xử lý', 'Phiếu bạn duyệt hoặc từ chối sẽ hiện ở đây.')
              : cards(lists[key], 'Không có phiếu chờ xử lý', 'Phiếu mới của nhân viên sẽ hiện ở đây.')
          }
        </TabPages>
      )}
      <NoteSheet title="Ghi chú" note={note} onClose={() => setNote(undefined)} />
      <ModalApprove {...decision} />
    </ListFrame>
  )
}
