/*
 * Draws a chip for each filter that is set and, below, how many results a search has. It keeps no
 * state: pressing a chip gives the parent a new filter without that key.
 */
import { StyleSheet, View } from 'react-native'
import { Chip } from '@/kit/labels/Chip'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { filterKeys, handleSetKey, type RequestFilter } from './filter'

type ListHeaderProps = {
  /** How many a search has found. */
  count?: number
  filter: RequestFilter
  onFilter: (filter: RequestFilter) => void
}

export function ListHeader({ count, filter, onFilter }: ListHeaderProps) {
  const keys = filterKeys.filter(key => filter[key])
  // A count of 0 is treated like none. Returning null also spares the list the padding of an empty
  // header.
  if (!count && !keys.length) return null
  return (
    <View style={styles.header}>
      {keys.map(key => (
        <Chip
          key={key}
          state="active"
          text={filter[key]?.name}
          longest={30}
          isSuffix
          iconSuffix="x_close"
          onPress={() => onFilter(handleSetKey(filter, key))}
        />
      ))}
      {!!count && <Text color={colors.text.tertiary} style={styles.count} text={`${count} kết quả`} />}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  count: { width: '100%' },
})
