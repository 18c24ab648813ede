import type { ReactNode } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import type { Load } from '@/core/load/useLoad'
import type { PagedRows } from '@/core/load/usePagedList'
import { toggled } from '@/core/toggled'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { ListEnd } from '@/kit/lists/ListEnd'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { EndSpace } from '@/kit/page/EndSpace'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { OfferRow } from '../controls/sheets/SheetFrame'

type Item = { id: string | number; name: string; isHeading?: boolean }

type PickListProps<Row> = {
  offered: Row[]
  chosen: Row[]
  /** Takes the setter of a `useState`: two quick taps may come before the first is drawn. */
  onChange: (change: (chosen: Row[]) => Row[]) => void
  load?: Load<unknown> | PagedRows<unknown>
  isSearching: boolean
  /** With it the chosen ones stand in a block of their own, and this heads the list under them. */
  restTitle?: string
  /** The chosen ones stand in their block only. */
  movesChosen?: boolean
  renderItem: (row: Row) => ReactNode
}

const idOf = ({ id }: Item) => String(id)
const isSame = (one: Item, other: Item) => idOf(one) === idOf(other)

/** The rows that aren't among the others. Both may be thousands. */
export function withoutThose<Row extends Item>(rows: Row[], others: Item[]) {
  const ids = new Set(others.map(idOf))
  return rows.filter(row => !ids.has(idOf(row)))
}

/** Several out of a list that is searched, in the order in which they were chosen. */
export function PickList<Row extends Item>(props: PickListProps<Row>) {
  const { offered, chosen, onChange, load, isSearching, restTitle, movesChosen, renderItem } = props
  const pages = load && 'loadMore' in load ? load : undefined
  const failure = load?.failure
  // What is chosen makes room for the next row.
  useNoSecondTap(chosen.length)
  // A phone's keyboard leaves room for hardly more than what is found, which shows who is chosen too.
  const { keyboardShown } = useKeyboard()
  const isTyping = isSearching && keyboardShown
  const hasBlock =
    !!restTitle && chosen.length > 0 && !load?.isLoading && !isTyping && !(isSearching && !offered.length)
  const rows = movesChosen && !isTyping ? withoutThose(offered, chosen) : offered
  const blockStyle = offered.length && !rows.length ? styles.onlyBlock : styles.block

  function draw({ item }: { item: Row }) {
    if (item.isHeading) return <Text role="heading" style={[styles.heading, styles.group]} text={item.name} />
    const isChosen = chosen.some(one => isSame(one, item))
    const toggle = () => onChange(old => toggled(old, item, isSame))
    return (
      <OfferRow several isChosen={isChosen} onPress={toggle}>
        {renderItem(item)}
      </OfferRow>
    )
  }
  const list = { renderItem: draw, initialNumToRender: 15, keyboardShouldPersistTaps: 'handled' } as const
  const nothing = isSearching ? 'Không tìm thấy kết quả.' : 'Danh sách trống'
  return (
    <View style={styles.page}>
      {hasBlock && (
        <>
          <Heading text={`ĐÃ CHỌN (${chosen.length})`} />
          <FlatList {...list} data={chosen} keyExtractor={idOf} style={blockStyle} />
          {rows.length > 0 && <Heading text={restTitle} />}
        </>
      )}
      <FlatList
        {...list}
        data={rows}
        extraData={chosen}
        keyExtractor={({ id }, index) => `${index} ${id}`}
        keyboardDismissMode="on-drag"
        style={styles.page}
        ListEmptyComponent={
          load?.isLoading ? (
            <RowPlaceholders count={5} />
          ) : offered.length ? undefined : (
            <StateView
              failure={failure}
              onRetry={load?.reload}
              {...(!failure && { title: nothing, icon: 'search' as const })}
            />
          )
        }
        ListFooterComponent={
          pages && offered.length ? (
            <>
              <ListEnd {...pages} />
              <EndSpace />
            </>
          ) : undefined
        }
        onEndReached={() => !failure && pages?.loadMore()}
      />
    </View>
  )
}

const Heading = ({ text }: { text: string }) => (
  <Text
    role="heading"
    preset="App/Caption/12 - Semi Bold"
    color={colors.text.secondary}
    style={[styles.heading, styles.capitals]}
    text={text}
  />
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  block: { flexGrow: 0, flexShrink: 0, maxHeight: '45%' },
  onlyBlock: { flexGrow: 0, flexShrink: 1 },
  heading: { paddingHorizontal: 20, paddingVertical: 8, backgroundColor: colors.background.secondary },
  capitals: { textTransform: 'uppercase' },
  group: { fontWeight: '500' },
})
