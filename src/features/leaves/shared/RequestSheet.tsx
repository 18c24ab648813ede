/*
 * A sheet in which the owner of a leave writes a note and sends it through the action that the
 * parent passes in. The kind picks wording and colour, the parent decides whether the sheet is
 * open, and the sheet keeps the text. A send that gives true closes it, and closing empties the
 * text.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Input } from '@/kit/fields/Input'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { borderRadius, colors } from '@/kit/tokens'

/**
 * The keys make up the type of the `kind` prop, so an entry added here can be passed at once.
 */
export const requestKinds = {
  cancel: {
    title: 'Đề nghị huỷ phiếu nghỉ phép',
    placeholder: 'Nhập nội dung cần huỷ phép',
    action: 'Đề nghị huỷ',
    color: settingApp.redLigth,
  },
  approve: {
    title: 'Đề nghị duyệt phiếu nghỉ phép',
    placeholder: 'Nhập nội dung cần duyệt phép',
    action: 'Đề nghị duyệt',
    color: settingApp.blueSky,
  },
}

type RequestSheetProps = {
  kind: keyof typeof requestKinds
  isOpen: boolean
  onClose: () => void
  /** From `useAction`. After a failure the sheet stays, with its text. */
  send: ((note: string) => Promise<boolean>) & { isBusy: boolean }
}

/** The owner of a leave tells the approver why it should be cancelled, or approved after all. */
export function RequestSheet({ kind, isOpen, onClose, send }: RequestSheetProps) {
  const { title, placeholder, action, color } = requestKinds[kind]
  const [text, setText] = useState('')
  // The sheet stays mounted while closed, so without the clearing a note for one leave would turn
  // up in the form of the next.
  const close = () => {
    onClose()
    setText('')
  }
  // Blanks alone count as no text, in keeping with the trimmed note that is sent.
  const isDisabled = send.isBusy || !text.trim()
  // The style given below sets the button's background and border itself, so the disabled colour
  // has to be chosen here as well.
  const fill = isDisabled ? settingApp.lineColor : color
  // While a request is under way, neither the sheet nor its close button closes, so a failed send
  // still finds the text in place.
  return (
    <Sheet isOpen={isOpen} onClose={() => !send.isBusy && close()} title={title} pull="top">
      <AskBeforeClosing when={!!text.trim()} />
      <View style={styles.field}>
        <Svg_v2.icon_lnd_notes />
        <Input
          aria-label={placeholder}
          placeholder={placeholder}
          multiline
          value={text}
          onChangeText={setText}
          style={styles.input}
        />
      </View>
      <SheetFooter>
        <Button text="Đóng" hierarchy="secondary-gray" disabled={send.isBusy} onPress={close} style={{ flex: 1 }} />
        <Button
          text={action}
          disabled={isDisabled}
          isLoading={send.isBusy}
          onPress={async () => (await send(text.trim())) && close()}
          style={{ flex: 2, backgroundColor: fill, borderColor: fill }}
          textStyle={isDisabled && { color: settingApp.colorDisable }}
        />
      </SheetFooter>
    </Sheet>
  )
}

/**
 * The field may shrink, and the input is held to its height, so that less room than the 160 points
 * does not push the footer out.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    flexShrink: 1,
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 8,
    padding: 12,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.secondary,
  },
  input: { flex: 1, height: 160, maxHeight: '100%', paddingVertical: 2, fontSize: 16, textAlignVertical: 'top' },
})
