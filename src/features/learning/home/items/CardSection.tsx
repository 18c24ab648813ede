/*
 * Draws a titled strip of cards that scrolls sideways and snaps from card to card. Cards are
 * created a few places ahead of the scroll position and kept from then on, while padding at the
 * end stands in for those still to come.
 */
import { Fragment, type ReactElement, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Strip } from '@/kit/page/Strip'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { cardLook, stripCardWidth } from './cardLook'

type CardSectionProps<Entry> = {
  title: string
  entries: Entry[]
  renderCard: (entry: Entry, width: number) => ReactElement
  onSeeMore?: () => void
}

const gap = 15
/**
 * The distance from one card's left edge to the next. Snapping, the count of drawn cards and the
 * end padding all depend on it matching the real layout.
 */
const step = stripCardWidth + gap
/** Cards exist up to so many places from the left edge; the others come as the strip moves. */
const ahead = 3

/** A title over a strip of cards. Without entries there is no section. */
export function CardSection<Entry>({ title, entries, renderCard, onSeeMore }: CardSectionProps<Entry>) {
  // Grows but doesn't shrink. With a step of 300, an offset of 310 rounds up to 2 places and gives
  // 5 cards. Of 10 entries the 5 undrawn add 1500 to the end padding, so the strip keeps its full
  // length and can be scrolled towards them.
  const [drawn, setDrawn] = useState(ahead)
  // Stands after `useState`, because hooks must run in the same order at every render.
  if (!entries.length) return null
  // A single card takes the wider `width_30`, and the strip doesn't scroll.
  const isLone = entries.length === 1
  return (
    <View style={styles.section}>
      <View style={styles.top}>
        <Text role="heading" aria-level={2} style={[cardLook.title, styles.title]} text={title} />
        {onSeeMore && (
          <Pressable aria-label={`Xem tất cả: ${title}`} onPress={onSeeMore}>
            <Text color={colors.blue} text="Xem tất cả" />
          </Pressable>
        )}
      </View>
      <Strip
        scrollEnabled={!isLone}
        snapToInterval={step}
        decelerationRate="fast"
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setDrawn(Math.max(drawn, Math.ceil(nativeEvent.contentOffset.x / step) + ahead))}
        contentContainerStyle={[styles.cards, { paddingRight: gap + Math.max(0, entries.length - drawn) * step }]}
      >
        {entries.slice(0, drawn).map((entry, place) => (
          <Fragment key={place}>{renderCard(entry, isLone ? dimensions.width_30 : stripCardWidth)}</Fragment>
        ))}
      </Strip>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { paddingBottom: 8 },
  top: { ...commonStyle.rowCenter, gap: 12, minHeight: 44, paddingHorizontal: 15 },
  title: { flex: 1 },
  cards: { gap, paddingLeft: 15, paddingTop: 2, paddingBottom: 6 },
})
