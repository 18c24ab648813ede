import { useLayoutEffect } from 'react'
import { ignoreSecondTap } from '@/core/device/screen/secondTap'

/**
 * For what comes and goes under the finger, and whenever `phase` changes: the second tap of a double tap presses
 * nothing. Every screen and every `Overlay` has it already.
 */
export const useNoSecondTap = (phase?: unknown) =>
  useLayoutEffect(() => {
    ignoreSecondTap()
    return () => ignoreSecondTap()
  }, [phase])

/** Drawn within what a press takes out, so that a double tap doesn't take out its neighbour too. */
export function NoSecondTap() {
  useNoSecondTap()
  return null
}
