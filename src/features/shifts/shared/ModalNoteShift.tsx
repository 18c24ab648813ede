import { ScrollView, StyleSheet, View } from 'react-native'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { scheduleBorderColor, TypeScheduleColor } from '@/services/hr/attendance/schedule'
import { markLooks } from './cardParts'

type LegendRow = { label: string; fill?: string; border?: string; Icon?: typeof markLooks.support.Icon }

const kind = (index: number, label: string): LegendRow => ({
  label,
  fill: TypeScheduleColor[index],
  border: index < 2 ? scheduleBorderColor : TypeScheduleColor[index],
})

const rows: LegendRow[] = [
  kind(0, 'Ca chưa chấm công'),
  kind(1, 'Ca đã chấm vào'),
  kind(2, 'Ca chờ duyệt'),
  kind(3, 'Ca đã duyệt'),
  kind(4, 'Ca bị từ chối'),
  ...Object.values(markLooks).map(({ label, Icon }) => ({ ...kind(0, label), Icon })),
  kind(5, 'Nghỉ phép chờ duyệt'),
  kind(6, 'Nghỉ phép đã duyệt'),
  kind(7, 'Ngày lễ'),
]

/** What the colours and marks of the cards mean. */
export const ModalNoteShift = (sheet: { isOpen: boolean; onClose: () => void }) => (
  <Sheet {...sheet} label="Chú thích">
    <ScrollView tabIndex={0} contentContainerStyle={styles.list}>
      {rows.map(({ label, fill, border, Icon }) => (
        <View key={label} style={styles.row}>
          <View style={[styles.swatch, { backgroundColor: fill, borderColor: border }]}>{Icon?.(24, '#2979FF')}</View>
          <Text preset="App/Body/16 - Regular" style={styles.label} text={label} />
        </View>
      ))}
    </ScrollView>
  </Sheet>
)

const styles = StyleSheet.create({
  list: { paddingTop: 12, paddingHorizontal: 16 },
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 48 },
  swatch: { ...commonStyle.center, width: 64, height: 32, borderWidth: 1, borderRadius: 8 },
  label: { flex: 1 },
})
