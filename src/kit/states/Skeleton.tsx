import { memo } from 'react'
import { Div, type DivProps } from '../Div'
import { Motion } from '../Motion'
import { colors } from '../tokens'

const frames = { '0%': { opacity: 1 }, '50%': { opacity: 0.4 }, '100%': { opacity: 1 } }

type SkeletonProps = DivProps & { duration?: number }

const Box = memo(({ duration = 3000, ...rest }: SkeletonProps) => (
  <Motion frames={frames} duration={duration} isEndless>
    <Div bg={colors.gray30} {...rest} />
  </Motion>
))

export const Circle = Box

/** A grey shape where something will be: `<Skeleton w={120} h={16} rounded={4} />`. */
export const Skeleton = Object.assign((props: SkeletonProps) => <Box {...props} />, { Box, Circle })
