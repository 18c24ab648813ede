import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { Loading } from '@/kit/states/Loading'
import { StateView } from '@/kit/states/StateView'
import { commonStyle } from '@/kit/tokens'
import { finish, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ApproverRow, TypeRows } from './ChoiceRows'
import { FollowerStrip } from './FollowerStrip'
import { ItemInput } from './ItemInput'
import { ModalRemain } from './ModalRemain'
import { PeriodRows } from './PeriodRows'
import { useGetActualLeave } from './useGetActualLeave'
import { useLeaveForm } from './useLeaveForm'
import { useSendLeave } from './useSendLeave'

const closeQuestion = 'Bạn có chắc chắn huỷ phiếu xin nghỉ phép này?'
const showAler = () => showAlert(closeQuestion, [{ text: 'Hủy' }, { text: 'Xác nhận', onPress: finish }])

/** Asks for leave, or changes a leave that still waits. */
export default function LeaveForm({ route }: ScreenProps<'CreateLeaves' | 'UpdateLeaves'>) {
  const leaveId = route.params?.item?.id
  const isNew = leaveId === undefined
  const form = useLeaveForm(leaveId)
  const { load, terms, record, change } = form
  const actual = useGetActualLeave(leaveId ?? 0, record, terms)
  const send = useSendLeave(leaveId, form, actual)
  const [isBalanceOpen, setIsBalanceOpen] = useState(false)
  const failure = load.value ? undefined : load.failure
  const isIncomplete =
    !!load.value && (!terms.approvers || [terms.types, terms.shifts, terms.balances].some(list => !list.length))

  return (
    <>
      <Screen
        title={isNew ? 'Tạo phiếu nghỉ phép' : 'Cập nhật phiếu nghỉ phép'}
        backIcon="x_close"
        onBack={showAler}
        scrolls={!failure}
        right={
          <>
            <Pressable aria-label="Chi tiết phép tồn" onPress={() => setIsBalanceOpen(true)} style={styles.tool}>
              <SvgCP.icon_remain_leaves />
            </Pressable>
            <Pressable aria-label="Lịch sử nghỉ phép" onPress={() => open('HistoryLeaves')} style={styles.tool}>
              <SvgCP.icon_history_leaves />
            </Pressable>
          </>
        }
        footer={
          !failure && (
            <Button
              text={isNew ? 'Gửi phiếu' : 'Cập nhật phiếu'}
              disabled={load.isLoading}
              isLoading={send.isBusy}
              onPress={send.leave}
            />
          )
        }
      >
        {failure ? (
          <StateView failure={failure} onRetry={load.reload} />
        ) : (
          <View style={styles.fields}>
            {isIncomplete && (
              <SectionMessage
                leftIcon="alert_triangle"
                info="Chưa tải đủ ca làm việc, loại phép, số phép tồn và người duyệt."
                actions={[{ text: 'Thử lại', size: '32', onPress: load.reload }]}
              />
            )}
            <ItemInput value={isNew || load.value ? record.reason : ''} onChange={reason => change({ reason })} />
            <TypeRows form={form} />
            <PeriodRows form={form} actual={actual} />
            <View>
              <ApproverRow form={form} />
              <FollowerStrip followers={record.follower} onChange={follower => change({ follower })} />
            </View>
            {(load.isLoading || send.isBusy) && <Loading />}
          </View>
        )}
      </Screen>
      <ModalRemain isOpen={isBalanceOpen} onClose={() => setIsBalanceOpen(false)} rows={terms.balances} />
      <AskBeforeLeaving
        when={form.isChanged}
        title="Thông báo"
        text={closeQuestion}
        cancelText="Hủy"
        confirmText="Xác nhận"
      />
    </>
  )
}

const styles = StyleSheet.create({
  fields: { gap: 12, paddingHorizontal: 16 },
  tool: { ...commonStyle.center, width: 40, height: 48 },
})
