import { useEffect, useRef, useState } from 'react'
import { getValue2Digit } from '@/core/time/calendarTexts'
import { dayjs } from '@/core/time/day'
import { settingApp } from '../../settingApp'
import { Wheel, Wheels } from '../Wheel'
import { allowed, type DateLimits, type DateParts, offered } from './dateWheels'
import { ECalendarKey, wheelLook } from './wheelLook'

type Column = keyof DateParts
type PickerWheelDayProps = DateLimits & {
  valueYear?: number | string
  valueMonth?: number | string
  valueDay?: number | string
  /** Hears of the column that was turned, and of others that had to follow it. */
  onChange?: (value: number, key: Column) => void
  /** Every row is there from the start. */
  initialNumToRender?: number
}

const look = wheelLook()
const columns = {
  day: { label: 'Ngày', text: getValue2Digit },
  month: { label: 'Tháng', text: (month: number) => `Tháng ${month}` },
  year: { label: 'Năm', text: String },
}

/** Wheels for a date, or for the columns of it that are asked for. */
export const dateWheels = (shown: Column[]) =>
  function DateWheels({ valueYear, valueMonth, valueDay, onChange, ...limits }: PickerWheelDayProps) {
    const given = {
      year: Number(valueYear) || dayjs().year(),
      month: Number(valueMonth) || 1,
      day: Number(valueDay) || 1,
    }
    const [date, setDate] = useState(() => allowed(given, limits))
    const newest = useRef(date)
    newest.current = date
    // As in `WheelCalendar`.
    const wanted = useRef(date.day)
    const returns = useRef(0)
    const report = (next: DateParts, old: DateParts) => {
      for (const column of shown) if (next[column] !== old[column]) onChange?.(next[column], column)
    }
    // The owner keeps what it gave until it hears otherwise.
    useEffect(() => report(date, given), [])

    const values = offered(date, limits)
    return (
      <Wheels look={look} style={{ width: settingApp.width_30 }}>
        {shown.map(column => (
          <Wheel
            // Begins anew when rows come in above: `TimePicker` says why.
            key={`${column} ${values[column][0]} ${column === 'day' && returns.current}`}
            look={look}
            label={columns[column].label}
            items={values[column].map(value => ({ value, label: columns[column].text(value) }))}
            value={date[column]}
            onChange={value => {
              const old = newest.current
              if (column === 'day') wanted.current = value
              const next = allowed({ ...old, day: wanted.current, [column]: value }, limits)
              if (column !== 'day' && next.day > old.day) returns.current++
              newest.current = next
              setDate(next)
              report(next, old)
            }}
          />
        ))}
      </Wheels>
    )
  }

export const PickerWheelDay = dateWheels([ECalendarKey.day, ECalendarKey.month, ECalendarKey.year])
