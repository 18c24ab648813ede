import { type ReactNode, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { type DateValue, dayjs } from '@/core/time/day'
import { useToday } from '../dates/useToday'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { calculateDaysArray, DATE_STR_FORMAT, daysOfPage, daysText, getFormattedDate, type NumberOfDays } from './days'
import { PageBar } from './PageBar'
import type { GridEvent } from './placeEvents'
import { TimeGrid, type TimeGridSettings } from './TimeGrid'

type DaysGridProps<Event> = TimeGridSettings<Event> & {
  events: readonly Event[]
  numberOfDays: NumberOfDays
  /** The page with this date is in front. */
  date: DateValue
  /** The user turns the page: this is the first day of the next one, as "YYYY-MM-DD". */
  onDateChange: (day: string) => void
  /** No page lies wholly beyond these. */
  minDate?: DateValue
  maxDate?: DateValue
  /** Monday, 1, unless this says otherwise; Sunday is 0. */
  weekStartsOn?: number
  /** A page's first day stands at the right. */
  rightToLeft?: boolean
  /** Later pages lie to the left, so that a swipe to the left leads into the past. */
  prependMostRecent?: boolean
  /** Under the title of a day: what lasts all of it. */
  renderAllDay?: (day: string) => ReactNode
}

/** Pages of days on the time grid: `<DaysGrid events={bookings} numberOfDays={7} date={day} onDateChange={setDay} />`. */
export function DaysGrid<Event extends GridEvent>({
  events,
  numberOfDays,
  date,
  onDateChange,
  minDate,
  maxDate,
  weekStartsOn,
  rightToLeft,
  prependMostRecent,
  renderAllDay,
  ...settings
}: DaysGridProps<Event>) {
  const days = daysOfPage(date, numberOfDays, weekStartsOn)
  const page = days[0]!
  const columns = useMemo(
    () => calculateDaysArray(page, numberOfDays, rightToLeft).map(day => ({ day, events })),
    [page, numberOfDays, rightToLeft, events],
  )
  const paging = {
    page,
    isFirst: !!minDate && !dayjs(page).isAfter(minDate, 'day'),
    isLast: !!maxDate && !dayjs(days.at(-1)).isBefore(maxDate, 'day'),
    onTurn: (by: number) =>
      onDateChange(
        dayjs(page)
          .add(by * numberOfDays, 'day')
          .format(DATE_STR_FORMAT),
      ),
  }
  const swiping = prependMostRecent
    ? { page: -dayjs(page), isFirst: paging.isLast, isLast: paging.isFirst, onTurn: (by: number) => paging.onTurn(-by) }
    : paging
  const today = useToday()
  const heads = columns.map(({ day }) => {
    const { title, date } = getFormattedDate(day)
    const isToday = day === today
    return (
      <View key={day} style={styles.head}>
        <Text style={[styles.weekday, isToday && styles.blue]} text={title} />
        <View style={[styles.date, isToday && styles.today]}>
          <Text preset="App/Body/14 - Semi Bold" color={isToday ? colors.baseWhite : undefined} text={String(date)} />
        </View>
        {renderAllDay?.(day)}
      </View>
    )
  })
  return (
    <>
      <PageBar {...paging} unit={{ 1: 'Ngày', 3: '3 ngày', 5: '5 ngày', 7: 'Tuần' }[numberOfDays]}>
        {daysText(days)}
      </PageBar>
      <TimeGrid {...settings} columns={columns} heads={heads} paging={swiping} />
    </>
  )
}

const styles = StyleSheet.create({
  head: { flex: 1, gap: 2, paddingBottom: 6, paddingHorizontal: 1 },
  weekday: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary, textAlign: 'center' },
  blue: { color: colors.blue },
  date: { ...commonStyle.center, alignSelf: 'center', minWidth: 28, minHeight: 28, borderRadius: 14 },
  today: { backgroundColor: colors.blue },
})
