import { NavigationContext } from '@react-navigation/native'
import { useContext, useSyncExternalStore } from 'react'

/** False while another screen lies over the one that this belongs to. What belongs to no screen is always in front. */
export function useIsInFront() {
  const screen = useContext(NavigationContext)
  const follow = (changed: () => void) => {
    const stops = [screen?.addListener('focus', changed), screen?.addListener('blur', changed)]
    return () => {
      for (const stop of stops) stop?.()
    }
  }
  return useSyncExternalStore(follow, () => !screen || screen.isFocused())
}
