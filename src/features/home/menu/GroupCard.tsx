/*
 * Draws one group of the menu as a white card: its title, and below it the entries in rows of
 * three, each opening its place when pressed. The card's least height is reckoned from the number
 * of entries alone. Entries are compared field by field, so a rebuilt group redraws only those
 * that have changed.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { shallowEqual } from 'react-redux'
import { Pressable } from '@/kit/buttons/Pressable'
import { EntryIcon } from '@/kit/icons/sets/EntryIcon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { Entry } from '@/navigation/menu'
import { openEntry } from '@/navigation/openPlace'
import type { MenuGroup } from './menuGroups'

const cellWidth = settingApp.width_30 / 3

/** A row is as high as a third of the card is wide; the only one shares its card with the title. */
const heightOf = (count: number) => {
  // Seven entries make three rows, so three cell widths; three entries make one row, so one cell
  // width and 35 for the title. As this is only a minimum, long names can still stretch the card.
  const rows = Math.ceil(count / 3)
  return rows * cellWidth + (rows === 1 ? 35 : 0)
}

export const GroupCard = ({ group: { title, data } }: { group: MenuGroup }) => (
  <View style={[styles.card, { minHeight: heightOf(data.length) }]}>
    <Text role="heading" preset="App/Body/14 - Semi Bold" text={title} style={styles.title} />
    <View style={styles.grid}>
      {data.map(entry => (
        <GridEntry key={entry.key} entry={entry} />
      ))}
    </View>
  </View>
)

// The groups are built anew with every answer; their entries stay what they were.
const GridEntry = memo(
  ({ entry }: { entry: Entry }) => (
    <Pressable onPress={() => openEntry(entry)} style={styles.entry}>
      <View style={styles.tile}>
        <EntryIcon name={entry.icon} size={24} color={settingApp.blue500} />
      </View>
      <Text preset="App/Caption/12 - Regular" style={styles.label} text={entry.title} />
    </Pressable>
  ),
  (before, now) => shallowEqual(before.entry, now.entry),
)

/**
 * Three times 33.33% stays just below the full width, so the third entry isn't pushed into the
 * next row.
 */
const styles = StyleSheet.create({
  card: { borderRadius: borderRadius.card, backgroundColor: colors.baseWhite, paddingBottom: 10 },
  title: { paddingHorizontal: 16, paddingTop: 14 },
  grid: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'space-around', paddingHorizontal: 15 },
  entry: { width: '33.33%', alignItems: 'center', paddingHorizontal: 4, paddingVertical: 6, gap: 6 },
  tile: { ...commonStyle.center, width: 52, height: 52, borderRadius: 14, backgroundColor: colors.blue10 },
  label: { textAlign: 'center', fontWeight: '500' },
})
