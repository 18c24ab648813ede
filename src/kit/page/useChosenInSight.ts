import { useEffect, useRef } from 'react'
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native'

/** Scrolls a row of tabs to the chosen one: `row` is for the scroll view, `place(key)` for the layout of each tab. */
export function useChosenInSight<Key>(chosen: Key) {
  const row = useRef<ScrollViewInstance>(null)
  const places = useRef(new Map<Key, number>()).current
  const show = () => row.current?.scrollTo({ x: Math.max(0, (places.get(chosen) ?? 0) - 80) })
  useEffect(show, [chosen])
  const place =
    (key: Key) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      places.set(key, nativeEvent.layout.x)
      if (key === chosen) show()
    }
  return { row, place }
}
