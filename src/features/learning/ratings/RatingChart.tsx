import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { type LndRatingSummary, ratingStringToValue } from '@/services/ic/learning/rating'
import { ProgressBar } from '../common/ProgressBar'
import { calculateAverageRate } from '../common/rules'
import { RatingView, Star, starYellow } from './RatingView'

/** The average, and how the ratings spread over the stars. It has no margins of its own. */
export const RatingChart = memo(({ data, style }: { data?: LndRatingSummary | null; style?: StyleProp<ViewStyle> }) => {
  const average = calculateAverageRate(data)
  const total = data?.totalRating ?? 0
  const bars = ratingStringToValue.map(({ label }, index) => {
    const percent = total ? Math.round(((data?.[label] ?? 0) / total) * 100) : 0
    return (
      <View key={label} style={styles.line}>
        <Text style={styles.figure} text={String(index + 1)} />
        <Star size={14} />
        <View style={styles.bar}>
          <ProgressBar share={percent / 100} color={starYellow} />
        </View>
        <Text style={[styles.figure, styles.percent]} text={`${percent}%`} />
      </View>
    )
  })
  return (
    <View style={[styles.chart, style]}>
      <View style={styles.line}>
        <Text preset="App/Heading/H1" color="#9A6700" text={average} />
        <RatingView readonly halfStar starSize={22} rating={Number(average)} />
        <Text color={colors.labels.tertiary} style={styles.count} text={`${total} đánh giá`} />
      </View>
      {bars.reverse()}
    </View>
  )
})

const styles = StyleSheet.create({
  chart: { gap: 6 },
  line: { ...commonStyle.rowCenter, gap: 8 },
  count: { flex: 1, textAlign: 'right' },
  bar: { flex: 1 },
  figure: { ...commonStyle.caption_12_Regular, ...commonStyle.evenDigits, color: colors.labels.secondary },
  percent: { minWidth: 36, textAlign: 'right' },
})
