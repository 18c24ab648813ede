import { memo, useEffect, useState } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { CONTAINER_WIDTH, minutesToYDimension } from './geometry'
import { minutesOfDay } from './placeEvents'

type NowLineProps = { hoursInDisplay: number; minusTimerHeight: number }

const red = '#FC625D'
const topOfNow = (hoursInDisplay: number) => minutesToYDimension(hoursInDisplay, minutesOfDay(Date.now()))

/** Follows the clock by itself: the grid under it isn't drawn again. */
export const NowLine = memo(function NowLine({ hoursInDisplay, minusTimerHeight }: NowLineProps) {
  const [top] = useState(() => new Animated.Value(topOfNow(hoursInDisplay)))
  const [moved] = useState({ hoursInDisplay })
  useEffect(() => {
    const move = (duration: number) =>
      Animated.timing(top, {
        toValue: topOfNow(hoursInDisplay),
        duration,
        useNativeDriver: Platform.OS !== 'web',
      }).start()
    if (moved.hoursInDisplay !== hoursInDisplay) move(500)
    moved.hoursInDisplay = hoursInDisplay
    const timer = setInterval(() => move(1000), 60_000)
    // While a phone sleeps, timers stand still.
    const stopListening = onVisibilityChange(isVisible => isVisible && move(1000))
    return () => {
      clearInterval(timer)
      stopListening()
    }
  }, [hoursInDisplay, top, moved])
  return (
    <Animated.View
      testID="now"
      style={[styles.line, { marginTop: -minusTimerHeight, transform: [{ translateY: top }] }]}
    >
      <View style={styles.dot} />
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  line: { position: 'absolute', width: CONTAINER_WIDTH - 8, height: 1.5, backgroundColor: red, pointerEvents: 'none' },
  dot: { position: 'absolute', top: -3.25, width: 8, height: 8, borderRadius: 4, backgroundColor: red },
})
