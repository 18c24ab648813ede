/*
 * Draws the bar above the rows of the tree: a button to the level above, the name and head count
 * of the open node, and, where a text is given, a control that chooses it. Pressing the name opens
 * a sheet with the path. The component changes no level itself: it passes a node to `onOpen`, and
 * the new level comes back as a prop. `memo` skips a redraw only while the props stay identical,
 * so callers should keep the callbacks stable.
 */
import { memo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { StructureNode } from '@/services/hr/structure'
import { countText } from './describe'
import { isCompany, type Level } from './level'

type TreeHeaderProps = {
  level: Level
  /**
   * Without a text the control isn't drawn, and the node can't be chosen from here.
   */
  chooseText?: string
  onOpen: (node: StructureNode) => void
  onChoose: (node: StructureNode) => void
}

/** The open node, with the ways up from it and the control that chooses it. */
export const TreeHeader = memo(({ level: { node, path }, chooseText, onOpen, onChoose }: TreeHeaderProps) => {
  const [isPathOpen, setIsPathOpen] = useState(false)
  // At the company the path holds the company itself, so going up would lead nowhere and the
  // button is disabled. Elsewhere the last item is the parent: with the path [company, A] the
  // button opens A. The path therefore must not be empty.
  const isTop = isCompany(node)
  return (
    <View style={styles.header}>
      <Pressable aria-label="Lên cấp trên" disabled={isTop} onPress={() => onOpen(path.at(-1)!)} style={styles.up}>
        <Icon name={isTop ? 'building_01' : 'chevron_left'} size={22} color={colors.labels.secondary} />
      </Pressable>
      <Pressable onPress={() => setIsPathOpen(true)} style={styles.name}>
        <Text preset="App/Heading/H3" numberOfLines={2} text={node.name} />
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={countText(node)} />
      </Pressable>
      {chooseText && (
        <Pressable onPress={() => onChoose(node)}>
          <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text={chooseText} />
        </Pressable>
      )}
      <OptionSheet
        isOpen={isPathOpen}
        onClose={() => setIsPathOpen(false)}
        title="Chuyển đến"
        pull="nowhere"
        options={path.map(item => ({
          title: item.name ?? '',
          icon: isCompany(item) ? 'building_01' : 'corner_down_right',
          // Any ancestor can be opened directly, which skips the levels between.
          onPress: () => onOpen(item),
        }))}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  header: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  up: { ...commonStyle.center, width: 40, height: 40, borderRadius: 20, backgroundColor: colors.background.secondary },
  name: { flex: 1 },
})
