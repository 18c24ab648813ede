/*
 * Shows one resource's bookings in a grid of seven days and starts a new booking from a pressed
 * cell. The date prop picks the week, loadEvents fetches it, and look tells the grid how to draw
 * and open an event. Turning the page goes out through onDateChange and returns as a new date. A
 * pressed cell passes through cellTime before it reaches onBook, so an hour that has gone by is
 * replaced first.
 */
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { type DateValue, dayjs } from '@/core/time/day'
import { Refresh } from '@/kit/lists/Refresh'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { DaysGrid } from '@/kit/timeGrid/DaysGrid'
import { daysOfPage, daysText } from '@/kit/timeGrid/days'
import type { EventLook } from '@/kit/timeGrid/EventBox'
import { PageBar } from '@/kit/timeGrid/PageBar'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Resource } from '@/services/ic/booking'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { type DataTime, hourFrom, isOver, newTime } from '../bookingTime'
import { type CalendarEvent, loadEvents } from '../loadEvents'

type CalendaWeekProps = {
  itemSelect: Resource
  /** Any day of the week, "YYYY-MM-DD". */
  date: string
  onDateChange: (day: string) => void
  onBook: (time: DataTime) => void
}

/**
 * One array for every render, so the grid doesn't get a new events prop each time while there is
 * no value.
 */
const none: CalendarEvent[] = []
/**
 * The day in it is today, whichever week is shown; the grid gets it for the hours at which it
 * starts and ends.
 */
const hour = (hours: number) => dayjs().startOf('day').hour(hours)

/** Who has the resource in a week. A free hour books it. */
export function CalendaWeek({ itemSelect, date, onDateChange, onBook }: CalendaWeekProps) {
  const days = daysOfPage(date, 7)
  const [from, to] = [days[0]!, days[6]!]
  // Depends on the first day of the page and not on the date, so going to another day of the same
  // week doesn't load again.
  const load = useLoad(() => loadEvents(itemSelect.id, from, to), [itemSelect.id, from])
  useSignal(actions.ic.reloadCalenda, load.reload)
  // With nothing to show, the failure takes the place of the grid. The page bar is drawn here as
  // well, so the user can still turn to another week. If an earlier value is at hand, the code
  // goes on to the grid.
  if (load.failure && !load.value) {
    return (
      <>
        <PageBar unit="Tuần" onTurn={by => onDateChange(dayjs(from).add(by, 'week').format('YYYY-MM-DD'))}>
          {daysText(days)}
        </PageBar>
        <StateView failure={load.failure} onRetry={load.reload} />
      </>
    )
  }
  return (
    // The grid stays while another week is on its way.
    <LoadView load={{ ...load, value: load.value ?? none }}>
      {events => (
        <DaysGrid
          {...look}
          events={events}
          numberOfDays={7}
          date={date}
          onDateChange={onDateChange}
          dateTimerStart={hour(7)}
          dateTimerEnd={hour(21)}
          showNowLine
          onCellPress={time => onBook(cellTime(time))}
          refreshControl={<Refresh refreshing={load.isLoading} onRefresh={load.reload} />}
        />
      )}
    </LoadView>
  )
}

/** An hour that is over can't be booked, so the next one stands in the form. */
function cellTime(time: DateValue) {
  // Minutes are dropped: a press at 9:40 asks for the hour from 9.
  const wanted = hourFrom(dayjs(time).format('YYYY-MM-DD'), dayjs(time).hour())
  // What counts is the end, not the start: at 10:00 a time that ends at 10 is over, one that ends
  // at 10.5 is not.
  return isOver(wanted) ? newTime(wanted.date) : wanted
}

const look: EventLook<CalendarEvent> = {
  onEventPress: ({ dataEvent }) => open('DetailEvent', { dataEvent }),
  // The two digits after the colour are its opacity, 0x30 of 0xFF or about 19%. This needs a
  // colour in the form #RRGGBB: "#30C894" becomes "#30C89430".
  boxStyle: ({ color = colors.blue }) => [styles.box, { backgroundColor: `${color}30`, borderLeftColor: color }],
  renderEvent: ({ startDate, endDate, creator }, isContinued) => {
    // A week's column is one word wide, and half an hour one line high.
    const minutes = dayjs(endDate).diff(startDate, 'minute')
    // Half an hour shows the name alone; from 45 minutes on the start stands above it. A piece
    // continued from the day before reads "0:00", as it begins at midnight in its column.
    const isLow = minutes < 45
    // The last word of the name, or the last two from 90 minutes on. Without the trim a space at
    // the end would count as an empty last word.
    const name = creator?.fullName
      ?.trim()
      .split(' ')
      .slice(minutes < 90 ? -1 : -2)
    return (
      <View style={styles.content}>
        {!isLow && <Text style={styles.hour} text={isContinued ? '0:00' : dayjs(startDate).format('H:mm')} />}
        <Text style={styles.name} text={name?.join(' ') ?? ''} />
      </View>
    )
  },
}

const styles = StyleSheet.create({
  box: { borderLeftWidth: 2 },
  content: { paddingVertical: 2, paddingHorizontal: 2 },
  hour: { ...commonStyle.caption_10_Emphasized, ...commonStyle.evenDigits },
  name: { ...commonStyle.caption_10_Regular, letterSpacing: -0.3 },
})
