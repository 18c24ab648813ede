import { Activity, type ReactNode, useRef } from 'react'
import { Modal, StyleSheet, View } from 'react-native'

export type LayerProps = {
  /** What a screen reader calls it. */
  label?: string
  /** The back button or Escape asks for it. */
  onClose: () => void
  /** Out of sight for a while, with all that was typed into it. */
  isAside: boolean
  children: ReactNode
}

/**
 * A page over the page, which can't be read or pressed meanwhile. Any number of them stand on each other. Android opens
 * a modal's window as soon as there is one, and again when its own props change, even while it is hidden. So it is made
 * when it first comes to the front, and the view around it is what gets hidden.
 */
export function Layer({ onClose, isAside, children }: LayerProps) {
  const wasInFront = useRef(false)
  wasInFront.current ||= !isAside
  if (!wasInFront.current) return null
  return (
    <Activity mode={isAside ? 'hidden' : 'visible'}>
      <View collapsable={false} style={styles.place}>
        <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onClose}>
          {children}
        </Modal>
      </View>
    </Activity>
  )
}

const styles = StyleSheet.create({ place: { position: 'absolute' } })
