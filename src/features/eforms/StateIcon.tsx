import { View } from 'react-native'
import { marks } from '@/kit/icons/sets/SvgCPMarks'
import { commonStyle } from '@/kit/tokens'
import type { StatusIcon } from './status'

/** The pictures keep a frame of 32 at any width, so they are scaled. A state without one keeps its room. */
export function StateIcon({ name, size = 32 }: { name?: StatusIcon; size?: number }) {
  const Picture = name && marks[name]
  return (
    <View style={[commonStyle.center, { width: size, height: size }]}>
      <View style={{ transform: [{ scale: size / 32 }] }}>{Picture && <Picture />}</View>
    </View>
  )
}
