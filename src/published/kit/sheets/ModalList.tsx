import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { dimensions } from '@/kit/tokens'

export const ETypeModal = { list: 'list', input: 'input' } as const

type ModalListProps = {
  /** A list scrolls; a form brings its own scrolling. */
  type?: (typeof ETypeModal)[keyof typeof ETypeModal]
  visible: boolean
  title?: string
  buttonLabel?: string
  onPressButton?: () => void
  onClose: () => void
  children?: ReactNode
}

/** A sheet over nearly the whole screen, with one action. New screens take `Sheet` or `ChoiceSheet`. */
export const ModalList = ({
  type = ETypeModal.list,
  visible,
  title,
  buttonLabel,
  onPressButton,
  onClose,
  children,
}: ModalListProps) => (
  <Sheet
    isOpen={visible}
    onClose={onClose}
    label={title}
    title={title && <Text role="heading" style={styles.title} text={title} />}
    height={dimensions.height * 0.92}
  >
    {type === ETypeModal.list ? <ScrollView>{children}</ScrollView> : children}
    {buttonLabel && (
      <SheetFooter>
        <Button text={buttonLabel} onPress={onPressButton} style={styles.button} />
      </SheetFooter>
    )}
  </Sheet>
)

const styles = StyleSheet.create({
  title: { fontSize: dimensions.txt_16, fontWeight: '600', textAlign: 'center', marginVertical: 12 },
  button: { flex: 1, borderRadius: 4 },
})
