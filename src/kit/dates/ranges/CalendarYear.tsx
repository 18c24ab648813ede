import { useState } from 'react'
import { dayjs } from '@/core/time/day'
import { settingApp } from '../../settingApp'
import { Wheel, Wheels } from '../Wheel'
import { createArrayData, wheelLook } from './wheelLook'

type CalendarYearProps = {
  /** Chosen first; otherwise the latest year is. */
  value?: number | string
  minYear?: number
  maxYear?: number
  onChange?: (year: number) => void
}

const look = wheelLook()

export function CalendarYear({ value, minYear, maxYear, onChange }: CalendarYearProps) {
  const [year, setYear] = useState(Number(value))
  const years = minYear && maxYear ? createArrayData(maxYear, maxYear - minYear + 1) : createArrayData(dayjs().year())
  return (
    <Wheels look={look} style={{ width: settingApp.width_30 }}>
      <Wheel
        look={look}
        label="Năm"
        items={years.map(item => ({ value: item.value, label: String(item.value) }))}
        value={year}
        onChange={next => {
          setYear(next)
          onChange?.(next)
        }}
      />
    </Wheels>
  )
}
