import type { ViewProps } from 'react-native'
import { doubleTap, firstTap } from './doubleTap'

export const tapWatch: ViewProps = {
  onPointerUp: ({ nativeEvent }) => firstTap.note({ x: nativeEvent.clientX, y: nativeEvent.clientY }),
}

/** The patch takes what may not. */
export const mayPress = () => true

/** A browser draws between two of them. */
export const ignoreWaitingTaps = () => {}

/** An unseen patch lies on the spot, or everywhere, over all layers. Whatever drives a browser waits for it to go. */
export function ignoreSecondTap({ isUnseen = false } = {}) {
  const spot = isUnseen ? { x: 0, y: 0 } : firstTap.take()
  if (!spot) return
  const { time } = doubleTap
  const reach = isUnseen ? 5000 : doubleTap.reach
  const patch = document.createElement('div')
  patch.style.cssText = `position: fixed; z-index: 99999; border-radius: 50%; padding: ${reach}px;
    left: ${spot.x - reach}px; top: ${spot.y - reach}px`
  // The focus stays where it is, and a finger that outlasts the patch clicks nothing.
  for (const type of ['mousedown', 'touchstart']) patch.addEventListener(type, event => event.preventDefault())
  // Beside the body, which is only as wide as a phone and whose children go inert under a sheet.
  document.documentElement.append(patch)
  setTimeout(() => patch.remove(), time)
}
