import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Sheet } from '@/kit/sheets/Sheet'

type ModalAnimationV2Props = {
  isVisible?: boolean
  onCloseModal?: () => void
  /** Left out while it must stay open: then neither a swipe nor the back button closes it. */
  swipeDirection?: 'down'
  onBackdropPress?: () => void
  /** It has left the screen: the place to open the next one. */
  onModalHide?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  // What these ask for holds for every sheet.
  animationIn?: 'slideInUp'
  avoidKeyboard?: boolean
  scrollHorizontal?: boolean
  hideModalContentWhileAnimating?: boolean
}

const nothing = () => {}

export const ModalAnimationV2 = ({
  isVisible = false,
  onCloseModal = nothing,
  swipeDirection,
  onBackdropPress = nothing,
  onModalHide,
  style,
  children,
}: ModalAnimationV2Props) => (
  <Sheet
    isOpen={isVisible}
    onClose={swipeDirection ? onCloseModal : nothing}
    onPressOutside={onBackdropPress}
    onClosed={onModalHide}
    hasHandle={false}
    pull={swipeDirection ? 'anywhere' : 'nowhere'}
    style={[{ alignItems: 'center' }, style]}
  >
    {children}
  </Sheet>
)
