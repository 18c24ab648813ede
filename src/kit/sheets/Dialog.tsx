import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { Motion } from '../Motion'
import { borderRadius, colors, commonStyle, topShadow } from '../tokens'
import { Holds, useHolds } from './holds'
import { Overlay } from './Overlay'

type DialogProps = {
  isOpen: boolean
  /** A tap outside, the back button or Escape asks for it. */
  onClose: () => void
  /** It has to be answered: a tap outside does nothing. */
  isFirm?: boolean
  /** What a screen reader calls it. */
  label: string
  shadeColor?: string
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const appearing = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

/** A card in the middle of the screen. Questions and choices come from the bottom: see `ConfirmSheet` and `ChoiceSheet`. */
export const Dialog = ({ isOpen, ...dialog }: DialogProps) => isOpen && <OpenDialog {...dialog} />

function OpenDialog({ shadeColor, label, onClose, isFirm, ...card }: Omit<DialogProps, 'isOpen'>) {
  const { holds, letGo } = useHolds()
  const close = () => letGo(onClose)
  return (
    <Overlay
      label={label}
      onClose={close}
      onPressOutside={isFirm ? undefined : close}
      shade={shadeColor ? { backgroundColor: shadeColor } : undefined}
    >
      <Holds value={holds}>
        <Card {...card} />
      </Holds>
    </Overlay>
  )
}

function Card({ style, children }: Pick<DialogProps, 'style' | 'children'>) {
  const { keyboardHeight } = useKeyboard()
  return (
    <View style={[styles.room, { paddingBottom: keyboardHeight }]}>
      <Motion frames={appearing} duration={150} style={[styles.card, style]}>
        {children}
      </Motion>
    </View>
  )
}

const styles = StyleSheet.create({
  room: { ...commonStyle.flexCenter, pointerEvents: 'box-none' },
  card: {
    width: '84%',
    maxHeight: '90%',
    borderRadius: borderRadius.modal,
    backgroundColor: colors.background.primary,
    ...topShadow.xxl,
  },
})
