/*
 * Lays a month calendar over the screen to pick the day that is shown. While visible is false
 * nothing is mounted, so Month and the calendar in it start anew from the current date at each
 * opening. A press outside closes it and leaves the date alone.
 */
import { StyleSheet, View } from 'react-native'
import { Calendar } from '@/kit/dates/Calendar'
import { Overlay } from '@/kit/sheets/Overlay'
import { borderRadius, colors } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'

type CalendaMonthProps = {
  visible: boolean
  onClose: () => void
  /** The day that is shown, "YYYY-MM-DD". */
  date: string
  setGoDate: (day: string) => void
}

/** Comes down over the calendar: a tap on a day goes there. */
export const CalendaMonth = ({ visible, ...props }: CalendaMonthProps) => visible && <Month {...props} />

function Month({ onClose, date, setGoDate }: Omit<CalendaMonthProps, 'visible'>) {
  const { top } = useInsets()
  return (
    <Overlay label="Chọn ngày" onClose={onClose} onPressOutside={onClose}>
      <View style={[styles.month, { paddingTop: top }]}>
        <Calendar
          selectedDay={date}
          onChange={day => {
            // The day goes to the caller before the overlay is told to close.
            setGoDate(day)
            onClose()
          }}
        />
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  month: {
    overflow: 'hidden',
    borderBottomLeftRadius: borderRadius.modal,
    borderBottomRightRadius: borderRadius.modal,
    backgroundColor: colors.background.primary,
  },
})
