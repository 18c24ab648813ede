import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataIfAny, dataOf, failureText, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Input } from '@/kit/fields/Input'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LoadView } from '@/kit/states/LoadView'
import { goBack, returnTo } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { CommentBar } from '@/record/comments/CommentBar'
import { Comments } from '@/record/comments/Comments'
import { useComments } from '@/record/comments/useComments'
import { leaveThreadOf } from '@/record/leave/leaveThread'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { Leave } from '@/services/hr/leave/leave'
import { ELeaveStatus, leaveLook } from '@/services/hr/leave/leaveStatus'
import { boundActions, useAppState } from '@/store'
import { DetailFormLeave } from './DetailFormLeave'
import { decide, isToCancel } from './decision'
import { OwnerRequest } from './OwnerRequest'

async function loadData(id: Id, disableHandle?: boolean) {
  const asApprover = VelmoraHr.getLeavesDeatail(id)
  if (!disableHandle) return asApprover
  return {
    data: (await dataIfAny(asApprover)) ?? { ...dataOf(await VelmoraHr.getDetailOfMyLeave(id)), id: Number(id) },
  }
}

const reject = { text: 'Từ chối', isYes: false, question: 'Từ chối phiếu nghỉ phép này?' }
const approve = { text: 'Duyệt', isYes: true, question: 'Duyệt phiếu nghỉ phép này?' }
const refuse = { text: 'Từ chối', isYes: false, question: 'Từ chối đề nghị huỷ phép?' }
const agree = { text: 'Đồng ý', isYes: true, question: 'Đồng ý huỷ phiếu nghỉ phép này?' }
type Decision = typeof reject

function decisionsOn({ status }: Leave, isCancelling: boolean): Decision[] {
  // A leave that is cancelled already has only its request left to close.
  if (isCancelling) return status === ELeaveStatus.DENIED ? [agree] : [refuse, agree]
  return leaveLook(status)?.decisions.map(word => ({ no: reject, yes: approve })[word]) ?? []
}

/** One leave: for its approver to decide, and for its owner and followers to read. All of them comment. */
export default function ApprovedLeaveDetail({ route }: ScreenProps<'ApprovedLeaveDetail'>) {
  const navigation = useNavigation()
  const { item, disableHandle, enableAction, titleLeaves, typeTime } = route.params
  const myId = useAppState(state => state.app.colleague?.id)
  const load = useLoad(() => loadData(item.id, disableHandle), [item.id])
  const leave = load.value
  const isCancelling = !!leave && isToCancel(leave, !!titleLeaves)
  const thread = useComments(leaveThreadOf(leave))
  const closeCommentInput = () => thread.fold?.setIsOpen(false)
  const [typedNote, setNote] = useState('')
  const takesNote = !isCancelling && leave?.status === ELeaveStatus.PENDING
  // What was typed before a colleague was quicker is out of sight, and nobody's word any longer.
  const note = takesNote ? typedNote.trim() : ''
  const noteTop = useRef(0)
  const [asked, setAsked] = useState<Decision>()

  const wasQuicker = useRef(false)
  const send = useAction(
    (isYes: boolean) =>
      decide(leave!, isYes, note).catch(caught => {
        boundActions.aprov.checkAprLeave(false)
        wasQuicker.current = failureText(caught) === failureTexts.quicker
        throw caught
      }),
    {
      onSaved({ unsettled }, isYes) {
        if (unsettled) ToastShow('error', `Đã huỷ phép nhưng chưa đóng được đề nghị huỷ. ${unsettled}`)
        else ToastShow('success', isYes ? 'Duyệt thành công.' : 'Từ chối thành công.')
        boundActions.aprov.checkAprLeave(true)
      },
      onDone: ({ unsettled }) => (unsettled ? load.reload() : returnTo('ApprovedLeaves')),
      onRefused: load.reload,
    },
  )
  const confirm = async () => {
    if (!asked || (await send(asked.isYes))) return
    // A note that was typed keeps the screen open after a failure, and so does what a colleague has changed.
    if (!note && !wasQuicker.current && navigation.isFocused()) goBack()
  }

  const buttons = (leave && !disableHandle ? decisionsOn(leave, isCancelling) : []).map(decision => (
    <Button
      key={decision.text}
      text={decision.text}
      onPress={() => setAsked(decision)}
      style={decision.isYes ? styles.yes : styles.no}
    />
  ))
  const isOwner = !!leave && (enableAction || (disableHandle && isSameId(leave.employeeId, myId)))
  const ownerMay = isOwner && leaveLook(leave.status)?.ownerMay
  return (
    <Screen
      title="Chi tiết nghỉ phép"
      right={
        ownerMay &&
        ownerMay !== 'change' && (
          // A colleague's decision turns it into the opposite request, for which nothing was written.
          <OwnerRequest key={ownerMay} leave={leave} kind={ownerMay} onAsk={closeCommentInput} onSent={load.reload} />
        )
      }
      scrolls
      isWhite={!!load.failure && !leave}
      scrollRef={thread.scrollRef}
      onRefresh={() => Promise.all([load.reload(), thread.reload()])}
      footer={thread.hasBar ? <CommentBar thread={thread} /> : buttons.length > 0 && buttons}
    >
      <LoadView load={load}>
        {shown => (
          <>
            <DetailFormLeave
              leave={shown}
              isRequestLeave={isCancelling}
              requestNote={titleLeaves?.requestNote}
              timeMode={typeTime?.type}
            />
            {takesNote && (
              <View
                onLayout={({ nativeEvent }) => {
                  noteTop.current = nativeEvent.layout.y
                }}
              >
                <Card title="Ghi chú duyệt phép">
                  <Input
                    aria-label="Ghi chú duyệt phép"
                    placeholder={disableHandle ? '-' : 'Nhập ghi chú'}
                    editable={!disableHandle}
                    multiline
                    value={typedNote}
                    onChangeText={setNote}
                    onFocus={() => {
                      closeCommentInput()
                      // When the keyboard has come.
                      setTimeout(() => thread.scrollRef.current?.scrollTo({ y: noteTop.current, animated: true }), 500)
                    }}
                    style={styles.note}
                  />
                </Card>
              </View>
            )}
            <Comments thread={thread} />
          </>
        )}
      </LoadView>
      <AskBeforeLeaving when={!!note} />
      <ConfirmSheet
        isOpen={!!asked}
        onClose={() => setAsked(undefined)}
        title={asked?.question ?? ''}
        text={`${leave?.employee?.fullName ?? 'Nhân viên'} sẽ nhận được thông báo về quyết định của bạn.`}
        confirmText="Xác nhận"
        isDestructive={!asked?.isYes}
        onConfirm={confirm}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  yes: { backgroundColor: '#30C894', borderColor: '#30C894' },
  no: { backgroundColor: '#FC625D', borderColor: '#FC625D' },
  note: { minHeight: 50, fontSize: 16, textAlignVertical: 'top' },
})
