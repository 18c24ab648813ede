import type { Dayjs } from 'dayjs'
import { Platform, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { localeConfigCalendar } from '@/core/time/calendarTexts'
import { Pressable } from '../buttons/Pressable'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'
import { arrayRange, chunk } from './wheelRows'

export type DayLook = {
  /** Behind the day, as wide as its column: where a range of days runs through. */
  strip?: ViewStyle
  box?: ViewStyle
  text?: TextStyle
  isChosen?: boolean
  disabled?: boolean
}

type MonthGridProps = {
  /** Any day of it. */
  month: Dayjs
  lookOf: (day: Dayjs) => DayLook
  /** Gets the day as "YYYY-MM-DD". */
  onPress: (day: string) => void
}

const [sunday, ...weekdays] = localeConfigCalendar.dayNamesShort

/** The days of a month in weeks from Monday. Before the first and after the last one the places stay empty. */
export function weeksOf(month: Dayjs): (Dayjs | undefined)[][] {
  const first = month.startOf('month')
  const before = (first.day() + 6) % 7
  const places = Math.ceil((before + first.daysInMonth()) / 7) * 7
  return chunk(
    arrayRange(-before, places - before).map(day => {
      const date = first.add(day, 'day')
      return date.isSame(first, 'month') ? date : undefined
    }),
    7,
  )
}

export const MonthGrid = ({ month, lookOf, onPress }: MonthGridProps) => (
  <View>
    <View style={styles.week}>
      {[...weekdays, sunday].map(name => (
        <View key={name} style={styles.column}>
          <Text preset="App/Caption/12 - Regular" color={colors.labels.tertiary} text={name} />
        </View>
      ))}
    </View>
    <View style={styles.days}>
      {weeksOf(month).map((week, row) => (
        <View key={row} style={[styles.week, styles.row]}>
          {week.map((day, column) => (
            <View key={column} style={styles.column}>
              {day && <Day day={day} look={lookOf(day)} onPress={onPress} />}
            </View>
          ))}
        </View>
      ))}
    </View>
  </View>
)

type DayProps = { day: Dayjs; look: DayLook; onPress: MonthGridProps['onPress'] }

const Day = ({ day, look, onPress }: DayProps) => (
  <>
    {look.strip && <View style={[styles.strip, look.strip]} />}
    <Pressable
      aria-label={day.format('D [tháng] M, YYYY')}
      {...{ [Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected']: !!look.isChosen }}
      disabled={look.disabled}
      onPress={() => onPress(day.format('YYYY-MM-DD'))}
      style={[styles.day, look.box]}
    >
      <Text style={[commonStyle.evenDigits, look.text]} text={String(day.date())} />
    </Pressable>
  </>
)

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  /** As high as six weeks need, so that nothing jumps from month to month. */
  days: { height: dimensions.scale(248) },
  row: { height: dimensions.scale(248) / 6 },
  column: { ...commonStyle.center, width: `${100 / 7}%` },
  day: { ...commonStyle.center, borderRadius: 999, minWidth: 34, minHeight: 34, aspectRatio: 1 },
  strip: { position: 'absolute', left: 0, right: 0, height: 34 },
})
