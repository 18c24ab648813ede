import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { dayjs, isoDay } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Calendar } from '@/kit/dates/Calendar'
import { Icon } from '@/kit/icons/Icon'
import { Refresh } from '@/kit/lists/Refresh'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { openPlace } from '@/navigation/openPlace'
import type { RouteName } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import {
  TypeCalendarList,
  TypeCalendarSeven,
  TypeCalendarThree,
  TypeOptionWorkName,
} from '@/services/hr/attendance/schedule'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { personalEvents } from '../shared/buildEvents'
import { ModalNoteShift } from '../shared/ModalNoteShift'
import { loadScheduleSettings } from '../shared/scheduleSettings'
import { useRequestOptions } from '../shared/useRequestOptions'
import { type CalendarView, ViewSheet } from '../shared/ViewSheet'
import { BoxComingShift } from './BoxComingShift'
import { ScheduleCalendar } from './ScheduleCalendar'
import { ScheduleGrid } from './ScheduleGrid'
import { refusalOf, scheduleWindow } from './scheduleDays'

const views: { value: CalendarView }[] = [
  { value: TypeCalendarList },
  { value: TypeCalendarThree },
  { value: TypeCalendarSeven },
]
const [checkInName, , , leaveName, legendName] = TypeOptionWorkName

async function getData() {
  const { from, to } = scheduleWindow(Date.now())
  const [answer, { places, areas, window }] = await Promise.all([
    VelmoraHr.getShift_personal_timeworking_mobile(from.toISOString(), to.toISOString()),
    loadScheduleSettings(),
  ])
  return { data: { ...personalEvents(dataOf(answer), places), areas, window } }
}

export default function PersonalSchedule() {
  const schedule = useLoad(getData, [])
  const requests = useRequestOptions()
  const [view, setView] = useState<CalendarView>(TypeCalendarList)
  const [wanted, setWanted] = useState(() => ({ day: isoDay() }))
  const [currentDate, setCurrentDate] = useState(wanted.day)
  const [sheet, setSheet] = useState<'date' | 'view' | 'actions' | 'legend'>()
  const opening = (name: typeof sheet) => ({ isOpen: sheet === name, onClose: () => setSheet(undefined) })

  useSignal(actions.handleReloadRPZKRegister, schedule.reload)
  useSignal(actions.handleReloadRPZKShiftRequest, schedule.reload)
  // Clocking in and asking for leave send no signal to the schedule.
  const mayHaveChanged = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (mayHaveChanged.current) schedule.reload()
      mayHaveChanged.current = false
    }, []),
  )
  const visit = (route: RouteName) => () => {
    mayHaveChanged.current = true
    openPlace({ route })
  }

  const goTo = (day: string) => {
    setWanted({ day })
    setCurrentDate(day)
  }
  const handleOnchangeDate = (day: string) => {
    const now = dayjs()
    // A picked day has the present time, as the ends of the window do.
    const refusal = refusalOf(dayjs(day).add(now.diff(now.startOf('day')), 'millisecond'), now)
    if (refusal) return ToastShow('error', refusal)
    setSheet(undefined)
    const isListed = day === isoDay() || schedule.value?.events.some(({ startDate }) => isoDay(startDate) === day)
    if (view !== TypeCalendarList || isListed) return goTo(day)
    setWanted({ day })
    ToastShow('info', `Không có lịch nào bắt đầu vào ngày ${dayjs(day).format('L')}.`)
  }
  /** Without a connection the requests have failed too. */
  const reload = async () => {
    await Promise.all([schedule.reload(), requests.reload()])
  }
  const refreshControl = <Refresh refreshing={schedule.isLoading} onRefresh={reload} />

  return (
    <Screen
      isWhite
      title="Lịch làm việc của tôi"
      right={<BarButton icon="plus" aria-label="Thao tác" onPress={() => setSheet('actions')} />}
      tools={
        <View style={styles.tools}>
          <Pressable onPress={() => setSheet('date')} style={styles.month}>
            <Text preset="App/Heading/H3" text={dayjs(currentDate).format('[Tháng] M/YYYY')} />
            <Icon name="chevron_down" color={colors.labels.tertiary} />
          </Pressable>
          <Button
            text="Hôm nay"
            size="32"
            hierarchy="secondary-gray"
            style={styles.button}
            onPress={() => goTo(isoDay())}
          />
          <Button
            text={view}
            size="32"
            hierarchy="secondary-gray"
            style={styles.button}
            onPress={() => setSheet('view')}
          />
        </View>
      }
    >
      <LoadView load={{ ...schedule, reload }}>
        {({ events, areas, ...rest }) => (
          <>
            {view === TypeCalendarList ? (
              <ScheduleCalendar
                events={events}
                areas={areas}
                wanted={wanted}
                onDayShown={setCurrentDate}
                refreshControl={refreshControl}
              />
            ) : (
              <ScheduleGrid
                {...rest}
                events={events}
                areas={areas}
                numberOfDays={view === TypeCalendarSeven ? 7 : 3}
                date={wanted.day}
                onDateChange={goTo}
                onHelp={() => setSheet('legend')}
                refreshControl={refreshControl}
              />
            )}
            <BoxComingShift events={events} onCheckIn={visit('CheckInV2')} />
          </>
        )}
      </LoadView>
      <Sheet {...opening('date')} title="Chọn ngày" pull="top">
        <Calendar selectedDay={wanted.day} initialMonth={currentDate} onChange={handleOnchangeDate} />
      </Sheet>
      <ViewSheet
        {...opening('view')}
        views={views}
        view={view}
        onChoose={next => {
          setView(next)
          if (next !== view) setCurrentDate(wanted.day)
        }}
      />
      <OptionSheet
        {...opening('actions')}
        options={[
          { title: checkInName, icon: 'clock_check', onPress: visit('CheckInV2') },
          ...requests.options,
          { title: leaveName, icon: 'calendar_minus', onPress: visit('CreateLeaves') },
          { title: legendName, icon: 'palette', onPress: () => setSheet('legend') },
        ]}
      />
      <ModalNoteShift {...opening('legend')} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  tools: {
    ...commonStyle.rowCenter,
    flexWrap: 'wrap',
    columnGap: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  month: { ...commonStyle.rowCenter, flexGrow: 1, gap: 4, minHeight: 48 },
  // Large text brings them into a line of their own.
  button: { marginVertical: 8 },
})
