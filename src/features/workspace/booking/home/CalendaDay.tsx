/*
 * Shows one resource's bookings for one day as a list, under a strip of days that changes the
 * date. The date belongs to the caller: a tap on the strip or a turn of it goes out through
 * onDateChange and comes back as a new prop, which loads that day. The load filters and sorts what
 * loadEvents returns, and the reloadCalenda signal runs it again. A press on a row opens the
 * booking's details.
 */
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { Pressable } from '@/kit/buttons/Pressable'
import { WeekStrip } from '@/kit/dates/WeekStrip'
import { PagedList } from '@/kit/lists/PagedList'
import { Avatar } from '@/kit/people/Avatar'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { daysOfPage } from '@/kit/timeGrid/days'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatarDefault } from '@/services/avatars'
import type { Resource } from '@/services/ic/booking'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { type CalendarEvent, loadEvents } from '../loadEvents'

type CalendaDayProps = {
  itemSelect: Resource
  /** "YYYY-MM-DD" */
  date: string
  onDateChange: (day: string) => void
  onOpenMonth: () => void
}

/**
 * A moment that can't be read shows as "--" where dayjs would print "Invalid Date".
 */
const clock = (time: CalendarEvent['startDate']) => (dayjs(time).isValid() ? dayjs(time).format('HH:mm') : '--')

/** What begins on that day, by the clock. */
async function loadDay(itemSelect: Resource, date: string) {
  // Without a third argument loadEvents takes the same day as start and end.
  const { data } = await loadEvents(itemSelect.id, date)
  // A booking from 22:00 to 01:00 is listed on the day it starts and left out on the next, even if
  // the answer for that day holds it.
  const begun = data.filter(({ startDate }) => dayjs(startDate).isSame(date, 'day'))
  // The hours compare as text because they have two digits: "09:30" comes before "14:00", where
  // "9:30" would come after it. The sort works in place, on the new array that filter made.
  return { data: begun.sort((one, other) => clock(one.startDate).localeCompare(clock(other.startDate))) }
}

/** Who has the resource on a day. */
export function CalendaDay({ itemSelect, date, onDateChange, onOpenMonth }: CalendaDayProps) {
  // The id stands in the dependencies rather than the object, so a new object for the same
  // resource doesn't load the day again.
  const load = useLoad(() => loadDay(itemSelect, date), [itemSelect.id, date])
  useSignal(actions.ic.reloadCalenda, load.reload)
  // Turning the strip moves the date by whole weeks and so keeps the weekday: one week on from
  // 2031-03-05 is 2031-03-12. Rows are keyed by booking and start together, since the dates of a
  // repeated booking can share a bookingId.
  return (
    <>
      <WeekStrip
        days={daysOfPage(date, 7)}
        selected={date}
        onSelect={onDateChange}
        onTurn={weeks => onDateChange(dayjs(date).add(weeks, 'week').format('YYYY-MM-DD'))}
      />
      <Pressable aria-label="Mở lịch tháng" onPress={onOpenMonth} style={styles.knobRow}>
        <View style={styles.knob} />
      </Pressable>
      <PagedList
        list={load}
        isFlush
        keyOf={({ dataEvent }) => `${dataEvent.bookingId} ${dataEvent.startTime}`}
        renderItem={event => <BookingRow event={event} />}
        emptyText="Không có lịch đặt tài nguyên hôm nay"
      />
    </>
  )
}

function BookingRow({ event: { dataEvent, creator, color, startDate, endDate } }: { event: CalendarEvent }) {
  // A creator who could not be found leaves the name and department empty, but the row still shows
  // its hours and opens.
  const name = creator?.fullName ?? ''
  return (
    <Pressable onPress={() => open('DetailEvent', { dataEvent })} style={styles.row}>
      <View style={[styles.band, { backgroundColor: color ?? settingApp.oraLigth }]} />
      <Avatar name={name} picture={getAvatarDefault(dataEvent.createdBy)} fontSize={settingApp.txt_16} />
      <View style={styles.texts}>
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={1} text={name} />
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          numberOfLines={1}
          text={creator?.mainPosition?.departmentName ?? ''}
        />
      </View>
      <View style={styles.hours}>
        <Text preset="App/Body/14 - Semi Bold" style={commonStyle.evenDigits} text={clock(startDate)} />
        <Text color={colors.text.tertiary} style={commonStyle.evenDigits} text={clock(endDate)} />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  knobRow: { ...commonStyle.center, height: 24, backgroundColor: colors.background.primary },
  knob: { width: 40, height: 4, borderRadius: 2, backgroundColor: colors.gray40 },
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 70,
    paddingHorizontal: 16,
    backgroundColor: colors.background.primary,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  band: { width: 2, height: 50 },
  texts: { flex: 1, gap: 2 },
  hours: { alignItems: 'flex-end', gap: 2 },
})
