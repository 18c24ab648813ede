import { StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { dataCritical } from '@/services/tasks/servicePoints/labels'

export type CriticalNote = (typeof dataCritical)[number]

/** What the label of a critical criterion means. It is open while there is a note to show. */
export const BottomSheetCritical = ({ note, close }: { note: CriticalNote | undefined; close: () => void }) => (
  <Sheet isOpen={!!note} onClose={close} title={note?.title}>
    <Text color={colors.text.secondary} style={styles.text} text={note?.content} />
    <SheetFooter>
      <Button text="Đã hiểu" onPress={close} />
    </SheetFooter>
  </Sheet>
)

const styles = StyleSheet.create({ text: { paddingHorizontal: 20, paddingBottom: 16, textAlign: 'center' } })
