import { memo, type ReactNode, useState } from 'react'
import {
  type Insets,
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  Pressable as ToolkitPressable,
  type PressableProps as ToolkitPressableProps,
  View,
  type ViewStyle,
} from 'react-native'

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
  ...rest
}: PressableProps) {
  const isButton = role === 'button'
  const isOnTop = StyleSheet.flatten(style)?.position === 'absolute'
  const withMargin = (content: ReactNode) => (
    <>
      <Margin reach={reach} isButton={isButton} />
      {content}
    </>
  )
  return (
    <ToolkitPressable
      {...{ delayPressIn: 0, onKeyDown: isButton ? undefined : pressOnSpace }}
      {...rest}
      role={isButton ? undefined : role}
      style={({ pressed }) => [!isOnTop && styles.flat, style, pressed && pressedStyle]}
    >
      {typeof children === 'function' ? state => withMargin(children(state)) : withMargin(children)}
    </ToolkitPressable>
  )
}

const nameButton = (child: unknown) => (child as HTMLElement | null)?.parentElement?.setAttribute('role', 'button')

const Margin = memo(({ reach, isButton }: { reach: number; isButton: boolean }) => (
  <View
    ref={isButton ? nameButton : undefined}
    style={[styles.reach, reach !== usualReach && { minWidth: reach, minHeight: reach }]}
  />
))

const pressOnSpace: ToolkitPressableProps['onKeyDown'] = event => {
  if (event.nativeEvent.key !== ' ' || event.target !== event.currentTarget) return
  event.preventDefault()
  ;(event.currentTarget as unknown as HTMLElement).click()
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.6 },
  // So the margin lies behind whatever stands beside it, but over what its owner covers.
  flat: { zIndex: 'auto' as unknown as number },
  reach: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: '100%',
    height: '100%',
    minWidth: usualReach,
    minHeight: usualReach,
    transform: 'translate(-50%, -50%)',
    zIndex: -1,
  },
})
