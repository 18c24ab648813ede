import { NavigationContext } from '@react-navigation/native'
import { useContext, useLayoutEffect } from 'react'
import { Platform } from 'react-native'

/** How many such pieces each screen has. */
const counts = new WeakMap<object, number>()

/**
 * For a piece that follows a finger and is no scroll view, as a web page may have them too. On an iPhone a swipe goes
 * back wherever it starts, and takes the finger from such a piece; while its screen has one, only a swipe from the edge
 * goes back.
 */
export function useOwnSwipe() {
  const screen = useContext(NavigationContext)
  useLayoutEffect(() => {
    if (!screen || Platform.OS !== 'ios') return
    const add = (change: 1 | -1) => {
      const before = counts.get(screen) ?? 0
      const count = before + change
      counts.set(screen, count)
      if (!before || !count) screen.setOptions({ fullScreenGestureEnabled: !count })
    }
    add(1)
    return () => add(-1)
  }, [screen])
}
