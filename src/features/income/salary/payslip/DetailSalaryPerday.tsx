import { StyleSheet, View } from 'react-native'
import { formatNumber } from '@/core/text/formatNumber'
import { Screen } from '@/kit/page/Screen'
import { Strip } from '@/kit/page/Strip'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'

type Cell = string | number | undefined

/** One table of a day's values. Many columns scroll sideways. */
export default function DetailSalaryPerday({ route }: ScreenProps<'DetailSalaryPerday'>) {
  const { data, totalSalary, totalColumn } = route.params
  const columns = data.columns ?? []
  const rows = data.data ?? []
  const sums = columns.map(({ key }, index) => (key === totalColumn ? totalSalary : index ? '' : 'Tổng'))
  return (
    <Screen title={data.title} isWhite scrolls>
      {rows.length ? (
        <View>
          <Strip>
            <View style={{ width: Math.max(dimensions.width, columns.length * 108 + 32) }}>
              <TableRow isStrong cells={columns.map(column => column.title)} />
              {rows.map((row, index) => (
                <TableRow key={index} cells={columns.map(({ key }) => row[key])} />
              ))}
              {totalSalary !== undefined && <TableRow isStrong cells={sums} />}
            </View>
          </Strip>
        </View>
      ) : (
        <StateView title="Bảng này chưa có số liệu" icon="table" />
      )}
    </Screen>
  )
}

const TableRow = ({ cells, isStrong }: { cells: Cell[]; isStrong?: boolean }) => (
  <View style={[styles.row, isStrong && styles.strong]}>
    {cells.map((cell, index) => (
      <Text
        key={index}
        preset={isStrong ? 'App/Body/14 - Semi Bold' : 'default'}
        style={[styles.cell, index > 0 && styles.right]}
        text={typeof cell === 'number' ? formatNumber(cell) : (cell ?? '-')}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  strong: { backgroundColor: colors.background.secondary },
  cell: { ...commonStyle.evenDigits, flex: 1 },
  right: { textAlign: 'right' },
})
