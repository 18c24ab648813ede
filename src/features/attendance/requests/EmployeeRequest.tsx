/*
 * Shows a manager the requests of employees page by page, to approve or reject singly or, where
 * they are about work, to tick and approve together. Filter and search text go through conditionOf
 * into the loader, and the loaded rows are the state that the rest works on: a decision first
 * rewrites their status in place and then asks the list to update. A press in a row comes back
 * through the single onAction, which looks up the current handler. Rejecting and approving many
 * wait for a confirm sheet, while the approve button of a row acts at once.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { usePagedList } from '@/core/load/usePagedList'
import { useSelection } from '@/core/load/useSelection'
import { ToastShow } from '@/core/messages/toast'
import { showToastChosen } from '@/core/messages/warnings'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { NoteSheet } from '@/kit/sheets/ReadingSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import {
  ERequestStatus,
  type EmployeeRequest as Request,
  type RequestCondition,
  type RequestStatus,
} from '@/services/hr/employeeRequest'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { approveAll, approveRequest, type FailedRequest, rejectRequest, systemFailure } from './decide'
import { FailedSheet } from './FailedSheet'
import type { RequestKey } from './feature'
import { conditionOf, isFiltering, type RequestFilter } from './filter'
import { ListHeader } from './ListHeader'
import { RequestRow, type RowAction } from './RequestRow'
import { isAboutLeave, isAboutWork, isOpen, typeLook } from './request'

async function loadData(condition: RequestCondition) {
  const result = await VelmoraHr.getListRequest(condition)
  // False, an error or an answer without data becomes a ServiceFailure. Null and undefined are no
  // failure here and are returned as they came.
  if (result === false || (result && (result.error || !result.data))) throw new ServiceFailure(systemFailure)
  return result
}

/**
 * Navigation gets these four fields and not the whole row with its requester and status.
 */
const keyOf = ({ id, dataId, type, requestNote }: RequestKey) => ({ id, dataId, type, requestNote })

