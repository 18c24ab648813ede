/*
 * Draws one node of the tree as a row with a mark, an avatar, a name and a note. `mark` decides
 * how the sign looks and whether the node can be picked, while the handlers decide the layout:
 * without `onOpen` the row is a single pressable, with it the mark, the body and the options
 * button are pressed separately. The row keeps no state, so a pick becomes visible only when the
 * caller passes another `mark`.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { StructureNode } from '@/services/hr/structure'
import { treeNote } from './describe'
import type { Mark } from './level'
import { ItemAvatar } from './pieces'

type Act = (node: StructureNode) => void

type ItemListProps = {
  node: StructureNode
  /** In place of the node's name. */
  name?: string
  mark: Mark
  isMultiple?: boolean
  onPick?: Act
  onOpen?: Act
  onOptions?: Act
}

/** A row of the tree. Where it can be opened only its mark picks it; otherwise the whole row does. */
export const ItemList = memo(
  ({ node, name = node.name, mark, isMultiple, onPick, onOpen, onOptions }: ItemListProps) => {
    const type = isMultiple ? 'checkbox' : 'radio'
    // An included node shows as on but can't be picked, and it loses its options button as well.
    // It can still be opened.
    const disabled = mark === 'included'
    // Shared by both layouts, so that the role and state are told alike. A half mark is reported
    // as "mixed", and of the rest only "off" counts as unchecked.
    const picking = {
      role: type,
      'aria-checked': mark === 'half' ? 'mixed' : mark !== 'off',
      disabled: disabled || !onPick,
      onPress: () => onPick?.(node),
    } as const
    // Without `onPick` there is no sign at all. A half mark is drawn as on, with a minus in place
    // of the check.
    const sign = onPick && (
      <ChoiceMark type={type} isOn={mark !== 'off'} disabled={disabled} icon={mark === 'half' ? 'minus' : 'check'} />
    )
    const content = (
      <>
        <ItemAvatar item={node} />
        <View style={styles.texts}>
          <Text preset="App/Body/14 - Semi Bold" numberOfLines={2} text={name} />
          <Text numberOfLines={1} style={styles.note} text={treeNote(node)} />
        </View>
      </>
    )
    // There is nothing to open here, so the whole row may pick. If `onPick` is missing too, the
    // row is still drawn, but disabled.
    if (!onOpen) {
      return (
        <Pressable {...picking} style={[styles.row, styles.main, styles.whole]}>
          {sign}
          {content}
        </Pressable>
      )
    }
    return (
      <View style={styles.row}>
        {onPick && (
          <Pressable {...picking} aria-label={`Chọn ${name}`} style={styles.mark}>
            {sign}
          </Pressable>
        )}
        <Pressable onPress={() => onOpen(node)} style={[styles.main, styles.opens, !onPick && styles.whole]}>
          {content}
          <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
        </Pressable>
        {onOptions && !disabled && (
          <Pressable aria-label={`Tuỳ chọn cho ${name}`} onPress={() => onOptions(node)} style={styles.more}>
            <Icon name="dots_vertical" size={20} color={colors.labels.tertiary} />
          </Pressable>
        )}
      </View>
    )
  },
)

/**
 * `whole` gives the left padding of 16 that `mark` gives otherwise, so rows with and without a
 * mark begin at the same distance from the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 64, borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  main: { ...commonStyle.rowCenter, gap: 12, paddingVertical: 8, paddingRight: 12 },
  opens: { flex: 1 },
  whole: { paddingLeft: 16 },
  mark: { justifyContent: 'center', paddingLeft: 16, paddingRight: 12 },
  more: { ...commonStyle.center, width: 44 },
  texts: { flex: 1 },
  note: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary },
})
