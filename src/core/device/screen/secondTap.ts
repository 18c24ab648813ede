import type { GestureResponderEvent, ViewProps } from 'react-native'
import { doubleTap, firstTap, type Spot } from './doubleTap'
import { ownTouch } from './systemPage'

let deaf: Spot | 'everywhere' | undefined
let timer: ReturnType<typeof setTimeout>
/** Where the finger went down. */
let down: Spot | undefined
let isIgnored = false
let isOutdated = false

const spotOf = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): Spot => ({ x: pageX, y: pageY })
const isNear = (one: Spot, other: Spot) => Math.hypot(one.x - other.x, one.y - other.y) <= doubleTap.reach

/** For the view around the whole application, which is asked about every touch first, also in sheets. */
export const tapWatch: ViewProps = {
  onStartShouldSetResponderCapture(event) {
    down = spotOf(event)
    isIgnored = isOutdated || deaf === 'everywhere' || (!!deaf && isNear(deaf, down))
    // If it took the touch, nothing within it could scroll.
    return false
  },
  onTouchStart: () => ownTouch.tell(),
  onTouchEnd(event) {
    const spot = spotOf(event)
    // An iPhone tells of the end of a swipe, too.
    if (!isIgnored && down && isNear(down, spot)) firstTap.note(spot)
    // A screen reader presses without a touch.
    isIgnored = false
  },
  onTouchCancel() {
    isIgnored = false
  },
}

/**
 * Another screen is in front, or a sheet is done. Taps that had to wait for a busy phone are told in one go, before
 * anything is drawn: those that follow now were meant for what is gone.
 */
export function ignoreWaitingTaps() {
  isOutdated = true
  setTimeout(() => {
    isOutdated = false
  })
}

/** Asked by whatever a tap presses, or as its `onStartShouldSetResponder`: not on the second tap of a double tap. */
export const mayPress = () => !isIgnored && !isOutdated

/**
 * Something else has come under the finger: for a moment, a tap on the spot of the last one presses nothing. The rest
 * of the screen works at once. `isUnseen`: the tap went to the system's own dialog, so its spot isn't known.
 */
export function ignoreSecondTap({ isUnseen = false } = {}) {
  const spot = isUnseen ? 'everywhere' : firstTap.take()
  if (!spot) return
  deaf = spot
  clearTimeout(timer)
  timer = setTimeout(() => {
    deaf = undefined
  }, doubleTap.time)
}
