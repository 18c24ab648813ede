/*
 * Draws one person or unit as a row with its avatar, name, note and path. What the row can do
 * follows from the handlers it is given: `onPress` makes the whole box pressable, and `onRemove`
 * adds a cross at its end. The component is memoised, so a caller that passes a new handler or
 * item object on each draw loses the benefit.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { highlightInclude } from '@/core/text/foldText'
import { Pressable } from '@/kit/buttons/Pressable'
import { NoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { StructureNode } from '@/services/hr/structure'
import { listNote } from './describe'
import { ItemAvatar } from './pieces'

type ItemChosenProps = {
  item: StructureNode
  keyword?: string
  /** In place of what it says about itself. */
  note?: string
  /**
   * The row can't know its own place in the list, so the caller tells it. The last row goes
   * without the line beneath, and both flags go into the style of the corners.
   */
  isFirst: boolean
  isLast: boolean
  isChosen?: boolean
  onPress?: (item: StructureNode) => void
  onRemove?: (item: StructureNode) => void
}

/** A row of a card: a search result with the find marked, or an entry of the chosen list. */
export const ItemChosen = memo((props: ItemChosenProps) => {
  // The default stands in for `undefined` only: an empty `note` is kept and hides that line.
  const { item, keyword, note = listNote(item), isFirst, isLast, isChosen, onPress, onRemove } = props
  const Box = onPress ? Pressable : View
  // The name comes back in pieces, and the middle one, if there is any, is drawn in the accent
  // colour. A node without a name is treated as an empty text.
  const { subText, textStart, textEnd } = highlightInclude(item.name ?? '', keyword)
  const path = item.pathNames?.join(' › ')
  return (
    <Box
      {...(onPress && { onPress: () => onPress(item) })}
      style={[styles.row, !isLast && styles.line, commonStyle.getExtendRadiusStyle(isFirst, isLast)]}
    >
      <ItemAvatar item={item} />
      <View style={styles.texts}>
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={2}>
          {subText}
          {!!textStart && <Text preset="App/Body/14 - Semi Bold" style={styles.found} text={textStart} />}
          {textEnd}
        </Text>
        {!!note && <Text numberOfLines={1} style={styles.note} text={note} />}
        {!!path && <Text numberOfLines={2} style={styles.note} text={path} />}
      </View>
      {isChosen && <Icon name="check" size={20} color={colors.blue} aria-label="Đã chọn" />}
      {onRemove && <NoSecondTap />}
      {onRemove && (
        <Icon
          name="x_close"
          size={20}
          color={colors.labels.tertiary}
          aria-label={`Bỏ chọn ${item.name}`}
          onPress={() => onRemove(item)}
        />
      )}
    </Box>
  )
})

/**
 * The side margin and the background belong to each row, since no box around them is drawn here.
 */
const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 64,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: colors.background.primary,
  },
  line: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  texts: { flex: 1 },
  found: { color: colors.text.accent },
  note: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary },
})
