import { createContext, type ReactNode, use, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { Animated, type GestureResponderEvent, PanResponder, StyleSheet, View, type ViewInstance } from 'react-native'
import { scrollerOf } from '../../page/scrollerOf'
import { useOwnSwipe } from '../../page/useOwnSwipe'
import { botShadow, colors } from '../../tokens'
import { type CellProps, type Grip, holdTime, type Key, type Order, stepsOf } from './cell'
import { beginDrag, type Slot } from './drag'

type Lift = { order: Order; id: Key; slot: Slot; cell: ViewInstance; y: number; copy: ReactNode }

const Area = createContext<{ lift?: (row: Lift) => void; lifted?: Key }>({})

/** Takes the finger over from the row that was held, and draws that row's copy under it. */
export function DragArea({ fills, children }: { fills?: boolean; children: ReactNode }) {
  const frame = useRef<ViewInstance>(null)
  const [shown, setShown] = useState<Lift>()
  const [top] = useState(() => new Animated.Value(0))
  const running = useRef<{ follow: (y: number) => void; finish: (isDropped: boolean) => void }>(undefined)

  const lift = (row: Lift) => {
    const { order, id, slot, cell, y } = row
    const scroller = scrollerOf(cell)
    if (running.current || !scroller) return
    const carry = (to: number) => top.setValue(to - (frame.current?.getBoundingClientRect().top ?? 0))
    const drag = beginDrag(slot, order.slots, y, {
      view: scroller.getBoundingClientRect(),
      scrollBy(distance) {
        const most = Math.max(0, scroller.scrollHeight - scroller.clientHeight)
        scroller.scrollTo({ y: Math.max(0, Math.min(most, scroller.scrollTop + distance)), animated: false })
      },
      carry,
    })
    const around = scroller.parentElement as ViewInstance | null
    const letScroll = (isAllowed: boolean) => {
      scroller.setNativeProps({ scrollEnabled: isAllowed })
      // Android's pull to refresh lies around the list, and would take the finger from a row on its way down.
      around?.setNativeProps({ enabled: isAllowed } as object)
    }
    const finish = (isDropped: boolean) => {
      const to = drag.end()
      running.current = order.lifted = order.abandon = undefined
      letScroll(true)
      setShown(undefined)
      if (isDropped) order.move(id, to)
    }
    running.current = { follow: drag.follow, finish }
    Object.assign(order, { lifted: id, abandon: () => finish(false) })
    letScroll(false)
    carry(slot.place()!.top)
    setShown(row)
  }

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: () => !!running.current,
      onPanResponderMove: ({ nativeEvent }) => running.current?.follow(nativeEvent.pageY),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: () => running.current?.finish(true),
      onPanResponderTerminate: () => running.current?.finish(false),
    }),
  )
  // A finger that never moved is still the row's.
  const letGo = () => running.current?.finish(false)
  const area = useMemo(() => ({ lift, lifted: shown?.id }), [shown])
  return (
    <View ref={frame} {...panHandlers} onTouchEnd={letGo} onTouchCancel={letGo} style={fills && styles.fills}>
      <Area value={area}>{children}</Area>
      {shown && (
        <Animated.View aria-hidden style={[styles.lifted, { transform: [{ translateY: top }] }]}>
          {shown.copy}
        </Animated.View>
      )}
    </View>
  )
}

export function DragCell({ order, id, index, isLast, children }: CellProps) {
  useOwnSwipe()
  const { lift, lifted } = use(Area)
  const outer = useRef<ViewInstance>(null)
  const draw = useRef(children)
  draw.current = children
  const [shift] = useState(() => new Animated.Value(0))
  const [slot] = useState<Slot>({
    index,
    place: () => outer.current?.getBoundingClientRect(),
    // With the phone's own driver React would never hear that a row is back, and miss the presses on it.
    shift: toValue => Animated.timing(shift, { toValue, duration: 150, useNativeDriver: false }).start(),
  })
  slot.index = index
  useLayoutEffect(() => {
    order.slots.add(slot)
    return () => void order.slots.delete(slot)
  }, [])
  // Together with the new order, or the rows would jump back for a frame.
  useLayoutEffect(() => {
    if (lifted === undefined) shift.setValue(0)
  }, [lifted])

  const grip = useMemo((): Grip => {
    const steps = stepsOf(index, isLast)
    return {
      delayLongPress: holdTime,
      onLongPress: ({ nativeEvent }: GestureResponderEvent) =>
        lift?.({ order, id, slot, cell: outer.current!, y: nativeEvent.pageY, copy: draw.current({}) }),
      accessibilityActions: steps.map(({ name, label }) => ({ name, label })),
      onAccessibilityAction({ nativeEvent }) {
        const step = steps.find(({ name }) => name === nativeEvent.actionName)
        if (step) order.move(id, step.to)
      },
    }
  }, [index, isLast])
  return (
    <View ref={outer} collapsable={false} style={lifted === id && styles.away}>
      <Animated.View style={{ transform: [{ translateY: shift }] }}>{children(grip)}</Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  fills: { flex: 1 },
  away: { opacity: 0 },
  lifted: {
    ...botShadow.lg,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    pointerEvents: 'none',
    backgroundColor: colors.background.primary,
  },
})