/** What employees ask their manager for: decided one by one or, where it is about work, many at once. */
export default function EmployeeRequest({ route }: ScreenProps<'EmployeeRequest'>) {
  const [filter, setFilter] = useState<RequestFilter>({})
  const [isSearching, setIsSearching] = useState(false)
  const [query, setQuery] = useState('')
  // The loader closes over the filter and the query, so both must stand in the dependencies.
  const list = usePagedList(page => loadData(conditionOf(filter, page, query)), [filter, query])
  const [isChoosing, setIsChoosing] = useState(false)
  useNoSecondTap(isChoosing)
  const selection = useSelection([isChoosing, filter, query])
  const [isConfirming, setIsConfirming] = useState(false)
  const [rejected, setRejected] = useState<Request>()
  const [note, setNote] = useState<string>()
  // Undefined keeps the sheet shut, while an empty array opens it, to say that nothing failed.
  const [failed, setFailed] = useState<FailedRequest[]>()
  // Not cleared when an approval ends, so it means something only together with approve.isBusy.
  const [approvingId, setApprovingId] = useState<number>()

  // Leave is decided one by one, so choosing shows only open requests about work. It narrows the
  // rows loaded so far: of 20 rows with 5 open ones about work, 5 can be ticked.
  const rows = isChoosing ? list.rows.filter(row => isAboutWork(row.type) && isOpen(row)) : list.rows
  // Built from the rows on show and not from the ticked ids, so a request that is decided
  // meanwhile drops out of the approval even if its id is still ticked.
  const chosen = rows.filter(({ id }) => selection.has(id))

  function goDetail(item: RequestKey) {
    const known = list.rows.filter(({ id }) => id).map(keyOf)
    // One that a notice leads to may be on no page yet: it has no neighbours.
    const isListed = known.some(({ id }) => isSameId(id, item.id))
    open('DetailScreenRequest', { itemChosen: keyOf(item), listItem: isListed ? known : [] })
  }
  const navigation = useNavigation()
  const linked = route.params?.data
  // Until a page has come, a linked request would be looked for in an empty list.
  const hasLoaded = list.pages > 0
  // Holds the link that was handled last and is compared by reference, so that the same params
  // object doesn't open its detail twice.
  const opened = useRef<RequestKey>(undefined)
  useEffect(() => {
    if (!linked || !hasLoaded || opened.current === linked) return
    // Marked before the focus is checked: a link that comes while another screen is in front is
    // used up, and doesn't open later by surprise.
    opened.current = linked
    // Over what was opened meanwhile, it would be taken for that.
    if (navigation.isFocused()) goDetail(list.rows.find(({ id }) => isSameId(id, linked.id)) ?? linked)
  }, [linked, hasLoaded])

  /** The rows lose their buttons at once, before the list has come again. */
  const showDecided = (decided: { id: number }[], status: RequestStatus) => {
    // Rows that don't match keep their object, so a memoised row sees the same request as before.
    // An id that is on no loaded page changes nothing.
    list.setRows(all => all.map(row => (decided.some(({ id }) => id === row.id) ? { ...row, status } : row)))
    list.update()
  }
  useSignal(actions.approvedRequest.getApprovedRequestStatus, approved =>
    // A detail that could not approve its request says only that.
    approved ? showDecided([approved as { id: number }], ERequestStatus.APPROVED) : list.update(),
  )
  const approve = useAction(
    (request: Request) => {
      // Set before the call goes out, so that the rows can tell the request being approved from
      // the others while it runs.
      setApprovingId(request.id)
      // Throws if the request fails, so there are no failures to sort out afterwards as there are
      // in quickApproveWork.
      return approveRequest(request)
    },
    {
      onSaved: (_, { type }) => ToastShow('success', `${typeLook(type).approval?.success}.`),
      onDone: (_, request) => showDecided([request], ERequestStatus.APPROVED),
      onRefused: list.update,
    },
  )
  // Also refused when an earlier approval has brought the request about and only its status is
  // still to be set: that one can only be finished by approving it again.
  const reject = useAction(rejectRequest, {
    onSaved: (_, { type }) =>
      ToastShow('success', `Từ chối duyệt phiếu ${isAboutWork(type) ? 'công' : 'nghỉ phép'} thành công`),
    onDone: (_, request) => showDecided([request], ERequestStatus.REJECT),
    onRefused: list.update,
  })
  const quickApproveWork = useAction(
    async (requests: Request[]) => {
      // The ticked rows can be decided by others while the confirm sheet is open. Without this an
      // empty round would be reported as a success with 0 approved.
      if (!requests.length) throw new ServiceFailure(systemFailure)
      // Requests that fail are returned with a message and not thrown, so a round that fails in
      // part still ends as saved.
      return approveAll(requests)
    },
    {
      onSaved(failures, requests) {
        // With 5 requests and 2 failures this says 3 approved and the next line says 2 not.
        // Without failures the second line is left out.
        const lines = [`- Duyệt thành công: ${requests.length - failures.length} phiếu`]
        if (failures.length) lines.push(`- Duyệt không thành công: ${failures.length} phiếu`)
        ToastShow({
          type: 'move_location',
          message: lines.join('\n'),
          bottomOffset: 40,
          visibilityTime: 4000,
          titleEnd: 'Xem chi tiết',
          actions: () => setFailed(failures),
        })
      },
      onDone(failures, requests) {
        setIsChoosing(false)
        // Those that failed keep their old status here, and with it their buttons, so that they
        // can be tried again.
        const approved = requests.filter(request => !failures.some(({ id }) => id === request.id))
        showDecided(approved, ERequestStatus.APPROVED)
      },
    },
  )
  const addItem = ({ id }: Request) => {
    selection.toggle(id)
    // `chosen` belongs to this render and doesn't know of the toggle yet, so the count is
    // corrected by one: with 2 chosen, a new tick says 3 and a removed one says 1.
    showToastChosen(`ĐÃ CHỌN ${chosen.length + (selection.has(id) ? -1 : 1)} PHIẾU`)
  }

  // Always the same function, so that a tick draws one row anew and not all of them.
  const rowActions = useRef<Record<RowAction, (request: Request) => unknown>>(undefined)
  // Filled anew on each render, so a press finds handlers that see the latest state although
  // onAction itself stays the same.
  rowActions.current = {
    // The detail would offer the same approval once more.
    open: request => (approve.isBusy && request.id === approvingId) || goDetail(request),
    choose: addItem,
    note: ({ requestNote }) => setNote(requestNote),
    approve,
    reject: setRejected,
  }
  const onAction = useCallback((action: RowAction, request: Request) => rowActions.current?.[action](request), [])

  const endSearch = () => {
    setIsSearching(false)
    // Closing the bar alone would leave the list narrowed by a text that is no longer on show.
    setQuery('')
  }
  const searchBar = (
    <SearchHeader
      value={query}
      onSearch={setQuery}
      pause={600}
      placeholder="Tìm theo mã, tên nhân viên"
      cancelText="Hủy"
      onCancel={endSearch}
    />
  )
  // Choosing can't be started while the filter asks for a type of leave, on an empty list or
  // during a single approval, when there is nothing to tick or the two would overlap.
  const footer = isChoosing ? (
    <>
      <Button text="Duyệt" disabled={!chosen.length} onPress={() => setIsConfirming(true)} />
      <Button text="Hủy" hierarchy="secondary-gray" onPress={() => setIsChoosing(false)} />
    </>
  ) : (
    <>
      <Button
        text="Bộ lọc"
        hierarchy="secondary-gray"
        RightAccessory={isFiltering(filter) ? FilterDot : undefined}
        onPress={() => open('FilterScreenRequest', { condition: filter, onApply: setFilter })}
      />
      <Button
        text="Duyệt"
        disabled={isAboutLeave(filter.typeRequest?.type) || !list.rows.length || approve.isBusy}
        onPress={() => setIsChoosing(true)}
      />
    </>
  )
  // Only `rows` is replaced in what PagedList gets, so paging and the total remain those of the
  // whole list even while choosing hides some of it.
  return (
    <Screen
      title="Duyệt yêu cầu công, phép"
      right={<BarButton icon="search" aria-label="Tìm kiếm" onPress={() => setIsSearching(true)} />}
      bar={isSearching ? searchBar : undefined}
      footer={footer}
    >
      <PagedList
        list={{ ...list, rows }}
        header={<ListHeader count={query ? list.total : undefined} filter={filter} onFilter={setFilter} />}
        emptyText={query ? 'Không có kết quả' : 'Chưa có dữ liệu'}
        emptyHint={query ? undefined : `Yêu cầu ${isChoosing ? 'về công ' : ''}mới của nhân viên sẽ hiện ở đây.`}
        emptyIcon={query ? 'search' : 'clipboard_check'}
        renderItem={request => (
          <RequestRow
            request={request}
            isChoosing={isChoosing}
            isChosen={selection.has(request.id)}
            busy={approve.isBusy ? (request.id === approvingId ? 'this' : 'other') : undefined}
            onAction={onAction}
          />
        )}
      />
      <ConfirmSheet
        isOpen={isConfirming}
        onClose={() => setIsConfirming(false)}
        title="Xác nhận duyệt công"
        text="Bạn có chắc chắn muốn duyệt những phiếu yêu cầu duyệt công?"
        confirmText="Duyệt"
        onConfirm={() => quickApproveWork(chosen)}
      />
      <ConfirmSheet
        // A colleague may decide it meanwhile.
        isOpen={list.rows.some(row => row.id === rejected?.id && isOpen(row))}
        onClose={() => setRejected(undefined)}
        title="Thông báo"
        text={
          rejected && `Bạn có chắc chắn muốn từ chối phiếu yêu cầu ${typeLook(rejected.type).shortTitle.toLowerCase()}?`
        }
        confirmText="Xác nhận"
        isDestructive
        onConfirm={() => rejected && reject(rejected)}
      />
      <NoteSheet title="Ghi chú của nhân viên" note={note} onClose={() => setNote(undefined)} />
      <FailedSheet failed={failed} onClose={() => setFailed(undefined)} />
    </Screen>
  )
}

/**
 * Defined outside the screen, because a component created in each render would be a new type to
 * React and be mounted again every time.
 */
const FilterDot = () => <Icon name="dot_fill" size={20} color={colors.red} />
