import { View } from 'react-native'
import { marks } from '@/widgets/icons/SvgCPMarks'
import type { StatusIcon } from './status'

/** A state without an icon keeps its room. */
export function StateIcon({ name, size = 32 }: { name?: StatusIcon; size?: number }) {
  const Picture = name && marks[name]
  return <View style={{ width: size, height: size }}>{Picture && <Picture width={size} height={size} />}</View>
}
