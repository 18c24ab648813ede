import { type DateValue, dayjs } from '@/core/time/day'
import { Calendar } from '@/kit/dates/Calendar'
import { Sheet } from '@/kit/sheets/Sheet'

type ServicePointDatePickerProps = {
  title: string
  isVisible: boolean
  /** The day shown first: today, unless told. */
  value?: DateValue
  /** Gets the day that was tapped, "YYYY-MM-DD". Whoever opened the picker closes it, and may refuse the day. */
  validate: (day: string) => void
  close: () => void
}

/** One end of a period. A tap on a day takes it. */
export const ServicePointDatePicker = ({ title, isVisible, value, validate, close }: ServicePointDatePickerProps) => (
  <Sheet isOpen={isVisible} onClose={close} title={title} pull="top">
    <Calendar selectedDay={dayjs(value ?? undefined).format('YYYY-MM-DD')} onChange={validate} />
  </Sheet>
)
