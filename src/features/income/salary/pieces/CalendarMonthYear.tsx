import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CalendarYear } from '@/kit/dates/ranges/CalendarYear'
import { PickerWheelMonth } from '@/kit/dates/ranges/PickerWheelMonth'
import { BarText } from '@/kit/page/BarText'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { getMonthNow, getYearNow } from '../dashboard/ranges'

export type YearMonth = { year: number; month: number }

type CalendarMonthYearProps = {
  isVisible: boolean
  onClose: () => void
  yearValue?: number
  monthValue?: number
  minYear?: number
  maxYear?: number
  minDate?: string
  titleModal?: string
} & (
  | { type: 'year'; onChangeData: (year: number) => void }
  | { type: 'yearMonth'; onChangeData: (choice: YearMonth) => void }
)

/** Mount it when it opens: "Xong" gives what the wheels show, and they begin at the given values. */
export default function CalendarMonthYear(props: CalendarMonthYearProps) {
  const { isVisible, onClose, yearValue, monthValue, minYear, maxYear, minDate, titleModal = 'Chọn thời gian' } = props
  const [held, setHeld] = useState({ year: yearValue ?? getYearNow(), month: monthValue ?? getMonthNow() })
  const done = () => (props.type === 'year' ? props.onChangeData(held.year) : props.onChangeData(held))
  return (
    <Sheet isOpen={isVisible} onClose={onClose} label={titleModal} pull="top">
      <View style={styles.top}>
        <Text role="heading" preset="App/Heading/H2" text={titleModal} />
        <BarText isLast text="Xong" onPress={done} />
      </View>
      <View style={styles.wheels}>
        {props.type === 'year' ? (
          <CalendarYear
            value={held.year}
            minYear={minYear}
            maxYear={maxYear}
            onChange={year => setHeld(old => ({ ...old, year }))}
          />
        ) : (
          <PickerWheelMonth
            valueYear={held.year}
            valueMonth={held.month}
            minYear={minYear}
            maxYear={maxYear}
            minDate={minDate}
            onChange={(value, key) => setHeld(old => ({ ...old, [key]: value }))}
          />
        )}
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  top: { ...commonStyle.flexRowCenterBetween, paddingLeft: 16 },
  wheels: { alignItems: 'center' },
})
