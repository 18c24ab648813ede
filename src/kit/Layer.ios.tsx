import { StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import type { LayerProps } from './Layer'

/** The toolkit's modal would not open over another one here. A screen reader's gesture for "back" closes it. */
export const Layer = ({ label, onClose, children }: LayerProps) => (
  <FullWindowOverlay>
    <View aria-label={label} onAccessibilityEscape={onClose} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  </FullWindowOverlay>
)
