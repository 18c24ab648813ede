import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { toggled } from '@/core/toggled'
import { Pressable } from '@/kit/buttons/Pressable'
import { Wheel, Wheels } from '@/kit/dates/Wheel'
import { wheelLook } from '@/kit/dates/wheelLook'
import { arrayRange } from '@/kit/dates/wheelRows'
import { Icon } from '@/kit/icons/Icon'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { BookingConstants, type BookingRepeat } from '@/services/ic/booking'
import { monthlyByDay, monthlyByWeekday, weeklyOn } from '@/services/ic/bookingRepeat'
import { getDayOfWeek, isSameRule, repeatType } from '../repeatTexts'

const { RepeatType_Week, RepeatType_Month } = BookingConstants
const periods = arrayRange(1, 53).map(value => ({ value, label: String(value) }))
const units = [
  { value: RepeatType_Week, label: 'tuần' },
  { value: RepeatType_Month, label: 'tháng' },
]

/** The monthly rules for that day; a rule from elsewhere stands before them. */
function monthlyRules(date: string, given?: BookingRepeat) {
  const rules = [monthlyByDay(date), monthlyByWeekday(date)]
  const own = given?.type === RepeatType_Month ? { ...given, periodTime: 1 } : undefined
  const listed = own && rules.find(rule => isSameRule(rule, own))
  return { rules: own && !listed ? [own, ...rules] : rules, chosen: listed ?? own ?? rules[0]! }
}

/** A repeat rule of the user's own: some weekdays every so many weeks, or a day every so many months. */
export default function CustomRepeat({ route: { params } }: ScreenProps<'CustomRepeat'>) {
  const { date, repeat, onAccept } = params
  const [period, setPeriod] = useState(periods.find(({ value }) => value === repeat?.periodTime)?.value ?? 1)
  const [unit, setUnit] = useState<number>(repeat?.type === RepeatType_Month ? RepeatType_Month : RepeatType_Week)
  const [weekdays, setWeekdays] = useState(repeat?.type === RepeatType_Week ? (repeat.daysOfWeek ?? []) : [])
  const [monthly] = useState(() => monthlyRules(date, repeat))
  const [option, setOption] = useState(monthly.chosen)

  const acceptCustom = () => {
    onAccept?.(unit === RepeatType_Week ? weeklyOn(weekdays, period) : { ...option, periodTime: period })
    finish()
  }

  return (
    <Screen title="Tùy chỉnh" isWhite right={<BarText isLast text="Xác nhận" onPress={acceptCustom} />}>
      <Wheels look={wheelLook}>
        <Wheel look={wheelLook} label="Lặp lại mỗi" items={periods} value={period} onChange={setPeriod} />
        <Wheel look={wheelLook} label="Đơn vị" items={units} value={unit} onChange={setUnit} />
      </Wheels>
      <ScrollView contentContainerStyle={styles.list}>
        <Text
          role="heading"
          aria-level={2}
          preset="App/Heading/H3"
          style={styles.heading}
          text={unit === RepeatType_Week ? 'Ngày lặp lại mỗi tuần' : 'Lặp lại vào'}
        />
        {unit === RepeatType_Week
          ? arrayRange(0, 7).map(day => (
              <CheckRow
                key={day}
                type="checkbox"
                title={getDayOfWeek(day)}
                isChosen={weekdays.includes(day)}
                onPress={() => setWeekdays(old => toggled(old, day))}
              />
            ))
          : monthly.rules.map(rule => (
              <CheckRow
                key={repeatType(rule)}
                type="radio"
                title={repeatType(rule)}
                isChosen={rule === option}
                onPress={() => setOption(rule)}
              />
            ))}
      </ScrollView>
    </Screen>
  )
}

type CheckRowProps = { type: 'checkbox' | 'radio'; title: string; isChosen: boolean; onPress: () => void }

const CheckRow = ({ type, title, isChosen, onPress }: CheckRowProps) => (
  <Pressable role={type} aria-checked={isChosen} onPress={onPress} style={styles.row}>
    <Text preset="App/Body/16 - Regular" style={styles.title} text={title} />
    {isChosen && <Icon name="check" size={20} color={colors.blue} />}
  </Pressable>
)

const styles = StyleSheet.create({
  list: { paddingTop: 16, paddingBottom: 60 },
  heading: { paddingHorizontal: 16, paddingVertical: 8 },
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 50,
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  title: { flex: 1 },
})
