import { useMemo } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { SwipeSheet } from './SwipeSheet'
import { noteHeight } from './sheetHeights'

type ModalNoteProps = { visibleModal?: boolean; title?: string; note?: string | null; close: () => void }

/** A text to read, as high as it needs. */
export function ModalNote({ visibleModal = false, title, note, close }: ModalNoteProps) {
  const height = useMemo(() => noteHeight(note ?? ''), [visibleModal])
  return (
    <SwipeSheet isOpen={visibleModal} onClose={close} label={title} height={height}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title} text={title} />
        <Text style={styles.note}>{note}</Text>
      </ScrollView>
    </SwipeSheet>
  )
}

const styles = StyleSheet.create({
  content: { paddingTop: 16, paddingHorizontal: 15, gap: settingApp.scale(16) },
  title: { fontSize: settingApp.txt_20, fontWeight: '500', color: settingApp.colorTextPrimary },
  note: { fontSize: settingApp.txt_16, color: settingApp.colorTextPrimary },
})
