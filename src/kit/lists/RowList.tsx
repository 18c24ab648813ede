import { type ReactElement, useEffect, useRef } from 'react'
import { FlatList, Platform, StyleSheet } from 'react-native'
import { afterDrawing } from '@/core/device/screen/afterDrawing'
import { Refresh } from './Refresh'

export type RowListProps<Row> = {
  rows: Row[]
  keyOf: (row: Row) => string | number
  renderRow: (row: Row, index: number) => ReactElement | null
  header?: ReactElement
  footer: ReactElement
  /** Drawn at first, 12 unless told: fewer where the rows are high. */
  firstCount?: number
  isRefreshing?: boolean
  /** Without it the list can't be pulled. */
  onRefresh?: () => void
  /** The last rows are near. */
  onEnd?: () => void
  /** How near, in heights of the list, where half of one is too late: for lists that people fly through. */
  endReach?: number
  /** Told at every step how far it has been scrolled. */
  onScroll?: (top: number) => void
  /** Each time this number rises the last row is brought into sight, as after a new comment. */
  toEnd?: number
  /** Each new one of these brings that row to the top. */
  toRow?: { index: number }
  /** Rows that come in above leave those in sight where they are, as earlier comments do. */
  keepsPlace?: boolean
  /** Nobody types in it. Otherwise Android scrolls whatever takes the focus into sight, as a tapped text does too. */
  isForReading?: boolean
}

/** Rows that scroll, of which only those around the visible ones exist. */
export function RowList<Row>(props: RowListProps<Row>) {
  const list = useRef<FlatList<Row>>(null)
  // Rows are measured as they come, so the end moves for a moment.
  const followsUntil = useRef(0)
  const follow = () =>
    afterDrawing(() => {
      // The list's own way only guesses the end from rows that are measured, which new ones aren't yet.
      if (Date.now() < followsUntil.current) list.current?.getNativeScrollRef()?.scrollToEnd({ animated: false })
    })
  useEffect(() => {
    if (!props.toEnd) return
    followsUntil.current = Date.now() + 1500
    follow()
  }, [props.toEnd])
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined)
  const goToRow = () => props.toRow && list.current?.scrollToIndex({ index: props.toRow.index, animated: false })
  useEffect(() => {
    if (props.rows.length) goToRow()
    return () => clearTimeout(retry.current)
  }, [props.toRow])
  return (
    <FlatList
      ref={list}
      // Rows without anything to press have to scroll by keyboard too.
      {...(Platform.OS === 'web' && { tabIndex: 0 })}
      onContentSizeChange={follow}
      // A row that was never drawn has no place yet: the list goes towards it, and looks again.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false })
        retry.current = setTimeout(goToRow, 50)
      }}
      onScrollBeginDrag={() => {
        clearTimeout(retry.current)
        followsUntil.current = 0
      }}
      maintainVisibleContentPosition={props.keepsPlace ? { minIndexForVisible: 0 } : undefined}
      scrollsChildToFocus={!props.isForReading}
      data={props.rows}
      renderItem={({ item, index }) => props.renderRow(item, index)}
      keyExtractor={(row, index) => String(props.keyOf(row) ?? index)}
      ListHeaderComponent={props.header}
      ListFooterComponent={props.footer}
      ListFooterComponentStyle={styles.footer}
      refreshControl={props.onRefresh && <Refresh refreshing={!!props.isRefreshing} onRefresh={props.onRefresh} />}
      onScroll={props.onScroll && (({ nativeEvent }) => props.onScroll?.(nativeEvent.contentOffset.y))}
      onEndReached={props.onEnd}
      onEndReachedThreshold={props.endReach ?? 0.5}
      initialNumToRender={props.firstCount ?? 12}
      windowSize={5}
      // Android takes rows out of sight apart, with any sheet that was opened from them: the keyboard would close it.
      removeClippedSubviews={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  )
}

const styles = StyleSheet.create({ list: { flex: 1 }, content: { flexGrow: 1 }, footer: { flexGrow: 1 } })
