import { AppState } from 'react-native'

/** Tells when the application, or the browser's page, goes out of sight and when it comes back. */
export function onVisibilityChange(listener: (isVisible: boolean) => void) {
  let wasVisible = AppState.currentState !== 'background'
  const subscription = AppState.addEventListener('change', state => {
    // Under a system dialogue iOS calls the application "inactive", but it hasn't been left.
    const isVisible = state !== 'background'
    if (isVisible !== wasVisible) listener(isVisible)
    wasVisible = isVisible
  })
  return () => subscription.remove()
}
