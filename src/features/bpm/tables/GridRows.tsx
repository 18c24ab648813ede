import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { FormControl } from '@/services/tavro/control'
import { CostControlMark } from '../controls/CostControlMark'
import { isNumeric } from '../controls/shownText'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { sum } from '../values/numbers'
import { type Grid, totalText } from './gridModel'
import { Pinned } from './Pinned'

export const numberWidth = 48
export const gridWidth = ({ widths }: Grid, isNumbered = true) => sum(widths) + (isNumbered ? numberWidth : 0)

/** Where the grid has room left, every column gets its share. */
export const columnStyle = (width = 0) => ({ width, flexGrow: width })

const [band, faulty] = [colors.separator.opaque, '#FFEFEF']

type RowProps = { session: FormSession; grid: Grid; isNumbered?: boolean }

type HeaderRowProps = RowProps & {
  marksRequired?: boolean
  hasError?: boolean
  /** Stands under a column's name, which is then given without its currency. */
  unitOf?: (column: FormControl) => ReactNode
}

export function HeaderRow({ session, grid, isNumbered = true, marksRequired, hasError, unitOf }: HeaderRowProps) {
  const faults = useFormValue(session, () =>
    grid.columns.map(({ id }) => session.cell(id)).map(cell => cell.isBudgetError || cell.hasCurrencyError),
  )
  return (
    <View style={[gridStyles.row, styles.band, hasError && styles.faulty]}>
      {isNumbered && <NumberCell text="STT" isBold fill={hasError ? faulty : band} />}
      {grid.columns.map((column, at) => (
        <View key={column.id} style={[gridStyles.cell, columnStyle(grid.widths[at]), isNumeric(column) && styles.end]}>
          <View style={styles.title}>
            <Text
              color={faults[at] ? colors.text.negative : undefined}
              style={[styles.medium, styles.name, isNumeric(column) && gridStyles.figure]}
            >
              {unitOf ? column.name : grid.titles[at]}
              {!!(marksRequired && column.isRequired) && <Text color={colors.text.negative} text={'\u00a0*'} />}
            </Text>
            {!!column.isCostControlField && <CostControlMark />}
          </View>
          {unitOf?.(column)}
        </View>
      ))}
    </View>
  )
}

export function TotalsRow({ session, grid, isNumbered = true }: RowProps) {
  const totals = useFormValue(session, () => grid.columns.map(totalText))
  if (!grid.hasTotals) return null
  return (
    <View style={[gridStyles.row, styles.band]}>
      {isNumbered && <NumberCell text="TC" isBold fill={band} />}
      {grid.columns.map((column, at) => (
        <View key={column.id} style={[gridStyles.cell, columnStyle(grid.widths[at])]}>
          <Text style={[styles.medium, isNumeric(column) && gridStyles.figure]} text={totals[at]} />
        </View>
      ))}
    </View>
  )
}

type NumberCellProps = { text: string; isBold?: boolean; fill?: string }

/** It tells the line also when its name has moved out of sight. */
export const NumberCell = ({ text, isBold, fill }: NumberCellProps) => (
  <Pinned style={[gridStyles.number, gridStyles.untouched, { backgroundColor: fill }]}>
    <Text color={isBold ? undefined : colors.text.tertiary} style={isBold && styles.medium} text={text} />
  </Pinned>
)

export const gridStyles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 44, borderBottomWidth: 1, borderBottomColor: colors.gray30 },
  cell: { justifyContent: 'center', paddingHorizontal: 10, paddingVertical: 6 },
  number: { ...commonStyle.center, width: numberWidth },
  figure: { ...commonStyle.evenDigits, textAlign: 'right' },
  locked: { backgroundColor: colors.gray20 },
  untouched: { pointerEvents: 'none' },
})

const styles = StyleSheet.create({
  band: { minHeight: 50, backgroundColor: band },
  faulty: { backgroundColor: faulty },
  end: { alignItems: 'flex-end' },
  title: { ...commonStyle.rowCenter, gap: 6, maxWidth: '100%' },
  name: { flexShrink: 1 },
  medium: { fontWeight: '500' },
})
