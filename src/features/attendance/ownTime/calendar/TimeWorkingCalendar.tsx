import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { Calendar } from '@/kit/dates/Calendar'
import { useToday } from '@/kit/dates/useToday'
import { WeekStrip } from '@/kit/dates/WeekStrip'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Sheet } from '@/kit/sheets/Sheet'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { VelmoraHr } from '@/services/hr'
import { useAppState } from '@/store'
import { CalendarHeader } from './CalendarHeader'
import { EntryCard } from './EntryCard'
import { useWeeks } from './useWeeks'
import { addWeeks, daysOfWeek, weekOf } from './weeks'

/** The own shifts, timekeepings, leaves, requests and holidays, a day at a time. */
export default function TimeWorkingCalendar() {
  const today = useToday()
  const [selected, setSelected] = useState(today)
  const [isPicking, setIsPicking] = useState(false)
  const week = weekOf(selected)
  const { days, failure, reload } = useWeeks(week)
  const departmentId = useAppState(state => state.app.colleague?.mainPosition?.departmentId)
  const places = useLoad(
    async () => (departmentId ? VelmoraHr.getIpDepartment(departmentId) : { data: [] }),
    [departmentId],
  )

  return (
    <Screen
      title="Lịch công"
      right={selected !== today && <BarText text="Hôm nay" onPress={() => setSelected(today)} />}
      tools={
        <>
          <CalendarHeader
            datesForWeek={daysOfWeek(week)}
            calendarHeaderFormat="MM"
            handleShowPicker={() => setIsPicking(true)}
          />
          <WeekStrip
            days={daysOfWeek(week)}
            selected={selected}
            isMarked={day => !!days[day]?.length}
            onSelect={setSelected}
            onTurn={weeks => setSelected(day => addWeeks(day, weeks))}
          />
        </>
      }
      isWhite
      scrolls
      onRefresh={() => Promise.all([reload(), places.reload()])}
    >
      <LoadView load={{ value: days[selected], failure, reload, isLoading: !days[selected] && !failure }}>
        {entries =>
          entries.length ? (
            entries.map(entry => (
              <EntryCard key={`${entry.kind} ${entry.record.id}`} entry={entry} places={places.value} />
            ))
          ) : (
            <StateView title="Không có lịch trong ngày này" text="Ca làm việc, chấm công và ngày nghỉ sẽ hiện ở đây." />
          )
        }
      </LoadView>
      <Sheet isOpen={isPicking} onClose={() => setIsPicking(false)} title="Chọn ngày" pull="top">
        <Calendar
          selectedDay={selected}
          onChange={day => {
            setSelected(day)
            setIsPicking(false)
          }}
        />
      </Sheet>
    </Screen>
  )
}
