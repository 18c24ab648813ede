import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '../buttons/Button'
import { Text } from '../text/Text'
import { Sheet } from './Sheet'
import { SheetFooter } from './SheetFooter'

type ReadingSheetProps = { title: string; isOpen: boolean; onClose: () => void; children: ReactNode }

/** Something to read, and a button that closes it. */
export const ReadingSheet = ({ children, ...sheet }: ReadingSheetProps) => (
  <Sheet {...sheet} pull="top">
    <ScrollView>{children}</ScrollView>
    <SheetFooter>
      <Button text="Đóng" hierarchy="secondary-gray" onPress={sheet.onClose} />
    </SheetFooter>
  </Sheet>
)

/** The whole of a text that was cut short. It is open while there is one. */
export const NoteSheet = ({ title, note, onClose }: { title: string; note?: string; onClose: () => void }) => (
  <ReadingSheet title={title} isOpen={!!note} onClose={onClose}>
    <Text preset="App/Body/16 - Regular" selectable style={styles.note} text={note} />
  </ReadingSheet>
)

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingVertical: 8 } })
