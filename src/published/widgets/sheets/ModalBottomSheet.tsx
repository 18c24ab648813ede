import type { ReactNode } from 'react'
import { Sheet } from '@/kit/sheets/Sheet'

type ModalBottomSheetProps = {
  visible?: boolean
  onBackButtonPress?: () => void
  onBackdropPress?: () => void
  children?: ReactNode
}

const nothing = () => {}

export const ModalBottomSheet = ({
  visible = false,
  onBackButtonPress = nothing,
  onBackdropPress = nothing,
  children,
}: ModalBottomSheetProps) => (
  <Sheet isOpen={visible} onClose={onBackButtonPress} onPressOutside={onBackdropPress} hasHandle={false}>
    {children}
  </Sheet>
)
