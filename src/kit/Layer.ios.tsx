import VirtualizedLists from '@react-native/virtualized-lists'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import type { LayerProps } from './Layer'

const { VirtualizedListContextResetter } = VirtualizedLists

/**
 * The toolkit's modal would not open over another one here. A screen reader's gesture for "back" closes it. Like the
 * modal it hides what it stands within: a list in a list doesn't scroll, and a tap would reach the card around it.
 */
export const Layer = ({ label, onClose, children }: LayerProps) => (
  <FullWindowOverlay>
    <View
      aria-label={label}
      onAccessibilityEscape={onClose}
      onStartShouldSetResponder={() => true}
      style={StyleSheet.absoluteFill}
    >
      <VirtualizedListContextResetter>
        <ScrollView.Context.Provider value={null}>{children}</ScrollView.Context.Provider>
      </VirtualizedListContextResetter>
    </View>
  </FullWindowOverlay>
)
