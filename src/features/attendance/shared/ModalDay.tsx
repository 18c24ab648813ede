/*
 * Asks for a day with three wheels in a sheet. `ModalDay` passes the limits and starting values on
 * to `Day`, which holds the date while the wheels turn. The caller hears of it only when the
 * button is pressed; closing the sheet otherwise reports no day.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { getValue2Digit } from '@/core/time/calendarTexts'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import type { DateLimits } from '@/kit/dates/ranges/dateWheels'
import { PickerWheelDay } from '@/kit/dates/ranges/PickerWheelDay'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'

type DayProps = DateLimits & {
  onClose: () => void
  /** Gets "YYYY-MM-DD". */
  onChangeData: (day: string) => void
  /** Where the wheels begin; without a year, yesterday. */
  yearValue?: number
  monthValue?: number
  dayValue?: number
}

/** Three wheels for a day. It gives what they show, also when nobody has turned them. */
export function ModalDay({ isVisible, titleModal, ...props }: DayProps & { isVisible: boolean; titleModal: string }) {
  return (
    <Sheet isOpen={isVisible} onClose={props.onClose} title={titleModal} pull="top">
      <Day {...props} />
    </Sheet>
  )
}

function Day({ onClose, onChangeData, yearValue, monthValue, dayValue, ...limits }: DayProps) {
  // Runs once per mount, so later changes of `yearValue` do not move the wheels. A year without
  // month or day begins at 1.
  const [date, setDate] = useState(() => {
    if (yearValue) return { year: yearValue, month: monthValue || 1, day: dayValue || 1 }
    // Subtracting a day crosses month and year ends: on 1 January 2031 this gives 31 December
    // 2030. `month()` counts from 0, hence the 1 added below.
    const yesterday = dayjs().subtract(1, 'day')
    return { year: yesterday.year(), month: yesterday.month() + 1, day: yesterday.date() }
  })
  const finish = () => {
    onChangeData([date.year, date.month, date.day].map(getValue2Digit).join('-'))
    onClose()
  }
  return (
    <>
      <View style={{ alignItems: 'center' }}>
        <PickerWheelDay
          {...limits}
          valueYear={date.year}
          valueMonth={date.month}
          valueDay={date.day}
          onChange={(value, column) => setDate(held => ({ ...held, [column]: value }))}
        />
      </View>
      <SheetFooter>
        <Button text="Xong" onPress={finish} style={{ flex: 1 }} />
      </SheetFooter>
    </>
  )
}
