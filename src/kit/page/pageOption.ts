import { NavigationContext } from '@react-navigation/native'
import { useContext, useLayoutEffect } from 'react'
import { Platform } from 'react-native'

/** Makes a hook for iPhones: the options of a page are `wanted` while anything on it asks for that, and `usual` again after it. */
export function pageOption<Options extends object>(wanted: Options, usual: Options) {
  const counts = new WeakMap<object, number>()
  return function usePageOption(isWanted = true) {
    const screen = useContext(NavigationContext)
    useLayoutEffect(() => {
      if (!screen || !isWanted || Platform.OS !== 'ios') return
      // A tab is part of a page.
      const page = screen.getParent() ?? screen
      const add = (change: 1 | -1) => {
        const before = counts.get(page) ?? 0
        const count = before + change
        counts.set(page, count)
        if (!before || !count) page.setOptions(count ? wanted : usual)
      }
      add(1)
      return () => add(-1)
    }, [screen, isWanted])
  }
}
