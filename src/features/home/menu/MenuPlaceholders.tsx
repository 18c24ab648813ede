/*
 * Draws the outline of the menu while its cards are awaited: a strip 36 high where the tabs go,
 * then three white cards with 6, 3 and 3 entries. It takes no props and asks for nothing, so
 * whoever renders it decides how long it stands.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton } from '@/kit/states/Skeleton'
import { borderRadius, colors } from '@/kit/tokens'

/** Grey shapes where the first cards will be, below the place of their titles. */
export const MenuPlaceholders = () => (
  <View aria-busy aria-label="Đang tải" style={styles.list}>
    <View style={styles.tabs} />
    {[6, 3, 3].map((count, card) => (
      <View key={card} style={styles.card}>
        <Skeleton w={96} h={14} rounded={7} />
        <View style={styles.grid}>
          {Array.from({ length: count }, (_, index) => (
            <View key={index} style={styles.entry}>
              <Skeleton w={52} h={52} rounded={14} />
              <Skeleton w={64} h={10} rounded={5} />
            </View>
          ))}
        </View>
      </View>
    ))}
  </View>
)

/**
 * An entry takes a third of the row, so 6 of them wrap into two rows and 3 fill one. What is
 * taller than the list is clipped, not scrolled.
 */
const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden', paddingHorizontal: 15, gap: 12 },
  tabs: { height: 36 },
  card: { padding: 16, gap: 16, borderRadius: borderRadius.card, backgroundColor: colors.baseWhite },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 18 },
  entry: { width: '33.33%', alignItems: 'center', gap: 12 },
})
