import { useState } from 'react'
import { ScrollView } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { Calendar } from '@/kit/dates/Calendar'
import { TimeField } from '@/kit/dates/TimeField'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { EControlType } from '@/services/tavro/enums'
import { firstDayOf, partsOf, subStringDateTime } from '../../values/dates'
import type { FieldSheetProps } from './useSheet'

export default function DateSheet({ field: { control, data, onChangeValue }, ...sheet }: FieldSheetProps) {
  const hasTime = control.type === EControlType.dateTime
  const stored = partsOf(data)
  const [day, setDay] = useState(stored.day)
  const [time, setTime] = useState(stored.time ?? dayjs().format('HH:mm'))
  const confirm = () => {
    const instant = subStringDateTime(day, hasTime ? time : '00:00')
    if (instant) onChangeValue(instant)
    sheet.onClose()
  }
  return (
    <Sheet {...sheet} title="Chọn ngày" pull="top">
      <ScrollView bounces={false}>
        <Calendar selectedDay={day} onChange={setDay} minDate={firstDayOf(control)} />
        {hasTime && <TimeField label="Giờ" value={time} onChange={setTime} />}
      </ScrollView>
      <SheetFooter>
        <Button text="Xong" disabled={!day} onPress={confirm} />
      </SheetFooter>
    </Sheet>
  )
}
