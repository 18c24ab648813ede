import type { ReactElement } from 'react'
import { FlatList, StyleSheet } from 'react-native'

export type RowListProps<Row> = {
  rows: Row[]
  keyOf: (row: Row) => string | number
  renderRow: (row: Row, index: number) => ReactElement | null
  header: ReactElement
  footer: ReactElement
  isRefreshing: boolean
  onRefresh: () => void
  /** The last rows are near. */
  onEnd: () => void
}

/** Rows that scroll, of which only those around the visible ones exist. */
export const RowList = <Row,>(props: RowListProps<Row>) => (
  <FlatList
    data={props.rows}
    renderItem={({ item, index }) => props.renderRow(item, index)}
    keyExtractor={row => String(props.keyOf(row))}
    ListHeaderComponent={props.header}
    ListFooterComponent={props.footer}
    ListFooterComponentStyle={styles.footer}
    refreshing={props.isRefreshing}
    onRefresh={props.onRefresh}
    onEndReached={props.onEnd}
    onEndReachedThreshold={0.5}
    initialNumToRender={12}
    windowSize={5}
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    style={styles.list}
    contentContainerStyle={styles.content}
  />
)

const styles = StyleSheet.create({ list: { flex: 1 }, content: { flexGrow: 1 }, footer: { flexGrow: 1 } })
