import type { ReactNode } from 'react'
import { Modal, StyleSheet, View } from 'react-native'
import ToastHost from './ToastHost'
import { commonStyle } from './tokens'

/**
 * Something over the whole page: dialogs, sheets, viewers. The back button and Escape ask to close it. Toasts show
 * above it. How it moves in is up to its content.
 */
export const Overlay = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onClose}>
    <View style={[StyleSheet.absoluteFill, styles.dim]} />
    <View style={commonStyle.phoneFrame}>
      {children}
      <ToastHost />
    </View>
  </Modal>
)

const styles = StyleSheet.create({ dim: { backgroundColor: 'rgba(16, 24, 41, 0.6)' } })
