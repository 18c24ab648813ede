import { useState } from 'react'
import { type DateValue, dayjs } from '@/core/time/day'
import { Button } from '../../buttons/Button'
import { Sheet } from '../../sheets/Sheet'
import { SheetFooter } from '../../sheets/SheetFooter'
import { Calendar } from '../Calendar'
import { TimePicker } from '../TimePicker'

type DateTimePickerOSProps = {
  isVisible: boolean
  /** Where it begins; now when it is missing. */
  value?: DateValue
  /** "dateTime" asks for a time after the date. */
  mode?: string
  /** Nothing before now is on offer. */
  isMinDate?: boolean
  onSubmit: (date: Date) => void
  /** It has finished, with a date or without: time to turn `isVisible` off. */
  handleClose: () => void
}

/** Asks for a date, and then for a time if need be. */
export function DateTimePickerOS({ isVisible, value, mode, isMinDate, onSubmit, handleClose }: DateTimePickerOSProps) {
  const [day, setDay] = useState<string>()
  const [time, setTime] = useState<string>()
  const now = dayjs()
  const start = dayjs(value ?? now)
  const today = now.format('YYYY-MM-DD')
  const startTime = start.format('HH:mm')

  const submit = (chosen: string) => {
    const date = dayjs(chosen)
    onSubmit((isMinDate && date.isBefore(now) ? now : date).toDate())
    handleClose()
  }
  const chooseDay = (next: string) => (mode === 'dateTime' ? setDay(next) : submit(`${next}T${startTime}`))
  return (
    <Sheet
      isOpen={isVisible}
      onClose={handleClose}
      onClosed={() => {
        setDay(undefined)
        setTime(undefined)
      }}
      title={day ? 'Chọn giờ' : 'Chọn ngày'}
      pull="top"
    >
      {day ? (
        <>
          <TimePicker
            value={time ?? startTime}
            onChange={setTime}
            min={isMinDate && day === today ? now.format('HH:mm') : undefined}
          />
          <SheetFooter>
            <Button text="Xong" onPress={() => submit(`${day}T${time ?? startTime}`)} style={{ flex: 1 }} />
          </SheetFooter>
        </>
      ) : (
        <Calendar
          selectedDay={start.format('YYYY-MM-DD')}
          minDate={isMinDate ? today : undefined}
          onChange={chooseDay}
        />
      )}
    </Sheet>
  )
}
