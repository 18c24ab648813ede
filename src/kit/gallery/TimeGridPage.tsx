/*
 * Shows sample meetings in an hour grid of three or seven days. The grid reports date changes and
 * presses; the page feeds the date back and puts the last press in the title.
 */
import { useState } from 'react'
import { dayjs } from '@/core/time/day'
import { Screen } from '../page/Screen'
import { SegmentedBar } from '../page/SegmentedBar'
import { DaysGrid } from '../timeGrid/DaysGrid'
import { createFixedWeekDate, getCurrentMonth } from '../timeGrid/days'
import { colors } from '../tokens'

const meeting = (description: string, day: number, from: number, hours: number, color: string) => {
  const startDate = dayjs().startOf('day').add(day, 'day').hour(from)
  // Dayjs values are immutable, so adding hours leaves `startDate` alone. Starting at 22 for 8
  // hours ends at 6 the next morning, which tests an event across midnight.
  return { description, color, startDate, endDate: startDate.add(hours, 'hour') }
}

/**
 * Built once when the module loads, so day 0 is the day of loading. The first two meetings overlap
 * from 11 to 12.
 */
const events = [
  meeting('Họp giao ban', 0, 8, 4, colors.blue),
  meeting('Phỏng vấn', 0, 11, 2, colors.purple70),
  meeting('Đào tạo', 1, 9, 1.5, colors.green70),
  meeting('Kiểm kê đêm', 1, 22, 8, colors.orange80),
  meeting('Tổng kết', 7, 14, 3, colors.blue),
  {
    description: 'Họp cuối tuần',
    color: colors.green70,
    startDate: createFixedWeekDate(5, 16),
    endDate: createFixedWeekDate(5, 17, 30),
  },
]

/**
 * `as const` keeps the keys as 3 and 7, matching the state's type.
 */
const tabs = [
  { key: 3, title: '3 ngày' },
  { key: 7, title: 'Tuần' },
] as const

export default function TimeGridPage() {
  const [numberOfDays, setNumberOfDays] = useState<3 | 7>(3)
  const [date, setDate] = useState(() => dayjs().format())
  // While undefined, the title shows the month of `date`; after a press it keeps the pressed item.
  const [chosen, setChosen] = useState<string>()
  return (
    <Screen
      title={chosen ?? `Lưới giờ, ${getCurrentMonth(date)}`}
      isWhite
      tools={
        <SegmentedBar tabs={tabs} value={numberOfDays} onChange={setNumberOfDays} style={{ marginHorizontal: 16 }} />
      }
    >
      <DaysGrid
        events={events}
        numberOfDays={numberOfDays}
        date={date}
        onDateChange={setDate}
        dateTimerStart={dayjs().hour(7).minute(0)}
        dateTimerEnd={dayjs().hour(22).minute(0)}
        showNowLine
        onEventPress={event => setChosen(event.description)}
        onEventLongPress={event => setChosen(`Giữ: ${event.description}`)}
        onCellPress={time => setChosen(dayjs(time).format('HH:mm DD/MM'))}
      />
    </Screen>
  )
}
