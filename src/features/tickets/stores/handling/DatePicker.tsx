import { useState } from 'react'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { Calendar } from '@/kit/dates/Calendar'
import { TimePicker } from '@/kit/dates/TimePicker'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'

type DatePickerProps = {
  isOpen: boolean
  onClose: () => void
  /** To begin with, "YYYY-MM-DD". */
  day: string | undefined
  /** Gets local time, "YYYY-MM-DD HH:mm". */
  onChoose: (date: string) => void
}

/** A deadline: first its day, then its time. Left at either step, it gives nothing. */
export const DatePicker = (props: DatePickerProps) => (
  <Sheet isOpen={props.isOpen} onClose={props.onClose} title="Hạn xử lý" pull="top">
    <Steps {...props} />
  </Sheet>
)

function Steps({ day, onChoose, onClose }: DatePickerProps) {
  const [picked, setPicked] = useState<string>()
  const [time, setTime] = useState(() => dayjs().format('HH:mm'))
  if (!picked) return <Calendar selectedDay={day} onChange={setPicked} />
  const choose = () => {
    onClose()
    onChoose(`${picked} ${time}`)
  }
  return (
    <>
      <Text preset="App/Body/16 - Regular" style={{ textAlign: 'center' }} text={dayjs(picked).format('DD/MM/YYYY')} />
      <TimePicker value={time} onChange={setTime} />
      <SheetFooter>
        <Button text="Chọn lại ngày" hierarchy="secondary-gray" onPress={() => setPicked(undefined)} />
        <Button text="Xong" onPress={choose} />
      </SheetFooter>
    </>
  )
}
