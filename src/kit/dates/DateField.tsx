import { type ReactNode, useState } from 'react'
import { dayjs } from '@/core/time/day'
import { Button } from '../buttons/Button'
import { PickField, type PickFieldProps } from '../fields/PickField'
import { Sheet } from '../sheets/Sheet'
import { SheetFooter } from '../sheets/SheetFooter'
import { Calendar } from './Calendar'

type DateFieldProps = PickFieldProps & {
  /** "YYYY-MM-DD" */
  value: string | undefined
  /** Gets nothing when the date is taken out again, which only a required field forbids. */
  onChange: (day: string | undefined) => void
  /** The first and the last day to choose. */
  min?: string
  max?: string
  /** A row of the screen's own in place of the form's. */
  renderRow?: (open: () => void) => ReactNode
}

/** `<DateField label="Từ ngày" value={from} onChange={setFrom} min={today()} isRequired />` */
export function DateField({ value, onChange, min, max, renderRow, ...frame }: DateFieldProps) {
  const [isOpen, setIsOpen] = useState(false)
  const open = () => setIsOpen(true)
  const close = () => setIsOpen(false)
  const date = value ? dayjs(value) : undefined
  const read = date?.isValid() ? date.format('YYYY-MM-DD') : undefined
  // The date library reads 31 February as 3 March.
  const day = value?.length === 10 && value !== read ? undefined : read
  const take = (next?: string) => {
    onChange(next)
    close()
  }
  return (
    <>
      {renderRow?.(open) ?? (
        <PickField {...frame} text={day && date?.format('DD/MM/YYYY')} icon="calendar" onPress={open} />
      )}
      <Sheet isOpen={isOpen} onClose={close} title={frame.label} pull="top">
        <Calendar selectedDay={day} onChange={take} minDate={min} maxDate={max} />
        {day && !frame.isRequired && (
          <SheetFooter>
            <Button text="Bỏ chọn" hierarchy="secondary-gray" onPress={() => take()} style={{ flex: 1 }} />
          </SheetFooter>
        )}
      </Sheet>
    </>
  )
}
