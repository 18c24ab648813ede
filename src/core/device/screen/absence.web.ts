import { onVisibilityChange } from './appVisibility'

/** Tells when people leave and when they come back, each time with the moment at which they left. */
export function onAbsence(listener: (isAway: boolean, leftAt: number) => void) {
  let leftAt = 0
  return onVisibilityChange(isShown => {
    if (!isShown) leftAt = Date.now()
    listener(!isShown, leftAt)
  })
}
