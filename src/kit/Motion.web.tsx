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

const styleOfFrames = new WeakMap<object, object>()

/** The toolkit drops frames that don't stand in a style sheet. Making one is slow, and grey shapes come by dozens. */
function styleOf(frames: MotionProps['frames']) {
  if (!styleOfFrames.has(frames)) {
    const steps = Object.entries(frames).map(([at, frame]) => [at, withTextTransform(frame)])
    const { moving } = StyleSheet.create({ moving: { animationKeyframes: Object.fromEntries(steps) } as object })
    styleOfFrames.set(frames, moving)
  }
  return styleOfFrames.get(frames)
}

export function Motion({ frames, duration, isEndless, style, children }: MotionProps) {
  const timing = {
    animationDuration: `${duration}ms`,
    animationTimingFunction: isEndless ? 'linear' : 'ease-out',
    animationIterationCount: isEndless ? 'infinite' : 1,
  } as object
  return <View style={[style, styleOf(frames), timing]}>{children}</View>
}
