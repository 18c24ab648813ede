import { memo, type ReactNode, useCallback, useLayoutEffect, useRef } from 'react'
import {
  Animated,
  type HostInstance,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { gestureKeepers } from '../sheets/useSheetMotion'
import { useFontScale, useLetters } from '../text/fontScale'
import { commonStyle } from '../tokens'

/** How the wheels of a family look. The middle one of the visible rows is the chosen one. */
export type WheelLook = {
  rows: number
  rowHeight: number
  /** Behind the chosen row. */
  band: StyleProp<ViewStyle>
  text: StyleProp<TextStyle>
  /** What changes in row `index` while its wheel moves. */
  moving: (offset: Animated.Value, index: number) => object
}

type WheelsProps = { look: WheelLook; style?: StyleProp<ViewStyle>; children: ReactNode }

/** Wheels side by side, with one band behind them. */
export const Wheels = ({ look, style, children }: WheelsProps) => (
  <View style={[styles.wheels, { height: look.rows * look.rowHeight }, style]}>
    <View style={[styles.band, { top: ((look.rows - 1) / 2) * look.rowHeight, height: look.rowHeight }, look.band]} />
    {children}
  </View>
)

type WheelProps = {
  look: WheelLook
  /** "Giờ", "Phút": screen readers say it. */
  label: string
  items: readonly { label: string; value: number }[]
  /** One that isn't offered counts as the first. */
  value: number
  /** Hears of every row that passes the band. On phones two wheels may tell of theirs before either is drawn. */
  onChange: (value: number) => void
}

/** One column of values that turns under a finger. A tap on a row chooses it, too. */
export function Wheel({ look, label, items, value, onChange }: WheelProps) {
  const { rows, rowHeight } = look
  const chosen = Math.max(
    0,
    items.findIndex(item => item.value === value),
  )
  const list = useRef<ScrollViewInstance>(null)
  const offset = useRef(new Animated.Value(chosen * rowHeight)).current
  const shown = useRef(chosen)

  const turn = () => list.current?.scrollTo({ y: chosen * rowHeight, animated: false })
  useLayoutEffect(() => {
    if (shown.current === chosen) return
    shown.current = chosen
    offset.setValue(chosen * rowHeight)
    turn()
  }, [chosen])
  const group = useRef<HostInstance>(null)
  useLayoutEffect(() => {
    gestureKeepers.add(group.current!)
  }, [])
  // In a browser a wheel is one stop for the Tab key, and the arrow keys turn it.
  useLayoutEffect(() => {
    if (Platform.OS !== 'web') return
    const element = group.current as unknown as HTMLElement
    if (!element.contains(document.activeElement)) return
    element.querySelector<HTMLElement>('[aria-checked=true]')?.focus({ preventScroll: true })
  }, [chosen])

  const choose = (index: number) => {
    const item = items[index]
    if (item && item.value !== value) onChange(item.value)
  }
  const latest = useRef(choose)
  latest.current = choose
  const press = useCallback((index: number) => latest.current(index), [])
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    offset.setValue(y)
    const index = Math.round(y / rowHeight)
    const item = items[index]
    if (index === shown.current || !item) return
    shown.current = index
    // `value` is still the old one when a finger goes on and back before anything is drawn.
    onChange(item.value)
  }

  const turnByKey: ViewProps['onKeyDown'] = event => {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.nativeEvent.key]
    if (!step) return
    event.preventDefault()
    choose(chosen + step)
  }

  return (
    <View
      ref={group}
      onKeyDown={turnByKey}
      accessible={Platform.OS !== 'web'}
      aria-label={label}
      {...(Platform.OS === 'web' ? { role: 'radiogroup' } : { role: 'slider', 'aria-valuetext': items[chosen]?.label })}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => choose(chosen + (nativeEvent.actionName === 'increment' ? 1 : -1))}
      style={styles.wheel}
    >
      <ScrollView
        ref={list}
        onLayout={turn}
        onScroll={follow}
        scrollEventThrottle={16}
        // Android cuts an interval to whole pixels: far down, a wheel would come to rest between two rows.
        snapToOffsets={items.map((_, index) => index * rowHeight)}
        decelerationRate="fast"
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={{ paddingVertical: ((rows - 1) / 2) * rowHeight }}
      >
        {items.map((item, index) => (
          <Row
            key={item.value}
            look={look}
            label={item.label}
            index={index}
            isChosen={index === chosen}
            // Only what can be seen has to change while the wheel turns.
            offset={Math.abs(index - chosen) <= rows ? offset : undefined}
            onPress={press}
          />
        ))}
      </ScrollView>
    </View>
  )
}

type RowProps = {
  look: WheelLook
  label: string
  index: number
  isChosen: boolean
  offset?: Animated.Value
  onPress: (index: number) => void
}

const Row = memo(({ look, label, index, isChosen, offset, onPress }: RowProps) => {
  const { rowHeight } = look
  // A line grows with its letters, and a row doesn't.
  const line = { height: rowHeight, lineHeight: rowHeight / useFontScale() }
  const letters = useLetters({ style: [styles.row, line, look.text] })
  return (
    <Animated.Text
      {...letters}
      role="radio"
      aria-checked={isChosen}
      {...{ tabIndex: isChosen ? 0 : -1 }}
      onPress={() => onPress(index)}
      style={[letters.style, offset && look.moving(offset, index)]}
    >
      {label}
    </Animated.Text>
  )
})

// Browsers don't know `snapToOffsets`, and would pull the page where a wheel ends.
const snap =
  Platform.OS === 'web'
    ? { list: { scrollSnapType: 'y mandatory', overscrollBehavior: 'contain' }, row: { scrollSnapAlign: 'center' } }
    : {}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row' },
  band: { position: 'absolute', left: 0, right: 0 },
  wheel: { flex: 1 },
  list: { flex: 1, ...(snap.list as object) },
  row: { ...commonStyle.body_16_Regular, ...commonStyle.evenDigits, textAlign: 'center', ...(snap.row as object) },
})
