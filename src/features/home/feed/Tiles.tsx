/*
 * Draws the row of shortcuts, each a tile with an icon and a name of at most two lines. What
 * stands in the row and in which order comes from the shared list, and a press hands the entry's
 * type to checkType_BT, so the row itself doesn't know where a shortcut leads. Two types look
 * different: checking in has its colours turned round, and mail carries the number of unseen mails
 * from the store.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icons } from '@/kit/icons/Icons'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { useAppState } from '@/store'
import { CountBadge } from '../CountBadge'
import { checkType_BT, shortcuts } from '../shortcuts'
import { cardShade } from './card'

/** The shortcuts with their names. Checking in is what the day begins with, so it stands out. */
export function Tiles() {
  const mails = useAppState(state => state.app.countMailNotSeen)
  return (
    <View style={styles.row}>
      {shortcuts.map(({ type, title, icon }) => {
        const isFirst = type === 'checkin'
        return (
          <Pressable key={type} onPress={() => checkType_BT(type)} style={styles.cell}>
            <View style={[styles.tile, isFirst && styles.first]}>
              {Icons[icon](24, isFirst ? colors.blue : colors.baseWhite)}
              {type === 'mail' && <CountBadge count={mails} style={styles.count} />}
            </View>
            <Text
              preset="App/Caption/12 - Semi Bold"
              color={colors.baseWhite}
              numberOfLines={2}
              style={styles.name}
              text={title}
            />
          </Pressable>
        )
      })}
    </View>
  )
}

/**
 * Each cell takes an equal share of the row. At a width of 374 the negative margin gives the row
 * 14 more to share, at 375 none. The count is placed absolutely, so it overhangs the tile's corner
 * without moving the icon.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingTop: 10,
    paddingBottom: 20,
    // The names need the room on narrow phones.
    marginHorizontal: dimensions.width < 375 ? -7 : 0,
  },
  cell: { flex: 1, alignItems: 'center', gap: 6 },
  tile: { ...commonStyle.center, width: 52, height: 52, borderRadius: 14, backgroundColor: cardShade },
  first: { backgroundColor: colors.baseWhite },
  name: { textAlign: 'center' },
  count: { position: 'absolute', top: -7, right: -9 },
})
