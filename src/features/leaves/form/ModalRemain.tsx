import { ScrollView, StyleSheet, View } from 'react-native'
import { Sheet, type SheetProps } from '@/kit/sheets/Sheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { short } from '@/services/hr/leave/leaveAmount'
import { ELeaveUnit, type LeaveBalance } from '@/services/hr/leave/terms'

function heightOf(rows: number, available: number) {
  const wanted = 50 * rows + 150
  if (!rows) return dimensions.width + 100
  if (wanted > available) return available + 100
  return wanted > dimensions.width ? wanted + 100 : dimensions.width + 150
}

/** What is left of each type. */
export function ModalRemain({ rows, ...sheet }: Pick<SheetProps, 'isOpen' | 'onClose'> & { rows: LeaveBalance[] }) {
  const available = dimensions.windowHeight - (useInsets().top + 44)
  return (
    <Sheet {...sheet} title="Chi tiết phép tồn" height={heightOf(rows.length, available)}>
      <View style={styles.row}>
        <Text style={[styles.name, styles.bold]} text="Loại phép" />
        <Text style={styles.bold} text="Số phép khả dụng" />
      </View>
      <ScrollView>
        {rows.map(({ leaveTypeId, leaveTypeName, usable, leaveTypeUnit }) => (
          <View key={leaveTypeId} style={styles.row}>
            <Text
              preset="App/Body/16 - Regular"
              style={styles.name}
              text={leaveTypeUnit === ELeaveUnit.months ? `${leaveTypeName} (tháng)` : leaveTypeName}
            />
            <Text
              preset="App/Body/16 - Regular"
              style={styles.usable}
              text={typeof usable === 'number' ? String(short(usable)) : '-'}
            />
          </View>
        ))}
        {!rows.length && <StateView title="Chưa có số phép tồn" />}
      </ScrollView>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    minHeight: 50,
    marginHorizontal: 20,
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  name: { flex: 1 },
  bold: { fontWeight: '600' },
  usable: { ...commonStyle.evenDigits, minWidth: 58, textAlign: 'right' },
})
