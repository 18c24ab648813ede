import { useLayoutEffect, useRef } from 'react'
import {
  Animated,
  Easing,
  type GestureResponderEvent,
  type HostInstance,
  PanResponder,
  Platform,
  StyleSheet,
} from 'react-native'

/** How a pull ended: how high above the bottom the sheet's top edge then stood, and how far down the finger went. */
export type Pull = { height: number; moved: number; speed: number }

type MotionOptions = {
  isOpen: boolean
  /** It follows the finger upwards, too. */
  canRise?: boolean
  onPulled: (pull: Pull) => void
  onGone: () => void
}

/** What a finger turns, as a wheel: a pull that begins in one never moves the sheet. */
export const gestureKeepers = new WeakSet<object>()

/** Everything under the finger, up to the panel. Phones know this much of a browser's page, too. */
function partsUnder(touched: unknown, panel: unknown) {
  const parts: Element[] = []
  for (let part = touched as Element | null; part && part !== panel; part = part.parentElement) parts.push(part)
  return parts
}

/**
 * A phone doesn't tell how far the text of a field has scrolled. And a sheet that another one has opened lies within it
 * there, though in a window of its own.
 */
const keepers = /TextInput|ModalHostView|FullWindowOverlay/

/** What scrolls under the finger keeps the gesture until it has come to its end. */
const scrolls = (touched: unknown, isDown: boolean, panel: unknown) =>
  partsUnder(touched, panel).some(part => {
    if (gestureKeepers.has(part) || keepers.test(part.tagName)) return true
    const { scrollTop, scrollHeight, clientHeight } = part
    return isDown ? scrollTop > 0 : scrollHeight - clientHeight - scrollTop > 1
  })

const isBrowser = Platform.OS === 'web'
const duration = 300

const timed = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, {
    toValue,
    duration,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: !isBrowser,
  })

/**
 * Moves a panel that lies just below the screen: it rises by its own height, whatever that is at the time, and follows
 * the finger.
 */
export function useSheetMotion(options: MotionOptions) {
  const { isOpen } = options
  const now = useRef(options)
  now.current = options
  const panel = useRef<HostInstance>(null)
  const rise = useRef(new Animated.Value(0)).current
  const shade = useRef(new Animated.Value(0)).current
  const state = useRef({ height: 0, start: 0, isPulled: false }).current

  /** To where it belongs. */
  const settle = () =>
    timed(rise, now.current.isOpen ? state.height : 0).start(
      ({ finished }) => finished && !now.current.isOpen && now.current.onGone(),
    )

  const follow = () => {
    // A sheet that opens while its screen lies under another one has no panel yet; its layout comes when it shows.
    const height = panel.current?.getBoundingClientRect().height
    if (!height || height === state.height) return
    // The very first picture shows it on its way.
    if (!state.height) rise.setValue(height / 8)
    state.height = height
    if (!state.isPulled) settle()
  }

  const letGo = () => {
    state.isPulled = false
    settle()
  }

  // In a browser the toolkit would have React draw the panel anew for every frame.
  useLayoutEffect(() => {
    if (!isBrowser) return
    const { style } = panel.current as unknown as HTMLElement
    rise.addListener(({ value }) => {
      style.transform = `translateY(${-value}px)`
    })
    return () => {
      rise.removeAllListeners()
      rise.stopAnimation()
    }
  }, [])

  useLayoutEffect(() => {
    if (!isBrowser) timed(shade, isOpen ? 1 : 0).start()
    if (isOpen) follow()
    settle()
  }, [isOpen])

  const fixed = useRef({
    /**
     * On phones a touch that nothing takes goes to the layer around the sheet, and only what lies around its taker hears
     * of the pull that follows. But within a taker nothing scrolls, and Android's videos and web pages hear no tap.
     */
    touched: !isBrowser && {
      onStartShouldSetResponder: ({ target }: GestureResponderEvent) =>
        !partsUnder(target, panel.current).some(({ tagName }) => /(Scroll|Video|Web)View/.test(tagName)),
    },
    panelStyle: isBrowser ? inBrowser.panel : { transform: [{ translateY: Animated.multiply(rise, -1) }] },
    handlers: PanResponder.create({
      onMoveShouldSetPanResponderCapture: ({ target }, { dx, dy }) =>
        now.current.isOpen &&
        Math.abs(dy) > Math.max(6, 1.5 * Math.abs(dx)) &&
        (dy > 0 || !!now.current.canRise) &&
        !scrolls(target, dy > 0, panel.current),
      onPanResponderGrant: () => {
        state.isPulled = true
        state.start = state.height
        rise.stopAnimation(height => {
          state.start = height
        })
      },
      onPanResponderMove: (_, { dy }) => rise.setValue(state.start - (now.current.canRise ? dy : Math.max(0, dy))),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, { dy, vy }) => {
        letGo()
        now.current.onPulled({ height: state.start - dy, moved: dy, speed: vy })
      },
      // A list that has scrolled keeps the finger, after the sheet was told that it has it.
      onPanResponderReject: letGo,
      onPanResponderTerminate: letGo,
    }).panHandlers,
  }).current

  const shadeStyle = isBrowser ? [inBrowser.shade, { opacity: isOpen ? 1 : 0 }] : { opacity: shade }
  return { ...fixed, shadeStyle, panel, onLayout: () => now.current.isOpen && follow() }
}

const easeOut = 'cubic-bezier(0.33, 1, 0.68, 1)'

const inBrowser = StyleSheet.create({
  panel: { willChange: 'transform' } as object,
  shade: {
    animationKeyframes: { '0%': { opacity: 0 } },
    animationDuration: `${duration}ms`,
    animationTimingFunction: easeOut,
    transitionProperty: 'opacity',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: easeOut,
  } as object,
})
