import { useRef } from 'react'
import { getValue2Digit } from '@/core/time/calendarTexts'
import { dayjs } from '@/core/time/day'
import { useFollowed } from '../useFollowed'
import { Wheel, type WheelLook, Wheels } from './Wheel'
import { wheelLook } from './wheelLook'
import { arrayRange } from './wheelRows'

type TimePickerProps = {
  /** "HH:mm"; without one the wheels begin with the present time. */
  value?: string
  onChange?: (value: string) => void
  /** The first time on offer, "HH:mm". */
  min?: string
  /** Minutes between two choices. A `value` between them is on offer too. */
  minuteStep?: number
  look?: WheelLook
}

const rows = (from: number, to: number) => arrayRange(from, to).map(value => ({ value, label: getValue2Digit(value) }))

/** Two wheels for a time of the day. */
export function TimePicker({ value, onChange, min = '00:00', minuteStep = 1, look = wheelLook }: TimePickerProps) {
  const notBefore = (time: string) => (time < min ? min : time)
  const [time, setTime] = useFollowed(value, given =>
    notBefore(/^\d\d:\d\d/.test(given ?? '') ? given!.slice(0, 5) : dayjs().format('HH:mm')),
  )
  const [hour = 0, minute = 0] = time.split(':').map(Number)
  const [minHour = 0, minMinute = 0] = min.split(':').map(Number)
  const firstMinute = hour === minHour ? minMinute : 0
  const newest = useRef(time)
  newest.current = time
  const turn = (place: 0 | 1, value: number) => {
    const parts = newest.current.split(':')
    parts[place] = getValue2Digit(value)
    const next = notBefore(parts.join(':'))
    newest.current = next
    setTime(next)
    onChange?.(next)
  }
  return (
    <Wheels look={look}>
      <Wheel look={look} label="Giờ" items={rows(minHour, 24)} value={hour} onChange={next => turn(0, next)} />
      <Wheel
        // Android would turn a wheel that gets more rows before they are there, and stop at the old last one.
        key={String(firstMinute > 0)}
        look={look}
        label="Phút"
        items={rows(firstMinute, 60).filter(one => one.value % minuteStep === 0 || one.value === minute)}
        value={minute}
        onChange={next => turn(1, next)}
      />
    </Wheels>
  )
}
