/*
 * Animates the greatest height of its children between 0 and their measured height. `wasOpen` lags
 * behind `isOpen` until the motion has finished; while they differ the content stays drawn and
 * clipped, so it can still be seen closing.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, View } from 'react-native'

/** Opens and closes in 300 ms. What is closed isn't drawn. */
export function Fold({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const [share] = useState(() => new Animated.Value(Number(isOpen)))
  const [wasOpen, setWasOpen] = useState(isOpen)
  // A guess, until it has been open once.
  const height = useRef(400)
  const isMoving = isOpen !== wasOpen
  useEffect(() => {
    if (!isMoving) return share.setValue(Number(isOpen))
    const motion = Animated.timing(share, { toValue: Number(isOpen), duration: 300, useNativeDriver: false })
    // A motion that was stopped doesn't count as finished and leaves `wasOpen` alone.
    motion.start(({ finished }) => finished && setWasOpen(isOpen))
    return () => motion.stop()
  }, [isOpen, isMoving])
  if (!isOpen && !wasOpen) return null
  const maxHeight = share.interpolate({ inputRange: [0, 1], outputRange: [0, height.current] })
  return (
    <Animated.View style={isMoving && { maxHeight, overflow: 'hidden' }}>
      <View
        onLayout={({ nativeEvent }) => {
          // Measured at rest, when no height limit is set.
          if (!isMoving) height.current = nativeEvent.layout.height
        }}
      >
        {children}
      </View>
    </Animated.View>
  )
}
