import { memo, startTransition, useState } from 'react'
import {
  type Insets,
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  Pressable as ToolkitPressable,
  type PressableProps as ToolkitPressableProps,
  TouchableWithoutFeedback,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { mayPress } from '@/core/device/screen/secondTap'
import { plainStyle } from '../plainStyle'

export type PressableProps = Omit<ToolkitPressableProps, 'style' | 'hitSlop' | 'ref'> & {
  style?: StyleProp<ViewStyle>
  /** Added while a finger is on it; without it the whole thing dims. */
  pressedStyle?: StyleProp<ViewStyle>
  /** How wide and high it is to a finger, at least. Give less where small things stand close together. */
  reach?: number
}

const usualReach = 44

/**
 * The one thing that can be pressed. It reacts at once, and to a finger it is at least 44 points wide and high,
 * however small it is drawn. What shows no text needs an `aria-label`.
 */
export const Pressable = Platform.OS === 'web' ? BrowserPressable : PhonePressable

function PhonePressable({
  style,
  pressedStyle = styles.dimmed,
  reach = usualReach,
  onPress,
  onLayout,
  ...rest
}: PressableProps) {
  const [hitSlop, setHitSlop] = useState<Insets>()
  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event)
    const { width, height } = event.nativeEvent.layout
    const [x, y] = [Math.max(0, reach - width) / 2, Math.max(0, reach - height) / 2]
    setHitSlop(x || y ? { left: x, right: x, top: y, bottom: y } : undefined)
  }
  return (
    <ToolkitPressable
      role="button"
      {...rest}
      onPress={onPress && (event => mayPress() && onPress(event))}
      hitSlop={hitSlop}
      onLayout={measure}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  )
}

/**
 * Browsers know no touch margin: an invisible child that sticks out does the same. It also names the role of a
 * button, because the toolkit would draw a real one, and that may not contain another, as our cards do.
 */
function BrowserPressable({
  style,
  pressedStyle = styles.dimmed,
  reach = usualReach,
  children,
  role = 'button',
  disabled,
  onPress,
  onLongPress,
  delayLongPress,
  onPressIn,
  onPressOut,
  ...rest
}: PressableProps) {
  const [pressed, setPressedNow] = useState(false)
  // It follows within the frame, but never holds up what a quick tap does.
  const setPressed = (isDown: boolean) => startTransition(() => setPressedNow(isDown))
  const isButton = role === 'button'
  const isOnTop = StyleSheet.flatten(style)?.position === 'absolute'
  return (
    // The toolkit's `Pressable` would be drawn anew whenever the mouse or the focus comes or goes.
    <TouchableWithoutFeedback
      {...({ disabled, onPress, onLongPress, delayLongPress, delayPressIn: 0 } as object)}
      onPressIn={event => {
        setPressed(true)
        onPressIn?.(event)
      }}
      onPressOut={event => {
        setPressed(false)
        onPressOut?.(event)
      }}
    >
      <View
        tabIndex={disabled ? -1 : 0}
        onKeyDownCapture={isButton ? undefined : pressOnSpace}
        {...(rest as ViewProps)}
        role={isButton ? undefined : role}
        style={[disabled ? styles.disabled : styles.active, !isOnTop && styles.flat, style, pressed && pressedStyle]}
      >
        <Margin reach={reach} isButton={isButton} />
        {typeof children === 'function' ? children({ pressed }) : children}
      </View>
    </TouchableWithoutFeedback>
  )
}

const nameButton = (child: HTMLElement | null) => child?.parentElement?.setAttribute('role', 'button')

const Margin = memo(({ reach, isButton }: { reach: number; isButton: boolean }) => (
  <div
    ref={isButton ? nameButton : undefined}
    {...plainStyle([styles.reach, reach !== usualReach && { minWidth: reach, minHeight: reach }])}
  />
))

const pressOnSpace: ToolkitPressableProps['onKeyDown'] = event => {
  if (event.nativeEvent.key !== ' ' || event.target !== event.currentTarget) return
  event.preventDefault()
  ;(event.currentTarget as unknown as HTMLElement).click()
}

const styles = StyleSheet.create({
  active: { cursor: 'pointer', touchAction: 'manipulation' } as object,
  disabled: { pointerEvents: 'box-none' },
  dimmed: { opacity: 0.6 },
  // So the margin lies behind whatever stands beside it, but over what its owner covers.
  flat: { zIndex: 'auto' as unknown as number },
  reach: {
    position: 'absolute',
    // Centred without a transform, which the browser would have to follow for each of them while a list scrolls.
    top: -500,
    right: -500,
    bottom: -500,
    left: -500,
    margin: 'auto',
    width: '100%',
    height: '100%',
    minWidth: usualReach,
    minHeight: usualReach,
    zIndex: -1,
  },
})
