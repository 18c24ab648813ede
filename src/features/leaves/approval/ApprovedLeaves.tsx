import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useAction } from '@/core/load/useAction'
import { usePagedList } from '@/core/load/usePagedList'
import { useSelection } from '@/core/load/useSelection'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { ELeaveStatus } from '@/services/hr/leave/leave'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { ConditionChips } from './ConditionChips'
import { type Condition, queryOf } from './condition'
import { decideAll } from './decision'
import { LeaveRow } from './LeaveRow'

const { PENDING, APPROVED, DENIED } = ELeaveStatus
type Status = (typeof ELeaveStatus)[keyof typeof ELeaveStatus]

const tabs = [
  {
    key: PENDING,
    title: 'Chưa duyệt',
    empty: 'Không có phiếu chờ duyệt',
    hint: 'Phiếu mới của nhân viên sẽ hiện ở đây.',
  },
  { key: APPROVED, title: 'Đã duyệt', empty: 'Chưa có phiếu đã duyệt', hint: 'Phiếu bạn duyệt sẽ hiện ở đây.' },
  {
    key: DENIED,
    title: 'Từ chối',
    empty: 'Chưa có phiếu bị từ chối',
    hint: 'Phiếu bị từ chối hoặc đã huỷ sẽ hiện ở đây.',
  },
]

function useLeaves(status: Status, condition?: Condition) {
  const list = usePagedList(page => VelmoraHr.getSupervisorLeaves(queryOf(status, condition), page), [condition])
  useSignal(actions.aprov.checkAprLeave, list.update)
  return list
}

/** The leaves of a supervisor's staff by status. Those that wait can be decided many at once. */
export default function ApprovedLeaves({ route }: ScreenProps<'ApprovedLeaves'>) {
  const navigation = useNavigation<NavigationProp<Pick<Routes, 'ApprovedLeaves'>, 'ApprovedLeaves'>>()
  const condition = route.params?.reloadFilter ? undefined : route.params?.conditionProps
  const lists = {
    [PENDING]: useLeaves(PENDING, condition),
    [APPROVED]: useLeaves(APPROVED, condition),
    [DENIED]: useLeaves(DENIED, condition),
  }
  useSignal(actions.aprov.checkAprLeave, hasWorked => hasWorked || ToastShow('error', 'Có lỗi, vui lòng thử lại'))
  const [tab, setTab] = useState<Status>(PENDING)
  const selection = useSelection([condition])
  const toggle = useCallback(selection.toggle, [])
  const chosen = lists[PENDING].rows.filter(({ id }) => selection.has(id))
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
      lists[PENDING].setRows(rows => rows.filter(({ id }) => !decided.includes(id)))
      boundActions.aprov.checkAprLeave(true)
    },
  })

  const openFilter = () => open('FilterApprovedLeaves', { condition, onApply: navigation.setParams })
  const counted = tabs.map(({ key, title }) => ({ key, title, count: lists[key].pages ? lists[key].total : undefined }))
  return (
    <Screen
      title="Duyệt nghỉ phép"
      right={<BarButton icon="settings_04" aria-label="Bộ lọc" color={condition && colors.blue} onPress={openFilter} />}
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
      <TabPages tabs={counted} value={tab} onChange={setTab}>
        {status => {
          const { empty, hint } = tabs.find(({ key }) => key === status)!
          return (
            <PagedList
              list={lists[status]}
              firstCount={7}
              header={
                condition && (
                  <ConditionChips
                    condition={condition}
                    onChange={conditionProps => navigation.setParams({ conditionProps })}
                    onEdit={openFilter}
                  />
                )
              }
              emptyText={condition ? 'Không có phiếu phù hợp' : empty}
              emptyHint={condition ? 'Hãy thử bỏ bớt bộ lọc.' : hint}
              renderItem={leave => (
                <LeaveRow
                  leave={leave}
                  {...(status === PENDING && { isChosen: selection.has(leave.id), onToggle: toggle })}
                />
              )}
            />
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
