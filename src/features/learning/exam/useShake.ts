import { useRef } from 'react'
import { Animated, Platform } from 'react-native'

/** `anim.current` is an offset for the view that says "no": `transform: [{ translateX: anim.current }]`. */
export function useShake() {
  const anim = useRef(new Animated.Value(0))
  const step = (toValue: number) =>
    Animated.timing(anim.current, { toValue, duration: 50, useNativeDriver: Platform.OS !== 'web' })
  return { anim, shake: () => Animated.sequence([-2, 2, 0, -2, 2, 0].map(step)).start() }
}
