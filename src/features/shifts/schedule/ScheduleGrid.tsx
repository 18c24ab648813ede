import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Text } from '@/kit/text/Text'
import { DaysGrid } from '@/kit/timeGrid/DaysGrid'
import type { FrameExtras } from '@/kit/timeGrid/GridFrame'
import { commonStyle } from '@/kit/tokens'
import { getTypeNameHolidayAndLeave } from '@/services/hr/attendance/schedule'
import type { WorkingArea, WorkingWindow } from '@/services/hr/shifts/schedule'
import { eventLook } from '../shared/eventLook'
import type { ScheduleEvent } from '../shared/scheduleEvent'
import { gridWindow } from '../shared/scheduleSettings'
import { scheduleWindow } from './scheduleDays'

type ScheduleGridProps = FrameExtras & {
  events: ScheduleEvent[]
  holidayAndLeave: ScheduleEvent[]
  areas?: WorkingArea[]
  window?: WorkingWindow
  numberOfDays: 3 | 7
  date: string
  onDateChange: (day: string) => void
}

/** The schedule on the time grid. Leaves and holidays stand under the titles of their days. */
export function ScheduleGrid({ events, holidayAndLeave, areas, window, ...grid }: ScheduleGridProps) {
  const timed = useMemo(() => events.filter(event => !holidayAndLeave.includes(event)), [events, holidayAndLeave])
  const { from, to } = scheduleWindow(Date.now())
  const allDay = (day: string) =>
    holidayAndLeave
      .filter(
        ({ startDate, endDate }) =>
          dayjs(startDate).isSame(day, 'day') || (dayjs(startDate).isBefore(day) && dayjs(endDate).isAfter(day)),
      )
      .map(({ key, type, color }) => {
        const { text, color: ink } = getTypeNameHolidayAndLeave(type)
        return (
          <View key={key} style={[styles.chip, { backgroundColor: color }]}>
            <Text
              style={[styles.text, { color: ink }]}
              text={type === 'holiday' ? text : `Phép ${text.toLowerCase()}`}
            />
          </View>
        )
      })
  return (
    <DaysGrid
      {...grid}
      {...eventLook(areas, { isNarrow: grid.numberOfDays === 7 })}
      events={timed}
      minDate={from}
      maxDate={to}
      {...gridWindow(window)}
      timeStep={60}
      showNowLine
      renderAllDay={allDay}
    />
  )
}

const styles = StyleSheet.create({
  chip: { borderRadius: 4, paddingVertical: 1 },
  text: { ...commonStyle.caption_10_Regular, textAlign: 'center' },
})
