import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Pressable } from '../../buttons/Pressable'
import { Svg_v2 } from '../../icons/sets/Svg_v2'
import { settingApp } from '../../settingApp'
import { Text } from '../../text/Text'
import { commonStyle } from '../../tokens'
import { MonthGrid } from '../MonthGrid'
import { tapDay } from './dayRange'
import { rangeLook } from './rangeLook'

type PickerDayProps = {
  /** Gets both days as "YYYY-MM-DD"; while the second one is missing it is empty. */
  onChange: (range: { fromDate: string; toDate: string }) => void
  /** The first day that can be chosen, "YYYY-MM-DD". */
  minDate?: string
}

/** A month in which a range of days is chosen, from today on. */
export function PickerDay({ onChange, minDate }: PickerDayProps) {
  const [month, setMonth] = useState(() => dayjs())
  const [range, setRange] = useState(() => ({ first: dayjs().format('YYYY-MM-DD'), second: '' }))
  const tap = (day: string) => {
    const next = tapDay(range, day)
    setRange(next)
    onChange({ fromDate: next.first, toDate: next.second })
  }
  return (
    <View>
      <View style={styles.range}>
        <Day title="Từ ngày" day={range.first} />
        <Day title="Đến ngày" day={range.second} />
      </View>
      <View style={styles.month}>
        <Pressable aria-label="Tháng trước" onPress={() => setMonth(old => old.add(-1, 'month'))}>
          <Svg_v2.Icon_calendar_previous />
        </Pressable>
        <Text preset="App/Heading/H3" text={month.format('[Tháng] M, YYYY')} />
        <Pressable aria-label="Tháng sau" onPress={() => setMonth(old => old.add(1, 'month'))}>
          <Svg_v2.Icon_calendar_next />
        </Pressable>
      </View>
      <MonthGrid month={month} lookOf={rangeLook(range, minDate)} onPress={tap} />
    </View>
  )
}

const Day = ({ title, day }: { title: string; day: string }) => (
  <View style={styles.day}>
    <Text style={styles.title} text={title} />
    <Text style={styles.value} text={day ? dayjs(day).format('DD/MM/YYYY') : '-'} />
  </View>
)

const styles = StyleSheet.create({
  range: { flexDirection: 'row', gap: 12, padding: 16 },
  day: { flex: 1, gap: 2 },
  title: { fontSize: settingApp.txt_12, color: settingApp.colorTertiary },
  value: { fontSize: settingApp.txt_16 },
  month: { ...commonStyle.flexRowCenterBetween, paddingHorizontal: 16, paddingVertical: 8 },
})
