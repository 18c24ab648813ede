import { StyleSheet, View } from 'react-native'
import { colors } from '@/kit/tokens'

type ProgressBarProps = { share: number; color?: string; track?: string; height?: number }

/** A thin bar, filled to a `share` between 0 and 1. It is an ornament: the figure stands beside it. */
export function ProgressBar({ share, color = colors.blue, track = colors.gray30, height = 4 }: ProgressBarProps) {
  const percent = Math.min(Math.max(share || 0, 0), 1) * 100
  return (
    <View style={[styles.track, { height, backgroundColor: track }]}>
      <View style={{ height, width: `${percent}%`, backgroundColor: color }} />
    </View>
  )
}

const styles = StyleSheet.create({ track: { alignSelf: 'stretch', borderRadius: 5, overflow: 'hidden' } })
