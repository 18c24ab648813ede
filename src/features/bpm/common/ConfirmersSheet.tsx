import { ScrollView, StyleSheet } from 'react-native'
import { Sheet } from '@/kit/sheets/Sheet'
import { dimensions } from '@/kit/tokens'
import { confirmersOf, type ProcessAction } from '@/services/tavro/process'
import { CardProfileTavro } from './CardProfileTavro'

/** Everybody whom a round waits for. It is open while it has a round. */
export const ConfirmersSheet = ({ action, onClose }: { action?: ProcessAction; onClose: () => void }) => (
  <Sheet
    isOpen={!!action}
    onClose={onClose}
    title="Danh sách người xác nhận"
    height={dimensions.windowHeight / 2}
    pull="top"
  >
    <ScrollView contentContainerStyle={styles.list}>
      {confirmersOf(action).map(zeniId => (
        <CardProfileTavro key={zeniId} zeniId={zeniId} showInfo showStatus />
      ))}
    </ScrollView>
  </Sheet>
)

const styles = StyleSheet.create({ list: { gap: 16, paddingHorizontal: 16, paddingVertical: 8 } })
