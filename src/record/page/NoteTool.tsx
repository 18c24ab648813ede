import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'

/** An icon that shows a note when it is pressed. Without a note there is none; who decides without one sends a space. */
export function NoteTool({ note }: { note: string | null | undefined }) {
  const [isOpen, setIsOpen] = useState(false)
  if (!note?.trim()) return null
  return (
    <>
      <Icon name="message_text_square" color={colors.blue} aria-label="Xem ghi chú" onPress={() => setIsOpen(true)} />
      <Dialog isOpen={isOpen} onClose={() => setIsOpen(false)} label="Ghi chú" style={styles.tip}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.text}>
          <Text text={note} />
        </ScrollView>
      </Dialog>
    </>
  )
}

const styles = StyleSheet.create({
  tip: { width: 'auto', margin: 24, borderRadius: borderRadius.element, backgroundColor: '#FFF2D9' },
  // A phone would stretch it to all the height that the card may have.
  scroll: { flexGrow: 0 },
  text: { paddingHorizontal: 16, paddingVertical: 12 },
})
