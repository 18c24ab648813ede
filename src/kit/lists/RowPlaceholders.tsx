import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../states/Skeleton'
import { colors, commonStyle } from '../tokens'

const widths = [
  [140, 220],
  [112, 184],
  [164, 236],
  [128, 160],
]

/** Grey shapes where the rows of a list will be. */
export const RowPlaceholders = ({ count = 8 }: { count?: number }) => (
  <View role="progressbar" aria-label="Đang tải" style={styles.list}>
    {Array.from({ length: count }, (_, index) => {
      const [first, second] = widths[index % widths.length]!
      return (
        <View key={index} style={styles.row}>
          <Skeleton w={40} h={40} rounded={20} />
          <View style={styles.lines}>
            <Skeleton w={first} h={12} rounded={6} />
            <Skeleton w={second} h={12} rounded={6} />
          </View>
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  list: { flexGrow: 1, backgroundColor: colors.background.primary },
  row: { ...commonStyle.rowCenter, gap: 12, paddingHorizontal: 16, minHeight: 68 },
  lines: { flex: 1, gap: 10 },
})
