import { NavigationContext } from '@react-navigation/native'
import { useContext, useLayoutEffect } from 'react'
import { StatusBar } from 'react-native'
import { useIsLocked } from '../locked'

/** How many dark things lie on a page: a viewer may stand over a dark one. */
const counts = new WeakMap<object, number>()

/** As soon as the navigator stands, iPhones ask the page in front for the colour, which knows only its own option. */
export function LightBar() {
  const screen = useContext(NavigationContext)
  const isLocked = useIsLocked()
  useLayoutEffect(() => {
    // The lock is white.
    if (!screen || isLocked) return
    const page = screen.getParent() ?? screen
    const change = (by: 1 | -1) => {
      const count = (counts.get(page) ?? 0) + by
      counts.set(page, count)
      page.setOptions({ statusBarStyle: count ? 'light' : 'dark' })
    }
    change(1)
    return () => change(-1)
  }, [screen, isLocked])
  return <StatusBar barStyle="light-content" />
}
