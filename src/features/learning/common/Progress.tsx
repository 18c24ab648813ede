/*
 * Draws a faint full ring, a brighter arc over it for the share of right answers, and the two
 * figures in the middle. Both strokes follow the same path, and a dash offset decides how much of
 * the upper one is seen.
 */
import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Path, Svg } from '@/kit/icons/svgParts'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'

type ProgressProps = {
  rightAnswer?: number
  totalQuestion?: number
  status?: 'passed' | 'failed'
  size?: number
  strokeWidth?: number
  strokeOpacity?: number
  style?: StyleProp<ViewStyle>
}

const inks = { passed: '#60CDBA', failed: '#FED78D' }

/** The ring of right answers, for a dark ground. */
export const Progress = memo((props: ProgressProps) => {
  const { rightAnswer = 0, totalQuestion = 0, status, strokeOpacity = 0.2, style } = props
  const { size = dimensions.scale(60), strokeWidth = dimensions.scale(5) } = props
  // A stroke spreads half its width to either side of the path, so a size of 60 with a stroke of 5
  // gives 27.5 and nothing is cut off.
  const radius = (size - strokeWidth) / 2
  const length = 2 * Math.PI * radius
  // Kept between 0 and 1: 7 of 10 gives 0.7, and 12 of 10 gives 1. A total of 0 is divided as 1,
  // which avoids NaN.
  const share = Math.min(Math.max(rightAnswer, 0) / (totalQuestion > 0 ? totalQuestion : 1), 1)
  const ink = status ? inks[status] : colors.baseWhite
  // The circle takes two half arcs, because an SVG arc that ends where it starts draws nothing.
  const half = (down: number) => `a${radius} ${radius} 0 1 1 0 ${down}`
  // From the top, clockwise.
  const d = `M${size / 2} ${strokeWidth / 2}${half(2 * radius)}${half(-2 * radius)}`
  const ring = { d, fill: 'none', stroke: ink, strokeWidth }
  // At 0.7 the dash is shifted by 0.3 of the length, which leaves 70% visible. At 0 the arc is
  // left out, since its round cap could leave a dot.
  return (
    <View style={[commonStyle.center, { width: size, height: size }, style]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`}>
          <Path {...ring} strokeOpacity={strokeOpacity} />
          {share > 0 && (
            <Path
              {...ring}
              strokeDasharray={`${length}`}
              strokeDashoffset={length * (1 - share)}
              strokeLinecap="round"
            />
          )}
        </Svg>
      </View>
      {status === 'passed' && (
        <Icon name="check" size={14} color={colors.green90} containerStyle={[styles.check, { left: size / 2 - 10 }]} />
      )}
      <Text color={colors.baseWhite} style={styles.figures} text={`${rightAnswer}/${totalQuestion}`} />
    </View>
  )
})

const styles = StyleSheet.create({
  check: { position: 'absolute', top: -8, padding: 3, borderRadius: 10, backgroundColor: inks.passed },
  figures: { fontWeight: '600' },
})
