/*
 * Shows a sheet with one growing text field and a button that sends what was typed as the reason
 * for rejecting or cancelling. The parent owns whether it is open and which wording it has,
 * through `action`; the sheet owns only the text. Closing therefore takes two steps: `onClose`
 * asks the parent to drop `action`, and the text is cleared once the sheet reports that it has
 * closed.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { TextInputGrowing } from '@/kit/fields/TextInputGrowing'
import { Icon } from '@/kit/icons/Icon'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'

/**
 * The keys are the values that `action` can have, since its type is derived from this object; a
 * new kind of refusal needs its wording here first.
 */
const texts = {
  reject: {
    titleModal: 'Từ chối ký',
    placeholder: 'Nhập nội dung để người nhận hiểu được lý do từ chối tài liệu của bạn',
    textBtn: 'Từ chối và gửi lý do',
  },
  remove: {
    titleModal: 'Hủy bỏ',
    placeholder: 'Nhập nội dung để người nhận hiểu được lý do hủy bỏ tài liệu của bạn',
    textBtn: 'Hủy bỏ và gửi lý do',
  },
}

type ModalRejectProps = {
  /** It is open while it has one. */
  action?: keyof typeof texts
  /**
   * While true, the button shows that it is loading and the sheet refuses to close.
   */
  isBusy: boolean
  /**
   * Gets the text as typed. The button is disabled while the field is empty.
   */
  onOkPress: (reason: string) => void
  /**
   * The parent must clear `action` in answer, or the sheet stays open.
   */
  onClose: () => void
}

/** Asks why documents are rejected or cancelled. The text stays until the sheet closes. */
export default function ModalReject({ action, isBusy, onOkPress, onClose }: ModalRejectProps) {
  const [reason, setReason] = useState('')
  // A closed sheet has no action but is still rendered, so it borrows the wording of `reject`.
  const { titleModal, placeholder, textBtn } = texts[action ?? 'reject']
  // Used by both the sheet and the back button, so neither way out works while the reason is being
  // sent.
  const close = () => !isBusy && onClose()
  return (
    <Sheet
      isOpen={!!action}
      onClose={close}
      onClosed={() => setReason('')}
      pull="nowhere"
      hasHandle={false}
      label={titleModal}
      title={
        <TopBar
          left={<BackButton icon="x_close" onPress={close} />}
          title={<Text role="heading" preset="App/Heading/H2" text={titleModal} />}
          style={styles.bar}
        />
      }
      style={{ backgroundColor: colors.background.secondary }}
    >
      <AskBeforeClosing when={!!reason.trim()} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.card}>
          <Text preset="App/Caption/12 - Regular" color={colors.labels.accent} text="Lý do" />
          <View style={styles.line}>
            <TextInputGrowing
              aria-label="Lý do"
              autoFocus
              minHeight={200}
              placeholder={placeholder}
              value={reason}
              onChangeText={setReason}
              style={styles.input}
            />
            {!!reason && (
              <Icon
                name="x_circle_fill"
                size={16}
                color={colors.gray50}
                aria-label="Xoá"
                onPress={() => setReason('')}
              />
            )}
          </View>
        </View>
      </ScrollView>
      <SheetFooter>
        <Button text={textBtn} destructive disabled={!reason} isLoading={isBusy} onPress={() => onOkPress(reason)} />
      </SheetFooter>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  bar: { margin: 4 },
  card: { marginHorizontal: 16, padding: 16, borderRadius: borderRadius.card, backgroundColor: colors.baseWhite },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  input: { flex: 1 },
})
