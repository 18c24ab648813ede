import { useRef, useState } from 'react'
import { dayjs } from '@/core/time/day'
import { useFollowed } from '../useFollowed'
import { Wheel, type WheelLook, Wheels } from './Wheel'
import { wheelLook } from './wheelLook'
import { arrayRange, formatString } from './wheelRows'

type WheelCalendarProps = {
  /** "DD/MM/YYYY"; without one the wheels begin with today. */
  value?: string
  isHideDay?: boolean
  /** How many years back and ahead it offers. The year of `value` is always among them. */
  reach?: [back: number, ahead: number]
  onChange?: (value: string) => void
  look?: WheelLook
}

const rows = (from: number, to: number, digits: number, name = '') =>
  arrayRange(from, to + 1).map(value => ({ value, label: name + formatString(value, digits) }))

const months = rows(1, 12, 1, 'Tháng ')
const daysOf = (year: number, month: number) => new Date(year, month, 0).getDate()

/** The parts of a date, and today's in place of what isn't one. */
function read(value = '') {
  const [day = 0, month = 0, year = 0] = value.split('/').map(Number)
  if (year > 0 && month >= 1 && month <= 12 && day >= 1 && day <= daysOf(year, month)) return { day, month, year }
  const today = dayjs()
  return { day: today.date(), month: today.month() + 1, year: today.year() }
}

/** Three wheels for a date. A day that the new month doesn't have becomes its last one, until a longer month comes. */
export function WheelCalendar({
  value,
  isHideDay,
  reach: [back, ahead] = [100, 30],
  onChange,
  look = wheelLook,
}: WheelCalendarProps) {
  const [date, setDate] = useFollowed(value, read)
  const [years] = useState(() =>
    rows(Math.min(date.year, dayjs().year() - back), Math.max(date.year, dayjs().year() + ahead), 4),
  )

  const newest = useRef(date)
  newest.current = date
  // On its way from January to March a wheel passes February.
  const wanted = useRef(date.day)
  if (date.day !== Math.min(wanted.current, daysOf(date.year, date.month))) wanted.current = date.day
  const returns = useRef(0)
  const turn = (part: Partial<typeof date>) => {
    const old = newest.current
    wanted.current = part.day ?? wanted.current
    const next = { ...old, ...part }
    next.day = Math.min(wanted.current, daysOf(next.year, next.month))
    if (!part.day && next.day > old.day) returns.current++
    newest.current = next
    setDate(next)
    onChange?.([formatString(next.day, 2), formatString(next.month, 2), formatString(next.year, 4)].join('/'))
  }
  return (
    <Wheels look={look}>
      {!isHideDay && (
        <Wheel
          // Begins anew when a later day comes back with its row: `TimePicker` says why.
          key={returns.current}
          look={look}
          label="Ngày"
          items={rows(1, daysOf(date.year, date.month), 2)}
          value={date.day}
          onChange={day => turn({ day })}
        />
      )}
      <Wheel look={look} label="Tháng" items={months} value={date.month} onChange={month => turn({ month })} />
      <Wheel look={look} label="Năm" items={years} value={date.year} onChange={year => turn({ year })} />
    </Wheels>
  )
}
