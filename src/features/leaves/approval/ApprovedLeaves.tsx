import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useAction } from '@/core/load/useAction'
import { useSelection } from '@/core/load/useSelection'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { countOfFilter } from '@/kit/lists/filterLines'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { open } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { ELeaveStatus, type LeaveStatus, leaveLooks, leaveStatuses } from '@/services/hr/leave/leaveStatus'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { type Condition, filterOf, lines } from './condition'
import { decideAll } from './decision'
import { LeaveList, LeaveTab, useLeaves } from './LeaveTab'

const { PENDING } = ELeaveStatus
const tabs = leaveStatuses.map(key => ({ key, title: leaveLooks[key].tab.title }))

/** The leaves of a supervisor's staff by status. Those that wait can be decided many at once. */
export default function ApprovedLeaves({ route }: ScreenProps<'ApprovedLeaves'>) {
  const navigation = useNavigation<NavigationProp<Pick<Routes, 'ApprovedLeaves'>, 'ApprovedLeaves'>>()
  const condition = route.params?.reloadFilter ? undefined : route.params?.conditionProps
  const waiting = useLeaves(PENDING, condition)
  useSignal(actions.aprov.checkAprLeave, hasWorked => hasWorked || ToastShow('error', 'Có lỗi, vui lòng thử lại'))
  const [tab, setTab] = useState<LeaveStatus>(PENDING)
  const selection = useSelection([condition], waiting.rows)
  const toggle = useCallback(selection.toggle, [])
  const chosen = waiting.rows.filter(({ id }) => selection.has(id))
  const [asked, setAsked] = useState<'Duyệt' | 'Từ chối'>()

  const decideChosen = useAction(decideAll, {
    onSaved(failed, { length }, isYes) {
      const done = `${isYes ? 'Duyệt' : 'Từ chối'} thành công ${length - failed.length} phiếu`
      if (failed[0]) ToastShow('error', `${done}, không thành công ${failed.length} phiếu. ${failed[0].reason}`)
      else ToastShow('success', `${done}.`)
    },
    onDone(failed, leaves) {
      const undecided = failed.map(({ id }) => id)
      const decided = leaves.map(({ id }) => id).filter(id => !undecided.includes(id))
      selection.set(undecided)
      waiting.setRows(rows => rows.filter(({ id }) => !decided.includes(id)))
      boundActions.aprov.checkAprLeave(true)
    },
  })

  const onCondition = (conditionProps?: Condition) => navigation.setParams({ conditionProps })
  const openFilter = () => open('FilterApprovedLeaves', { condition, onApply: navigation.setParams })
  return (
    <Screen
      title="Duyệt nghỉ phép"
      right={<FilterIcon count={countOfFilter(lines, filterOf(condition))} onPress={openFilter} />}
      footer={
        tab === PENDING &&
        chosen.length > 0 && (
          <>
            <Button
              text="Từ chối"
              aria-label={`Từ chối ${chosen.length} phiếu`}
              hierarchy="secondary-gray"
              onPress={() => setAsked('Từ chối')}
              style={{ flex: 3 }}
            />
            <Button text={`Duyệt ${chosen.length} phiếu`} onPress={() => setAsked('Duyệt')} style={{ flex: 5 }} />
          </>
        )
      }
    >
      <TabPages tabs={tabs} value={tab} onChange={setTab} loadsAll>
        {(status, onCount) => {
          const page = { status, condition, onCondition, onCount }
          return status === PENDING ? (
            <LeaveList {...page} list={waiting} selection={{ has: selection.has, toggle }} />
          ) : (
            <LeaveTab {...page} />
          )
        }}
      </TabPages>
      <ConfirmSheet
        isOpen={!!asked}
        onClose={() => setAsked(undefined)}
        title={`${asked} các phiếu đã chọn?`}
        text="Nhân viên sẽ nhận được thông báo về quyết định của bạn."
        confirmText="Xác nhận"
        isDestructive={asked === 'Từ chối'}
        onConfirm={() => decideChosen(chosen, asked === 'Duyệt')}
      />
    </Screen>
  )
}
