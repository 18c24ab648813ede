/*
 * Lets a user hide one request from a chosen audience, with a reason, in a sheet over the detail
 * page. Audience and reason are local state, so they outlive a closed sheet, and the question
 * asked before leaving the page depends on the same reason. Confirming reads the request afresh,
 * lays the hidden box over it and writes it back. The outcome then decides whether the sheet
 * closes, while the lists and the caller are told in each case but a plain failure.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { RadioCard } from '@/kit/fields/RadioCard'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { FormSheet } from '@/record/page/FormSheet'
import { ReasonField } from '@/record/page/ReasonSheet'
import { VelmoraTask } from '@/services/tasks'
import { TFHiddenType, toTFTicketInput } from '@/services/tasks/internalRequestRules'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions } from '@/store'
import { readRequest } from './useRequest'

/**
 * An id of 0 can't be used here: the confirm button takes 0 for no choice.
 */
const audiences = [
  { id: TFHiddenType.fromEverybody, name: 'Tất cả mọi người' },
  {
    id: TFHiddenType.fromOutsiders,
    name: 'Những người không liên quan góp ý này',
    description:
      'Chỉ hiển thị phiếu này đối với: Người tạo phiếu, Người tiếp nhận và xử lý phiếu, Người theo dõi phiếu và Người quản trị Góp ý - Yêu cầu',
  },
]

type HideTicketProps = {
  id: string
  /** A colleague may have hidden it meanwhile. */
  canHide: boolean
  /**
   * Not enough by itself: the sheet also needs `canHide`, so it goes away when that right is lost
   * while it is open.
   */
  isOpen: boolean
  onClose: () => void
  /**
   * Runs after a success, but also after a refusal or a lost answer, so a call is no proof that
   * the request is hidden.
   */
  onHidden: () => unknown
}

/** Hides a request for good. */
export function HideTicket({ id, canHide, isOpen, onClose, onHidden }: HideTicketProps) {
  // 0 stands for nothing chosen yet.
  const [hiddenType, setHiddenType] = useState(0)
  // Kept and sent as typed. Only the checks trim it: two spaces count as empty, while ' Có tên
  // riêng ' is sent with its spaces.
  const [reason, setReason] = useState('')
  // It may have left the lists, and their counts.
  const tellLists = () => boundActions.task.reloadTab(true)
  const hide = useAction(
    // The whole request is written back: an older read would undo what colleagues have changed since.
    async () =>
      rootOf(VelmoraTask.hideTFTicket(toTFTicketInput(await readRequest(id), { hiddenBox: { hiddenType, reason } }))),
    {
      success: 'Phiếu đã được ẩn',
      failure: 'Lỗi hệ thống, vui lòng thử lại',
      // Leaves the sheet and its input alone, because the request may still be visible. If it was
      // hidden after all, the caller's fresh copy takes `canHide` away, and that closes the sheet.
      onRefusedOrLost() {
        tellLists()
        return onHidden()
      },
      onSaved: tellLists,
      onDone() {
        onClose()
        return onHidden()
      },
    },
  )
  return (
    <>
      <AskBeforeLeaving when={canHide && !!reason.trim()} />
      <FormSheet
        isOpen={isOpen && canHide}
        onClose={onClose}
        title="Ẩn phiếu góp ý"
        isBusy={hide.isBusy}
        footer={
          <Button
            text="Đồng ý"
            destructive
            disabled={!hiddenType || !reason.trim()}
            isLoading={hide.isBusy}
            onPress={() => hide()}
          />
        }
      >
        <Text preset="App/Body/14 - Semi Bold" text="Ẩn phiếu góp ý này đối với:" />
        <View style={styles.audiences}>
          <RadioCard items={audiences} chosen={hiddenType} onChoose={audience => setHiddenType(audience.id)} />
        </View>
        <ReasonField
          isRequired
          autoFocus={false}
          label="Lý do ẩn phiếu"
          placeholder="Nhập lý do ẩn phiếu"
          rule={{ maxLength: 100 }}
          value={reason}
          onChange={setReason}
        />
        <SectionMessage
          isHideShadow
          leftIcon="alert_triangle"
          background={colors.orange20}
          containerStyle={styles.note}
          info="Lưu ý: Phiếu đã ẩn sẽ không bật hiển thị trở lại được nữa."
        />
      </FormSheet>
    </>
  )
}

const styles = StyleSheet.create({ audiences: { marginHorizontal: -16 }, note: { width: '100%' } })
