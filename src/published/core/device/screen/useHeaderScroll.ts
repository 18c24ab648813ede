import { useState } from 'react'
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'

function headerScroll() {
  const scrollY = new Animated.Value(0)
  const searchOpacity = new Animated.Value(1)
  const searchHeight = new Animated.Value(60)
  let position = 0
  let start = 0
  const scrollHandler = {
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { y } = nativeEvent.contentOffset
      if (y <= 1) return
      position = y
      scrollY.setValue(y)
    },
    onScrollBeginDrag() {
      start = position
    },
    onScrollEndDrag() {
      const isDown = position > start
      searchOpacity.setValue(isDown ? 0 : 1)
      searchHeight.setValue(isDown ? 0 : 60)
    },
  }
  return { scrollY, searchOpacity, searchHeight, scrollHandler }
}

/**
 * Hides a search bar while its list scrolls down: `<FlatList {...scrollHandler} />`. The animated values change
 * without a redraw of the screen.
 */
export const useHeaderScroll = () => useState(headerScroll)[0]
