/*
 * Lets the user pick the first and last day of a filter, by two date fields or a shortcut. The
 * range is a local copy and reaches the caller only through "Xong". Both ends are always set, and
 * the first never lies after the last when changed here.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { DateField } from '@/kit/dates/DateField'
import { Screen } from '@/kit/page/Screen'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { rangeText, thisMonth, wholeOf } from './filter'

/**
 * Text, steps and unit for `wholeOf`: in March 2031, -1 month gives 01/02/2031 to 28/02/2031. `as
 * const` keeps the units as the literal types it accepts.
 */
const shortcuts = [
  ['Tháng trước', -1, 'month'],
  ['Tháng này', 0, 'month'],
  ['Tháng sau', 1, 'month'],
  ['Năm nay', 0, 'year'],
] as const

/** The days of a filter. An end that passes the other takes it along. */
export default function ModalDateRange({ route }: ScreenProps<'ModalDateRange' | 'ModalDateRangeEmployee'>) {
  // Without a range in the parameters, React calls `thisMonth` for the first value.
  const [range, setRange] = useState(route.params?.dateRange ?? thisMonth)
  function done() {
    route.params?.onChoose?.(range)
    finish()
  }
  // The ends compare as text, which works because YYYY-MM-DD sorts like the calendar. With 1 to 31
  // March, a start of 5 April makes both ends 5 April. An emptied field is ignored.
  return (
    <Screen title="Ngày đăng ký" backIcon="x_close" scrolls footer={<Button text="Xong" onPress={done} />}>
      <View style={styles.page}>
        <View>
          <DateField
            position="first"
            label="Từ ngày"
            isRequired
            value={range.from}
            onChange={from => from && setRange(from > range.to ? { from, to: from } : { ...range, from })}
          />
          <DateField
            position="last"
            label="Đến ngày"
            isRequired
            value={range.to}
            onChange={to => to && setRange(to < range.from ? { from: to, to } : { ...range, to })}
          />
        </View>
        <View style={styles.shortcuts}>
          {shortcuts.map(([text, steps, unit]) => {
            const whole = wholeOf(unit, steps)
            // Both ends must match for the highlight: 1 to 30 March isn't "Tháng này".
            const hierarchy = rangeText(whole) === rangeText(range) ? 'secondary-color' : 'secondary-gray'
            return <Button key={text} text={text} size="32" hierarchy={hierarchy} onPress={() => setRange(whole)} />
          })}
        </View>
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingHorizontal: 16 },
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
})
