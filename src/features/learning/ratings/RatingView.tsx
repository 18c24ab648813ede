import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { Motion, type MotionProps } from '@/kit/Motion'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { starKind } from './ratingRules'

export const starYellow = '#FDBD41'

type StarProps = { kind?: ReturnType<typeof starKind>; size: number }

export function Star({ kind = 'full', size }: StarProps) {
  const star = <Icon name="star_01_fill" size={size} color={kind === 'full' ? starYellow : '#D9DCE1'} />
  if (kind !== 'half') return star
  return (
    <View>
      {star}
      <View style={[styles.half, { width: size / 2 }]}>
        <View style={{ width: size }}>
          <Star size={size} />
        </View>
      </View>
    </View>
  )
}

const frame = (scale: number, degrees: number, opacity: number) => ({
  opacity,
  transform: [{ scale }, { rotate: `${degrees}deg` }],
})
const bounce: MotionProps['frames'] = {
  '0%': frame(1, 0, 1),
  '20%': frame(1.16, -2.4, 0.5),
  '25%': frame(1.2, -3, 0.53),
  '50%': frame(1.4, 0, 0.69),
  '75%': frame(1.2, 3, 0.84),
  '100%': frame(1, 0, 1),
}

type RatingViewProps = {
  rating?: number
  numberOfStar?: number
  readonly?: boolean
  /** Counts only where it is `readonly`. */
  halfStar?: boolean
  /** One for each star; a list of another length is left out. */
  ratingLabels?: string[]
  starSize?: number
  /** What is rated, for a screen reader: "Môn học". */
  label?: string
  starStyle?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  handleSetRating?: (value: number) => void
  setRating?: (value: number) => void
}

/** A row of stars that shows a rating and, unless `readonly`, takes one. */
export function RatingView(props: RatingViewProps) {
  const { rating = 0, numberOfStar = 5, readonly, halfStar, ratingLabels, starSize = 40, label } = props
  const [presses, setPresses] = useState(0)
  const labels = ratingLabels?.length === numberOfStar ? ratingLabels : undefined
  const choose = (value: number) => {
    if (value === rating) return
    ;(props.handleSetRating ?? props.setRating)?.(value)
    setPresses(presses + 1)
  }
  const stars = Array.from({ length: numberOfStar }, (_, index) => {
    const value = index + 1
    const star = <Star kind={starKind(value, rating, halfStar && readonly)} size={starSize} />
    const content = (
      <>
        {presses && value <= rating ? (
          <Motion key={presses} frames={bounce} duration={500} style={props.starStyle}>
            {star}
          </Motion>
        ) : (
          <View style={props.starStyle}>{star}</View>
        )}
        {labels && <Text style={[styles.label, value === rating && styles.chosen]} text={labels[index]} />}
      </>
    )
    return readonly ? (
      <View key={value} style={[styles.shown, props.contentStyle]}>
        {content}
      </View>
    ) : (
      <Pressable
        key={value}
        role="radio"
        aria-label={`${label ? `${label}: ` : ''}${value} sao`}
        aria-checked={value === rating}
        onPress={() => choose(value)}
        style={[styles.place, props.contentStyle]}
      >
        {content}
      </Pressable>
    )
  })
  const Box = readonly ? Labelled : View
  return (
    <Box
      role={readonly ? 'img' : 'radiogroup'}
      aria-label={readonly ? `${rating} trên ${numberOfStar} sao` : (label ?? 'Số sao')}
      style={[styles.row, !readonly && styles.wide, props.containerStyle]}
    >
      {stars}
    </Box>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  wide: { alignSelf: 'stretch', justifyContent: 'center' },
  shown: { alignItems: 'center' },
  place: { flex: 1, maxWidth: 64, alignItems: 'center', gap: 2, paddingVertical: 4 },
  half: { position: 'absolute', top: 0, left: 0, overflow: 'hidden' },
  label: { ...commonStyle.caption_12_Regular, textAlign: 'center', color: colors.labels.tertiary },
  chosen: { color: colors.labels.primary },
})
