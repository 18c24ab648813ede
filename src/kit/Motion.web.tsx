import { View } from 'react-native'
import type { MotionProps } from './Motion'

export const Motion = ({ frames, duration, isEndless, style, children }: MotionProps) => (
  <View
    style={[
      style,
      {
        animationKeyframes: frames,
        animationDuration: `${duration}ms`,
        animationTimingFunction: isEndless ? 'linear' : 'ease-out',
        animationIterationCount: isEndless ? 'infinite' : 1,
      } as object,
    ]}
  >
    {children}
  </View>
)
