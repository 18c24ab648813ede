import { type ReactNode, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '../buttons/Button'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import { Sheet } from './Sheet'
import { SheetFooter } from './SheetFooter'

type ConfirmSheetProps = {
  isOpen: boolean
  onClose: () => void
  /** The question: "Xoá nhãn này?" */
  title: string
  /** What follows from it. */
  text?: ReactNode
  /** What the blue button does: "Xoá". */
  confirmText: string
  cancelText?: string
  isDestructive?: boolean
  /** It can't be confirmed yet. */
  disabled?: boolean
  /** Before `onClose`, when it was the button that declined. */
  onCancel?: () => void
  /** What `useAction` gives fits: the sheet waits for it, and stays when it failed. */
  onConfirm: () => unknown
  /** A reason to type, for example. */
  children?: ReactNode
}

/** Asks before something that can't be taken back. */
export function ConfirmSheet({
  isOpen,
  onClose,
  title,
  text,
  confirmText,
  cancelText = 'Hủy',
  isDestructive,
  disabled,
  onCancel,
  onConfirm,
  children,
}: ConfirmSheetProps) {
  const [isBusy, setIsBusy] = useState(false)
  // What is being saved may be gone from the page before the sheet has closed: the question stays as it was asked.
  const asked = useRef(text)
  if (isOpen && !isBusy) asked.current = text
  const question = !!asked.current && (
    <Text color={colors.text.secondary} style={styles.text}>
      {asked.current}
    </Text>
  )
  const confirm = async () => {
    setIsBusy(true)
    try {
      if ((await onConfirm()) !== false) onClose()
    } finally {
      setIsBusy(false)
    }
  }
  return (
    <Sheet
      isOpen={isOpen}
      onClose={() => !isBusy && onClose()}
      title={title}
      style={!!children && { backgroundColor: colors.background.secondary }}
    >
      {children ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {question}
          {children}
        </ScrollView>
      ) : (
        <View style={styles.content}>{question}</View>
      )}
      <SheetFooter>
        <Button
          text={cancelText}
          hierarchy="secondary-gray"
          disabled={isBusy}
          onPress={() => {
            onCancel?.()
            onClose()
          }}
          style={styles.button}
        />
        <Button
          text={confirmText}
          destructive={isDestructive}
          disabled={disabled}
          isLoading={isBusy}
          onPress={confirm}
          style={confirmText.length > 12 ? styles.wide : styles.button}
        />
      </SheetFooter>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 12, gap: 12 },
  text: { textAlign: 'center' },
  button: { flex: 1 },
  // Half of a narrow phone would break the words.
  wide: { flex: 2 },
})
