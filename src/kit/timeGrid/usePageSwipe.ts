import { useLayoutEffect, useRef, useState } from 'react'
import { Animated, PanResponder, Platform } from 'react-native'
import { useOwnSwipe } from '../page/useOwnSwipe'
import { CONTAINER_WIDTH } from './geometry'
import type { Paging } from './PageBar'

/** The page follows a finger that goes sideways, and the next one slides in. Only one page is ever drawn. */
export function usePageSwipe(paging: Paging) {
  useOwnSwipe()
  const now = useRef(paging)
  now.current = paging
  const [isHeld, setIsHeld] = useState(false)
  const [{ handlers, slide, settle }] = useState(() => {
    const shift = new Animated.Value(0)
    const settle = (from?: number) => {
      if (from !== undefined) shift.setValue(from)
      Animated.timing(shift, { toValue: 0, duration: 150, useNativeDriver: Platform.OS !== 'web' }).start()
    }
    const isAtEnd = (dx: number) => (dx < 0 ? now.current.isLast : now.current.isFirst)
    const letGo = () => {
      setIsHeld(false)
      settle()
    }
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > Math.max(10, 1.5 * Math.abs(dy)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setIsHeld(true),
      onPanResponderMove: (_, { dx }) => shift.setValue(isAtEnd(dx) ? dx / 4 : dx),
      onPanResponderRelease: (_, { dx }) => {
        letGo()
        if (Math.abs(dx) > 40 && !isAtEnd(dx)) now.current.onTurn(dx < 0 ? 1 : -1)
      },
      // A list that has scrolled keeps the finger, after the page was told that it has it.
      onPanResponderReject: letGo,
      onPanResponderTerminate: letGo,
    })
    return { handlers: panHandlers, slide: { transform: [{ translateX: shift }] }, settle }
  })

  const { page } = paging
  const shown = useRef(page)
  useLayoutEffect(() => {
    if (page !== shown.current) settle((page > shown.current ? 1 : -1) * (CONTAINER_WIDTH / 3))
    shown.current = page
  }, [page, settle])
  return { handlers, slide, isHeld }
}
