import VirtualizedLists from '@react-native/virtualized-lists'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import { useIsSystemPageOpen } from '@/core/device/screen/systemPage'
import type { LayerProps } from './Layer'

const { VirtualizedListContextResetter } = VirtualizedLists

/**
 * The toolkit's modal would not open over another one here. A screen reader's gesture for "back" closes it. Like the
 * modal it hides what it stands within: a list in a list doesn't scroll, and a tap would reach the card around it. That
 * tap is taken outside of the overlay's window: within a view that has taken the touch nothing scrolls.
 */
export function Layer({ label, onClose, isAside: isBehind, children }: LayerProps) {
  const isAside = useIsSystemPageOpen() || isBehind
  return (
    <View onStartShouldSetResponder={() => true} style={styles.place}>
      <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isAside}>
        <View
          collapsable={false}
          aria-label={label}
          aria-hidden={isAside}
          onAccessibilityEscape={onClose}
          style={[StyleSheet.absoluteFill, isAside && styles.aside]}
        >
          <VirtualizedListContextResetter>
            <ScrollView.Context.Provider value={null}>{children}</ScrollView.Context.Provider>
          </VirtualizedListContextResetter>
        </View>
      </FullWindowOverlay>
    </View>
  )
}

// `display: 'none'` would take the native views down, and with them a video that has just gone to the full screen.
const styles = StyleSheet.create({ place: { position: 'absolute' }, aside: { opacity: 0, pointerEvents: 'none' } })
