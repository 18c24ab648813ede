import { useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { MotionProps } from './Motion'

/** Within frames the toolkit doesn't turn `[{ translateY: 16 }]` into "translateY(16px)". */
const withTextTransform = ({ transform, ...rest }: ViewStyle) => ({
  ...rest,
  transform: Array.isArray(transform)
    ? transform
        .flatMap(step => Object.entries(step))
        .map(([name, by]) => `${name}(${by}${typeof by === 'number' && name.startsWith('translate') ? 'px' : ''})`)
        .join(' ')
    : transform,
})

export function Motion({ frames, duration, isEndless, style, children }: MotionProps) {
  // The toolkit drops frames that don't stand in a style sheet.
  const { moving } = useMemo(() => {
    const steps = Object.entries(frames).map(([at, frame]) => [at, withTextTransform(frame)])
    return StyleSheet.create({ moving: { animationKeyframes: Object.fromEntries(steps) } as object })
  }, [frames])
  const timing = {
    animationDuration: `${duration}ms`,
    animationTimingFunction: isEndless ? 'linear' : 'ease-out',
    animationIterationCount: isEndless ? 'infinite' : 1,
  } as object
  return <View style={[style, moving, timing]}>{children}</View>
}
