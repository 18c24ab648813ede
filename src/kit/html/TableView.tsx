import { type ReactNode, useMemo, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useFontScale } from '../text/fontScale'
import { dimensions } from '../tokens'
import type { Block, Cell } from './blocks'
import { columnWidths, placeCells } from './tableLayout'

type TableViewProps = { rows: Cell[][]; draw: (blocks: Block[]) => ReactNode }

/** A table as wide as the page; one with more to show scrolls sideways. */
export function TableView({ rows, draw }: TableViewProps) {
  const [room, setRoom] = useState(dimensions.width_32)
  const fontScale = useFontScale()
  const placed = useMemo(() => placeCells(rows), [rows])
  const widths = useMemo(() => columnWidths(placed, room - 2, fontScale), [placed, room, fontScale])
  // A keyboard can only scroll what it can reach.
  const isWide = widths.reduce((all, one) => all + one, 0) > room
  return (
    <ScrollView
      horizontal
      // Android would push the table aside when people tap a text that is partly out of sight.
      scrollsChildToFocus={false}
      tabIndex={isWide ? 0 : undefined}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      style={styles.page}
    >
      <View role="table" style={styles.table}>
        {placed.map((cells, row) => {
          let column = 0
          return (
            <View key={row} role="row" style={styles.row}>
              {cells.map(({ blocks, isHead, columns, isBelow, fill }, place) => {
                const from = column
                column += columns
                const width = widths.slice(from, column).reduce((all, one) => all + one, 0)
                return (
                  <View
                    key={place}
                    role={isHead ? 'columnheader' : 'cell'}
                    style={[
                      styles.cell,
                      { width },
                      row > 0 && !isBelow && styles.under,
                      place > 0 && styles.beside,
                      isHead && styles.head,
                      !!fill && { backgroundColor: fill },
                    ]}
                  >
                    {draw(blocks)}
                  </View>
                )
              })}
            </View>
          )
        })}
      </View>
    </ScrollView>
  )
}

const line = '#e1e1e1'
const styles = StyleSheet.create({
  page: { flexGrow: 0 },
  table: { borderWidth: 1, borderColor: line, backgroundColor: '#FFFFFF' },
  row: { flexDirection: 'row' },
  cell: { padding: 8, borderColor: line },
  under: { borderTopWidth: 1 },
  beside: { borderLeftWidth: 1 },
  head: { backgroundColor: '#f3f3f3' },
})
