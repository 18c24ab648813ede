import type { ReactNode } from 'react'
import { Modal } from 'react-native'

export type LayerProps = {
  /** What a screen reader calls it. */
  label?: string
  /** The back button or Escape asks for it. */
  onClose: () => void
  children: ReactNode
}

/** A page over the page, which can't be read or pressed meanwhile. Any number of them stand on each other. */
export const Layer = ({ onClose, children }: LayerProps) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onClose}>
    {children}
  </Modal>
)
