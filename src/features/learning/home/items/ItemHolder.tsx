import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Skeleton } from '@/kit/states/Skeleton'
import { colors, dimensions } from '@/kit/tokens'
import { cardLook, stripCardWidth } from './cardLook'

const { scale, verticalScale } = dimensions

/** Where the card of a subject will be. */
export const ItemHolder = memo(({ isVerticalList }: { isVerticalList?: boolean }) => {
  const width = isVerticalList ? dimensions.width_30 : stripCardWidth
  const height = dimensions.width
  const inner = width - 20
  const block = (w: number, share: number, rounded = 5) => <Skeleton w={w} h={height * share} rounded={rounded} />
  return (
    <View style={[cardLook.card, styles.card, { width, minHeight: height }]}>
      {block(inner, 0.4, 10)}
      {block(width - scale(60), 0.07)}
      {block(width - scale(100), 0.05)}
      <View style={cardLook.line}>
        {block(inner / 4, 0.07)}
        {block(inner / 4, 0.07)}
      </View>
      <View style={cardLook.ends}>
        {block(inner / 2.5, 0.09)}
        {block(inner / 2, 0.09)}
      </View>
      <View style={styles.foot}>
        <Skeleton w={inner} h={verticalScale(30)} rounded={5} />
      </View>
    </View>
  )
})

export const ItemHolders = ({ isVerticalList }: { isVerticalList?: boolean }) => (
  <View role="progressbar" aria-label="Đang tải" style={[styles.all, !isVerticalList && styles.strip]}>
    {[1, 2, 3].map(place => (
      <ItemHolder key={place} isVerticalList={isVerticalList} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  all: { gap: 15, padding: 15, overflow: 'hidden' },
  strip: { flexDirection: 'row' },
  card: { justifyContent: 'space-between', gap: 8, padding: 10 },
  foot: { paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
})
