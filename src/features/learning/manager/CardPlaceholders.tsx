import { StyleSheet, View } from 'react-native'
import { Skeleton } from '@/kit/states/Skeleton'

const places = [...Array(10).keys()]

export const CardPlaceholders = ({ height }: { height: number }) => (
  <View role="progressbar" aria-label="Đang tải" style={styles.cards}>
    {places.map(place => (
      <Skeleton key={place} h={height} rounded={12} />
    ))}
  </View>
)

const styles = StyleSheet.create({ cards: { flexShrink: 1, gap: 12, padding: 16, overflow: 'hidden' } })
