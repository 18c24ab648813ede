import { type ReactNode, useEffect, useRef } from 'react'
import { Animated, PanResponder, Platform, StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon, type IconName } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'

type SwipeAction = {
  /** Also its key: unique within a row. */
  content: string
  textColor?: string
  iconName?: IconName
  iconColor?: string
  iconSize?: number
  backgroundColor?: string
  borderColor?: string
  onAction?: () => void
}

type SwipeableCustomProps = {
  children?: ReactNode
  rightActions?: SwipeAction[]
  /** How far the actions travel while they come in. */
  widthAction?: number
  disabled?: boolean
}

const actionWidth = 92
/** The row follows at half the finger's speed, and opens from here on. */
const [friction, threshold] = [2, 40]

/** A drag with the mouse ends in a click, which would open the row's record. */
function swallowClick() {
  const stop = (event: Event) => event.stopPropagation()
  document.addEventListener('click', stop, { capture: true, once: true })
  setTimeout(() => document.removeEventListener('click', stop, true))
}

/** A row that a swipe to the left moves aside, to show what can be done with it. */
export function SwipeableCustom({
  children,
  rightActions = [],
  widthAction = dimensions.scale(92),
  disabled,
}: SwipeableCustomProps) {
  const width = disabled ? 0 : rightActions.length * actionWidth
  const moved = useRef(new Animated.Value(0)).current
  const now = useRef({ width, rest: 0 }).current
  now.width = width

  const settle = (isOpen: boolean) => {
    now.rest = isOpen ? now.width : 0
    Animated.timing(moved, { toValue: now.rest, duration: 200, useNativeDriver: Platform.OS !== 'web' }).start()
  }
  useEffect(() => {
    if (disabled && now.rest) settle(false)
  }, [disabled])

  const swipe = useRef(
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => now.width > 0 && Math.abs(dx) > Math.max(8, 2 * Math.abs(dy)),
      onPanResponderMove: (_, { dx }) => moved.setValue(Math.min(now.width, Math.max(0, now.rest - dx / friction))),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, { dx }) => {
        if (Platform.OS === 'web') swallowClick()
        settle(now.rest ? dx / friction < threshold : -dx / friction > threshold)
      },
      onPanResponderTerminate: () => settle(now.rest > 0),
    }),
  ).current.panHandlers

  return (
    <View {...swipe} style={styles.row}>
      {width > 0 && (
        <View style={[styles.actions, { width }]}>
          {rightActions.map((action, index) => (
            <Animated.View
              key={action.content}
              style={[
                styles.place,
                {
                  transform: [
                    {
                      translateX: moved.interpolate({
                        inputRange: [0, width],
                        outputRange: [(rightActions.length - index) * widthAction, 0],
                      }),
                    },
                  ],
                },
              ]}
            >
              <Action
                {...action}
                onFocus={() => settle(true)}
                onPress={() => {
                  action.onAction?.()
                  settle(false)
                }}
              />
            </Animated.View>
          ))}
        </View>
      )}
      <Animated.View style={{ transform: [{ translateX: Animated.multiply(moved, -1) }] }}>{children}</Animated.View>
    </View>
  )
}

const Action = ({
  content,
  textColor,
  iconName,
  iconColor,
  iconSize = 24,
  backgroundColor = colors.baseWhite,
  borderColor = colors.gray30,
  onFocus,
  onPress,
}: SwipeAction & { onFocus: () => void; onPress: () => void }) => (
  <Pressable onFocus={onFocus} onPress={onPress} style={[styles.action, { backgroundColor, borderColor }]}>
    {iconName && <Icon name={iconName} size={iconSize} color={iconColor} />}
    <Text preset="App/Body/14 - Semi Bold" color={textColor} style={styles.label} text={content} />
  </Pressable>
)

const styles = StyleSheet.create({
  // Browsers would take the swipe for themselves or mark text with it, and scroll to an action that gets the focus.
  row: {
    overflow: 'hidden',
    ...((Platform.OS === 'web' && { overflow: 'clip', touchAction: 'pan-y', userSelect: 'none' }) as object),
  },
  actions: { position: 'absolute', top: 0, bottom: 0, right: 0, flexDirection: 'row' },
  place: { flex: 1, marginLeft: 4 },
  action: {
    ...commonStyle.flexCenter,
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 8,
    borderWidth: 1.5,
    borderRadius: 12,
  },
  label: { textAlign: 'center' },
})
