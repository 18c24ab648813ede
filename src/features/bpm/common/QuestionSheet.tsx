import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Sheet, type SheetProps } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

type QuestionSheetProps = SheetProps & { text?: ReactNode; buttons: ReactNode; isList?: boolean }

/** A sheet whose content scrolls over its buttons. The rows of a list bring their own margins. */
export const QuestionSheet = ({ text, buttons, isList, children, ...sheet }: QuestionSheetProps) => (
  <Sheet pull="top" {...sheet}>
    {!!text && (
      <Text color={colors.text.secondary} style={styles.text}>
        {text}
      </Text>
    )}
    {!!children && (
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={!isList && styles.content}>
        {children}
      </ScrollView>
    )}
    <SheetFooter>{buttons}</SheetFooter>
  </Sheet>
)

const styles = StyleSheet.create({
  text: { paddingHorizontal: 32, paddingBottom: 12, textAlign: 'center' },
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 8 },
})
