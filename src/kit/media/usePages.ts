import { useEffect, useRef } from 'react'
import {
  Animated,
  Dimensions,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  PanResponder,
  Platform,
} from 'react-native'
import { pageAfter } from './pageTurn'
import { keptInside, unzoomed, type Zoom, zoomed } from './zoom'

type Pages = {
  count: number
  page: number
  onPage: (page: number) => void
  /** Somebody swipes down. */
  onClose: () => void
  /** A finger rests on the page. */
  onHold?: () => void
  flipThreshold?: number
}

const useNativeDriver = Platform.OS !== 'web'
const slide = (value: Animated.Value, toValue: number, then?: () => void) =>
  Animated.timing(value, { toValue, duration: 100, useNativeDriver }).start(then)

/** The zoom of one page: what is drawn, and what is known of it. */
function makePage() {
  const values = { scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) }
  const page = {
    zoom: unzoomed,
    size: { width: 1, height: 1 },
    set(zoom: Zoom) {
      page.zoom = zoom
      for (const name of ['scale', 'x', 'y'] as const) values[name].setValue(zoom[name])
    },
    style: { transform: [{ translateX: values.x }, { translateY: values.y }, { scale: values.scale }] },
  }
  return page
}

/**
 * Pages side by side under the fingers. One finger turns them, or moves an enlarged picture until its edge pulls the
 * next page in; two fingers or a double tap enlarge; a swipe down closes.
 */
export function usePages(options: Pages) {
  const now = useRef(options)
  now.current = options
  const [strip, fall] = [useRef(new Animated.Value(0)).current, useRef(new Animated.Value(0)).current]
  const pages = useRef(new Map<number, ReturnType<typeof makePage>>()).current
  const pageAt = (index: number) => pages.get(index) ?? pages.set(index, makePage()).get(index)!
  const state = useRef({ screen: { width: 1, height: 1 }, middle: { x: 0, y: 0 }, tapped: 0, offset: 0 }).current
  const drag = useRef({ fingers: 0, from: { x: 0, y: 0 }, gap: 1, zoom: unzoomed, way: '' }).current

  const rest = (page: number) => -page * state.screen.width
  const goTo = (page: number) => {
    const { page: left, onPage } = now.current
    slide(strip, rest(page), () => {
      if (left !== page) pageAt(left).set(unzoomed)
    })
    if (left !== page) onPage(page)
  }
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    state.screen = layout
    // In a wide browser the pages stand in the middle of the window.
    state.middle = { x: Dimensions.get('window').width / 2, y: layout.y + layout.height / 2 }
    strip.setValue(rest(now.current.page))
  }

  /** Where the fingers are, from the middle of the frame, and how far apart. */
  const read = ({ nativeEvent }: GestureResponderEvent) => {
    const { touches } = nativeEvent
    const one = touches[0] ?? nativeEvent
    const other = touches[1] ?? one
    const { middle } = state
    return {
      fingers: touches.length,
      point: { x: (one.pageX + other.pageX) / 2 - middle.x, y: (one.pageY + other.pageY) / 2 - middle.y },
      gap: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) || 1,
    }
  }
  const hold = useRef<ReturnType<typeof setTimeout>>(undefined)
  const dropHold = () => clearTimeout(hold.current)
  useEffect(() => dropHold, [])
  const begin = (event: GestureResponderEvent) => {
    const { fingers, point, gap } = read(event)
    Object.assign(drag, { fingers, from: point, gap, zoom: pageAt(now.current.page).zoom })
  }

  const handlers = useRef(
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      // A finger that moves takes the gesture from the buttons under it.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.hypot(dx, dy) > 6,
      onPanResponderGrant: event => {
        begin(event)
        drag.way = ''
        state.offset = 0
        hold.current = setTimeout(() => {
          drag.way = 'held'
          now.current.onHold?.()
        }, 500)
      },
      onPanResponderMove: (event, { dx, dy }) => {
        const { fingers, point, gap } = read(event)
        if (drag.way === 'held') return
        if (fingers > 1 || Math.hypot(dx, dy) > 6) dropHold()
        if (fingers !== drag.fingers) return begin(event)
        const page = pageAt(now.current.page)
        if (fingers > 1 || drag.zoom.scale > 1) {
          drag.way = 'across'
          const wanted = zoomed(drag.zoom, gap / drag.gap, drag.from, point)
          page.set(keptInside(wanted, page.size, state.screen))
          state.offset = fingers > 1 ? 0 : wanted.x - page.zoom.x
        } else if (Math.hypot(dx, dy) > 6) {
          drag.way ||= Math.abs(dx) > Math.abs(dy) ? 'across' : 'down'
          if (drag.way === 'down') return fall.setValue(Math.max(0, dy))
          state.offset = dx
        }
        strip.setValue(rest(now.current.page) + state.offset)
      },
      onPanResponderRelease: (event, { dy, vx, vy }) => {
        const { page, count, onClose, flipThreshold } = now.current
        dropHold()
        if (drag.way === 'down') return dy > 100 || vy > 0.5 ? onClose() : slide(fall, 0)
        if (drag.way) {
          const pulled = { offset: state.offset, speed: vx }
          return goTo(state.offset ? pageAfter(page, count, pulled, flipThreshold) : page)
        }
        const isSecondTap = Date.now() - state.tapped < 300
        state.tapped = isSecondTap ? 0 : Date.now()
        if (!isSecondTap) return
        const { zoom, size, set } = pageAt(page)
        set(zoom.scale > 1 ? unzoomed : keptInside(zoomed(zoom, 2.5, read(event).point), size, state.screen))
      },
      onPanResponderTerminate: () => {
        dropHold()
        slide(fall, 0)
        goTo(now.current.page)
      },
      onPanResponderTerminationRequest: () => false,
    }),
  ).current.panHandlers

  return { strip, fall, handlers, measure, goTo, pageAt }
}
