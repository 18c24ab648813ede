import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

export type MotionProps = {
  /** The styles on the way, by percentage: `{ '0%': { opacity: 0 }, '100%': { opacity: 1 } }`. */
  frames: Record<`${number}%`, ViewStyle>
  /** Milliseconds for one round. */
  duration: number
  isEndless?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Moves by itself, without any work of ours on each frame. */
export const Motion = ({ frames, duration, isEndless, style, children }: MotionProps) => (
  <Animated.View
    style={[
      style,
      {
        animationName: frames,
        animationDuration: duration,
        animationTimingFunction: isEndless ? 'linear' : 'ease-out',
        animationIterationCount: isEndless ? 'infinite' : 1,
      },
    ]}
  >
    {children}
  </Animated.View>
)
