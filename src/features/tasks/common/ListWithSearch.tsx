import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { colors } from '@/kit/tokens'

type ListProps<Row> = ComponentProps<typeof PagedList<Row>>

type ListWithSearchProps<Row> = ListProps<Row> & {
  placeholder: string
  searchText: string
  /** Gets the trimmed text, and an empty one when the field is cleared. The caller narrows `list`. */
  onSearch: (text: string) => void
}

/** Rows under their search field, on white. In a sheet there is `ChoiceSheet`. */
export function ListWithSearch<Row>({ placeholder, searchText, onSearch, ...list }: ListWithSearchProps<Row>) {
  return (
    <View style={styles.box}>
      <SearchBox value={searchText} onSearch={onSearch} placeholder={placeholder} />
      <PagedList isFlush {...(list as unknown as ListProps<{ id: string }>)} />
    </View>
  )
}

const styles = StyleSheet.create({ box: { flex: 1, backgroundColor: colors.background.primary } })
