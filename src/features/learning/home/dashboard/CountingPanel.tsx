/*
 * Shows three square tiles with a lecturer's figures, matching each tile to its count by `type`. A
 * tile with a route opens the full list in the lecturer's role; one without is a plain view.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { ELecturerCount, ERoleString } from '@/services/ic/learning/codes'
import { cardLook } from '../items/cardLook'

/**
 * `as const` keeps the routes as literal types, which lets `open` check them.
 */
const tiles = [
  { type: ELecturerCount.subjects, title: 'Môn phụ trách giảng dạy', route: 'AllListCourseScreen' },
  { type: ELecturerCount.classes, title: 'Lớp đang dạy', route: 'AllListClassScreen' },
  { type: ELecturerCount.exams, title: 'Kỳ thi đang phụ trách', route: undefined },
] as const

/** What a lecturer is in charge of, in figures. */
export const CountingPanel = ({ counts }: { counts: { type: number; count: number }[] }) => (
  <View style={styles.panel}>
    {tiles.map(({ type, title, route }) => {
      // Without a route `press` is undefined, and spreading that adds no props.
      const Box = route ? Pressable : View
      const press = route && { onPress: () => open(route, { title, role: ERoleString.lecturer }) }
      return (
        <Box key={type} {...press} style={[cardLook.card, styles.tile]}>
          <Text style={styles.count} text={String(counts.find(one => one.type === type)?.count ?? 0)} />
          <Text style={[cardLook.note, styles.title]} text={title} />
        </Box>
      )
    })}
  </View>
)

/**
 * With `width_30` at 345 a tile is 107.5 wide; three take 322.5 and leave two gaps of 11.25 in a
 * panel of that width.
 */
const side = dimensions.width_30 / 3 - 7.5
const styles = StyleSheet.create({
  panel: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: { alignItems: 'center', width: side, minHeight: side, padding: 8 },
  count: { fontSize: 36, lineHeight: 54, fontWeight: '500', color: colors.blue },
  title: { textAlign: 'center' },
})
