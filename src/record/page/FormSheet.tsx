import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { useLetGo } from '@/kit/sheets/holds'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { colors, dimensions } from '@/kit/tokens'

type FormSheetProps = {
  isOpen: boolean
  onClose: () => void
  title: string
  /** While it is sent, nothing can be changed and the sheet stays. */
  isBusy?: boolean
  /** For a long text: no page is left beside it on which a stray tap would close it. */
  isFullHeight?: boolean
  /** `Button`s, in a fragment. */
  footer?: ReactNode
  children: ReactNode
}

/** A short form over a ticket: white fields on grey, which scroll between the title and the buttons. */
export function FormSheet({ isOpen, onClose, title, isBusy, isFullHeight, footer, children }: FormSheetProps) {
  const close = () => !isBusy && onClose()
  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
      pull="top"
      height={isFullHeight ? dimensions.windowHeight : undefined}
      label={title}
      title={<TopBar left={<Cross onPress={close} />} title={title} />}
      style={styles.sheet}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        {children}
        {isBusy && <View style={styles.cover} />}
      </ScrollView>
      {!!footer && <SheetFooter>{footer}</SheetFooter>}
    </Sheet>
  )
}

/** Asks, as a swipe does, before something begun is left behind. */
function Cross({ onPress }: { onPress: () => void }) {
  const letGo = useLetGo()
  return <BackButton icon="x_close" onPress={() => letGo(onPress)} />
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.background.secondary },
  fields: { gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  cover: { position: 'absolute', inset: 0, backgroundColor: colors.background.secondary, opacity: 0.5 },
})
