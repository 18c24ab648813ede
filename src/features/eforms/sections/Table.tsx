import { StyleSheet, View } from 'react-native'
import { Strip } from '@/kit/page/Strip'
import { settingApp } from '@/kit/settingApp'
import { colors, dimensions } from '@/kit/tokens'
import { lineNumberKey } from '@/services/eform/section'
import { type CellValue, getValue } from './cellValue'
import type { Column, Content } from './content'
import { Value } from './Value'

/** Two fill a card. The line numbers need less, so the next column peeps in and shows that there is more. */
const cellWidth = (dimensions.width_32 - 32) / 2
const widthOf = ({ keyConfig }: Column) => (keyConfig === lineNumberKey ? 96 : cellWidth)

export function Table({ content, fetched }: { content: Content; fetched: unknown[] }) {
  const { columns, lines = [{}], totals } = content
  const row = (name: number | 'header' | 'totalData') => (
    <View key={name} style={[styles.row, name === 'header' && styles.header, name === 'totalData' && styles.total]}>
      {columns.map((column, index) => {
        const title = column.keyConfig === lineNumberKey ? 'STT' : (column.title ?? '')
        const value: CellValue = name === 'header' ? title : getValue(content, column, name, fetched[index])
        return (
          <View
            key={index}
            style={[
              styles.cell,
              { width: widthOf(column) },
              index > 0 && name !== 'totalData' && styles.apart,
              value === undefined && styles.hidden,
            ]}
          >
            {value !== undefined && <Value value={value} isBold={typeof name === 'string'} />}
          </View>
        )
      })}
    </View>
  )
  return (
    <Strip>
      <View style={styles.table}>
        {row('header')}
        {lines.map((_, index) => row(index))}
        {totals && row('totalData')}
      </View>
    </Strip>
  )
}

const styles = StyleSheet.create({
  table: { minWidth: cellWidth * 2, borderWidth: 1, borderTopWidth: 0, borderColor: colors.gray40 },
  row: { flexDirection: 'row', minHeight: 60, borderTopWidth: 1, borderColor: colors.gray40 },
  header: { backgroundColor: colors.gray10 },
  total: { backgroundColor: settingApp.lineColor },
  cell: { padding: 8, justifyContent: 'center' },
  apart: { borderLeftWidth: 1, borderColor: colors.gray40 },
  hidden: { backgroundColor: settingApp.colorSperator },
})
