import { useEffect, useState } from 'react'
import { AppState, Platform } from 'react-native'

export const isInSight = () => AppState.currentState !== 'background'

/** Tells when the application, or the browser's page, goes out of sight and when it comes back. */
export function onVisibilityChange(listener: (isVisible: boolean) => void) {
  let wasVisible = isInSight()
  const subscription = AppState.addEventListener('change', state => {
    // Under a system dialogue iOS calls the application "inactive", but it hasn't been left.
    const isVisible = state !== 'background'
    if (isVisible !== wasVisible) listener(isVisible)
    wasVisible = isVisible
  })
  return () => subscription.remove()
}

/**
 * An iPhone takes the picture for its list of running applications before ours hears that it was left. It is "inactive"
 * from the moment in which a finger begins to push it away, and under the system's questions.
 */
export function useIsPushedAway(isWanted: boolean) {
  const [isInactive, setIsInactive] = useState(false)
  useEffect(() => {
    if (!isWanted || Platform.OS !== 'ios') return
    const subscription = AppState.addEventListener('change', state => setIsInactive(state === 'inactive'))
    return () => {
      subscription.remove()
      setIsInactive(false)
    }
  }, [isWanted])
  return isInactive
}
