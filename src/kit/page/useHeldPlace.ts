import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

/**
 * Where a finger is within the view on which it went down: `hold` hears of that, `placeOf` of every move. Android itself
 * names the place within whatever lies under the finger by then.
 */
export function useHeldPlace() {
  const corner = useRef({ x: 0, y: 0 })
  return {
    hold({ nativeEvent: { pageX, pageY, locationX, locationY } }: GestureResponderEvent) {
      corner.current = { x: pageX - locationX, y: pageY - locationY }
    },
    placeOf: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
      x: pageX - corner.current.x,
      y: pageY - corner.current.y,
    }),
  }
}
