import { Activity, type ReactNode } from 'react'
import { Modal } from 'react-native'

export type LayerProps = {
  /** What a screen reader calls it. */
  label?: string
  /** The back button or Escape asks for it. */
  onClose: () => void
  /** Out of sight for a while, with all that was typed into it. */
  isAside: boolean
  children: ReactNode
}

/** A page over the page, which can't be read or pressed meanwhile. Any number of them stand on each other. */
export const Layer = ({ onClose, isAside, children }: LayerProps) => (
  <Activity mode={isAside ? 'hidden' : 'visible'}>
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onClose}>
      {children}
    </Modal>
  </Activity>
)
