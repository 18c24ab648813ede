import { type ReactNode, useState } from 'react'
import { dayjs } from '@/core/time/day'
import { Button } from '../buttons/Button'
import { PickField, type PickFieldProps } from '../fields/PickField'
import { Sheet } from '../sheets/Sheet'
import { SheetFooter } from '../sheets/SheetFooter'
import { TimePicker } from './TimePicker'

type TimeFieldProps = PickFieldProps & {
  /** "HH:mm" */
  value: string | undefined
  onChange: (time: string) => void
  minuteStep?: number
  /** Where the wheels begin while there is no value: the hour that it is, unless told. */
  begin?: string
  /** A row of the screen's own in place of the form's. */
  renderRow?: (open: () => void) => ReactNode
}

/** `<TimeField label="Giờ bắt đầu" value={start} onChange={setStart} />` */
export function TimeField({ value, onChange, minuteStep, begin, renderRow, ...frame }: TimeFieldProps) {
  const [isOpen, setIsOpen] = useState(false)
  const [time, setTime] = useState('')
  const close = () => setIsOpen(false)
  const given = value && /^\d{1,2}:\d{2}/.test(value) ? value : undefined
  const open = () => {
    setTime(given || begin || dayjs().format('HH:00'))
    setIsOpen(true)
  }
  return (
    <>
      {renderRow?.(open) ?? <PickField {...frame} text={given} icon="clock" onPress={open} />}
      <Sheet isOpen={isOpen} onClose={close} title={frame.label} pull="top">
        <TimePicker value={time} onChange={setTime} minuteStep={minuteStep} />
        <SheetFooter>
          <Button
            text="Xong"
            onPress={() => {
              onChange(time)
              close()
            }}
            style={{ flex: 1 }}
          />
        </SheetFooter>
      </Sheet>
    </>
  )
}
