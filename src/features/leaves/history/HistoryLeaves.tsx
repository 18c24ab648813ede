/*
 * Shows the user's leaves for a month or a year and lets the owner delete one or ask for its
 * cancellation. The range in state decides what is loaded; the answer is grouped by day for the
 * items, while the counters take it ungrouped, so that a leave standing under two days counts
 * once. A button in an item sets `chosen`, whose type opens one of two sheets. Their actions call
 * the service, and the history is then loaded again, so the list is not changed locally.
 */
import { useEffect, useMemo, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { formatTime } from '@/core/time/formatTime'
import { Refresh } from '@/kit/lists/Refresh'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { useInsets } from '@/kit/useInsets'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { ERequestStatus, ERequestType } from '@/services/hr/employeeRequest'
import { shownTimes } from '@/services/hr/leave/shownTimes'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { RequestSheet } from '../shared/RequestSheet'
import { mayAskToCancel } from '../shared/requests'
import { Counters } from './Counters'
import { FloatButton } from './FloatButton'
import { groupsOf, type HistoryLeave, rangeOf } from './history'
import { Item, type LeaveAction } from './Item'
import { RangeBar } from './RangeBar'

/**
 * The leave goes along whole, as JSON, beside its id. `requestApproveDate` carries the shown start
 * of the leave and not the moment of asking: a leave from 08:00 today sends today's date with
 * 08:00.
 */
const askToCancel = (leave: HistoryLeave, requestNote: string) =>
  VelmoraHr.suggestRemoveLeave({
    RequestData: JSON.stringify(leave),
    dataId: leave.id,
    requestApproveDate: formatTime(shownTimes(leave).from, 'YYYY-MM-DD HH:mm'),
    requestNote,
    requesterId: leave.employeeId,
    status: ERequestStatus.CREATE,
    type: ERequestType.REJECT_LEAVE,
  })

/** The user's own leaves of a month or a year. */
export default function HistoryLeaves({ route }: ScreenProps<'HistoryLeaves'>) {
  const { params } = route
  // Runs at the first render only; params that arrive later go through the effect below.
  const [range, setRange] = useState(() => rangeOf(dayjs(params?.day), 'month'))
  // The form comes back here with the day of the leave that was sent, perhaps the same as before.
  useEffect(() => {
    // The effect hangs on the params object and not on the day, so new params with the same day
    // run it again. Days are compared as text, which works for `YYYY-MM-DD`. A day inside the
    // range keeps the old object: with the year 2031 shown, 2031-03-10 changes nothing, while
    // 2032-01-05 opens January 2032.
    const day = params?.day
    if (day) setRange(old => (old.fromDate <= day && day <= old.toDate ? old : rangeOf(dayjs(day), 'month')))
  }, [params])
  const { fromDate, toDate } = range
  const history = useLoad(() => VelmoraHr.leaveHistory({ fromDate, toDate }), [fromDate, toDate])
  useSignal(actions.leaves.loadHistoryLeaves, history.reload)
  const leaves = history.value?.data
  // Scrolling and opening a sheet render the screen too, and the grouping need not be repeated for
  // these.
  const groups = useMemo(() => groupsOf(leaves ?? []), [leaves])

  // One state serves both sheets, so they can't be open together. It keeps the leave as it was
  // when pressed; whether it still allows the action has to be looked up by id in the loaded list.
  const [chosen, setChosen] = useState<{ type: LeaveAction; leave: HistoryLeave }>()
  const close = () => setChosen(undefined)
  const outcome = { onDone: () => void history.reload(), onRefused: history.reload }
  const removeLeaves = useAction(VelmoraHr.removeLeave, {
    success: 'Xóa phiếu nghỉ phép thành công.',
    ...outcome,
    // Must stand after the spread, since it replaces the `onRefused` in `outcome`, which reloads
    // but leaves the sheet open.
    onRefused() {
      // Decided meanwhile, it is no leave to delete any longer.
      close()
      history.reload()
    },
  })
  // `chosen` is set whenever this runs, because the sheet that sends is open only while a leave is
  // chosen for cancelling. When the answer gets lost, the request may have been made all the same,
  // so the list is read again to find out.
  const suggestRemoveLeaves = useAction((note: string) => askToCancel(chosen!.leave, note), {
    success: 'Đã gửi yêu cầu hủy',
    ...outcome,
    onLost: history.reload,
  })
  // The leave may be decided, or the request raised on another device, while its reason is typed.
  const isTooLate =
    chosen?.type === 'cancel' && !!leaves && !leaves.some(one => one.id === chosen.leave.id && mayAskToCancel(one))
  // The sheet is already gone in the render that finds it too late, and its typed text with it.
  // Clearing `chosen` afterwards makes `isTooLate` false again, so a closed and empty sheet is
  // mounted for the next leave.
  useEffect(() => {
    if (isTooLate) close()
  }, [isTooLate])

  const { bottom } = useInsets()
  const scroller = useRef<ScrollViewInstance>(null)
  // Scroll events set this again and again, but an unchanged boolean brings no new render.
  // Crossing 400 points is what mounts or removes the float button.
  const [isFar, setIsFar] = useState(false)
  // The pull indicator turns only while an earlier answer is on screen; the first load is left to
  // `LoadView`. The bottom inset is added only under a list with groups, not under the empty
  // state.
  return (
    <Screen
      title="Lịch sử nghỉ phép"
      isWhite={!!history.failure && !history.value}
      tools={<RangeBar range={range} onChange={setRange} />}
    >
      <ScrollView
        ref={scroller}
        refreshControl={<Refresh refreshing={history.isLoading && !!history.value} onRefresh={history.reload} />}
        onScroll={({ nativeEvent }) => setIsFar(nativeEvent.contentOffset.y > 400)}
        scrollEventThrottle={100}
        contentContainerStyle={[styles.content, groups.length > 0 && { paddingBottom: bottom }]}
      >
        <LoadView load={history}>
          {() => (
            <>
              <Counters leaves={leaves ?? []} />
              {groups.map(group => (
                <Item key={group.date} item={group} handleShowModal={(type, leave) => setChosen({ type, leave })} />
              ))}
              {!groups.length && (
                <StateView title="Chưa có phiếu nghỉ phép" text="Phiếu bạn tạo cho thời gian này sẽ hiện ở đây." />
              )}
            </>
          )}
        </LoadView>
      </ScrollView>
      {isFar && <FloatButton onPress={() => scroller.current?.scrollTo({ y: 0, animated: true })} />}
      <ConfirmSheet
        isOpen={chosen?.type === 'delete'}
        onClose={close}
        title="Xóa phiếu nghỉ phép?"
        text={`Phiếu nghỉ từ ngày ${formatTime(chosen && shownTimes(chosen.leave).from, 'L', true)} sẽ bị xóa và không thể khôi phục.`}
        confirmText="Xóa"
        isDestructive
        onConfirm={() => chosen && removeLeaves(chosen.leave.id)}
      />
      {!isTooLate && (
        <RequestSheet kind="cancel" isOpen={chosen?.type === 'cancel'} onClose={close} send={suggestRemoveLeaves} />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingTop: 12 } })
