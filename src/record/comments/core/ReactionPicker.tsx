import { type KeyboardEvent, type ReactNode, useState } from 'react'
import { type GestureResponderEvent, Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Overlay } from '@/kit/sheets/Overlay'
import { colors, commonStyle, dimensions, topShadow } from '@/kit/tokens'
import { type ReactionName, reactionLabels, reactionNames } from './reactions'
import { StillIcon } from './StillIcon'

const arrows = ['ArrowUp', 'ArrowDown']

/**
 * Whether the picker is open, and where. `opens` goes onto the button, which is held with a finger or the mouse;
 * keyboards open it with the arrow up or down, screen readers with an action.
 */
export function useReactionPicker() {
  const [at, setAt] = useState<number>()
  const onLongPress = (event: GestureResponderEvent) => {
    const { pageY, touches } = event.nativeEvent
    setAt(pageY ?? touches?.[0]?.pageY ?? 0)
  }
  const withoutFinger: object =
    Platform.OS === 'web'
      ? {
          'aria-keyshortcuts': arrows.join(' '),
          onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
            if (!arrows.includes(event.key)) return
            event.preventDefault()
            setAt(event.currentTarget.getBoundingClientRect().top + 8)
          },
        }
      : {
          accessibilityActions: [{ name: 'longpress', label: 'Chọn cảm xúc' }],
          onAccessibilityAction: () => setAt(dimensions.height / 2),
        }
  return { at, opens: { onLongPress, delayLongPress: 350, ...withoutFinger }, close: () => setAt(undefined) }
}

type ReactionPickerProps = {
  /** How far down the screen the finger is. */
  at: number
  current?: string
  /** The picker closes by itself. Choosing the current reaction again means taking it back: that is the caller's. */
  onPick: (name: string) => void
  onClose: () => void
  /** In place of the seven. */
  choices?: { id: string; img: (size: number) => ReactNode }[]
  style?: ViewStyle
}

const seven = reactionNames.map(id => ({ id, img: (size: number) => <StillIcon name={id} size={size} /> }))

/** The reactions side by side, over the button that was held. */
export const ReactionPicker = ({ at, current, onPick, onClose, choices = seven, style }: ReactionPickerProps) => (
  <Overlay label="Chọn cảm xúc" onClose={onClose} onPressOutside={onClose} shade={styles.clear}>
    <View style={[styles.bar, { top: at > 120 ? at - 72 : at + 24 }, style]}>
      {choices.map(({ id, img }) => (
        <Pressable
          key={id}
          aria-label={reactionLabels[id as ReactionName] ?? id}
          onPress={() => {
            onClose()
            onPick(id)
          }}
          style={[styles.choice, id === current && styles.current]}
        >
          {img(40)}
        </Pressable>
      ))}
    </View>
  </Overlay>
)

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  bar: {
    ...commonStyle.rowCenter,
    ...topShadow.xxl,
    position: 'absolute',
    alignSelf: 'center',
    height: 48,
    paddingHorizontal: 2,
    borderRadius: 24,
    backgroundColor: colors.background.primary,
  },
  choice: { ...commonStyle.center, width: 46, height: 46, borderRadius: 23 },
  current: { backgroundColor: colors.blue40 },
})
