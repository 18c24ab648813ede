import type { GestureResponderEvent, ViewProps } from 'react-native'
import { doubleTap, firstTap, type Spot } from './doubleTap'
import { ownTouch } from './systemPage'

let deaf: Spot | 'everywhere' | undefined
let timer: ReturnType<typeof setTimeout>
let isSwallowed = false

const isDeafTo = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
  deaf === 'everywhere' || (!!deaf && Math.hypot(pageX - deaf.x, pageY - deaf.y) <= doubleTap.reach)

/** For the view around the whole application, which is asked about every touch first, also in sheets. */
export const tapWatch: ViewProps = {
  onStartShouldSetResponderCapture(event) {
    isSwallowed = isDeafTo(event)
    return isSwallowed
  },
  onTouchStart: () => ownTouch.tell(),
  onTouchEnd({ nativeEvent: { pageX, pageY } }) {
    if (!isSwallowed) firstTap.note({ x: pageX, y: pageY })
  },
}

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
