import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { BarButton } from '@/kit/page/TopBar'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { daysOfPage } from '@/kit/timeGrid/days'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { Resource } from '@/services/ic/booking'
import { type DataTime, newTime } from '../bookingTime'
import { Bottom } from './Bottom'
import { Bt_Sheet_Main } from './Bt_Sheet_Main'
import { CalendaDay } from './CalendaDay'
import { CalendaMonth } from './CalendaMonth'
import { CalendaWeek } from './CalendaWeek'
import { keepResource, loadResources, noResources, resourceOf } from './resources'

const views = [
  { key: 'week', title: 'Tuần' },
  { key: 'day', title: 'Ngày' },
] as const

const unchosen = {
  title: 'Bạn muốn xem lịch của tài nguyên nào?',
  text: 'Phòng họp, xe và thiết bị dùng chung của công ty sẽ hiện ở đây.',
}
const nothing = { ...unchosen, title: noResources }
const gone = {
  title: 'Không tìm thấy tài nguyên này',
  text: 'Tài nguyên có thể đã bị xóa hoặc thuộc công ty khác. Bạn có thể chọn tài nguyên khác.',
}

const today = () => dayjs().format('YYYY-MM-DD')

/** The bookings of one resource, by weeks or by days. */
export default function Booking({ route: { params } }: ScreenProps<'Booking'>) {
  const load = useLoad(loadResources, [])
  const [chosen, setChosen] = useState<Resource>()
  const { types = [], last } = load.value ?? {}
  const linkedId = params?.resourceId
  const itemSelect = chosen ?? (linkedId ? resourceOf(types, linkedId) : last)
  const [view, setView] = useState<'week' | 'day'>('week')
  const [date, setDate] = useState(params?.date ?? today)
  const [opened, setOpened] = useState<'month' | 'resource'>()
  const close = () => setOpened(undefined)

  const show = (resource: Resource, day: string) => {
    setChosen(resource)
    setDate(day)
    keepResource(resource)
  }
  const book = (dataTime: DataTime) => open('CreateNewEvent', { dataTime, itemSelect, onBooked: show })
  /** A week is named by its Monday, but back in this one today counts. */
  const turnWeek = (monday: string) => setDate(daysOfPage(monday, 7).includes(today()) ? today() : monday)

  return (
    <Screen
      title="Đặt tài nguyên"
      isWhite
      right={
        <>
          <BarButton icon="calendar" aria-label="Chọn ngày" onPress={() => setOpened('month')} />
          <BarButton icon="plus" aria-label="Đặt lịch mới" onPress={() => book(newTime(date))} />
        </>
      }
      tools={
        itemSelect && (
          <View style={styles.tools}>
            <Pressable onPress={() => setOpened('resource')} style={styles.resource}>
              <Text preset="App/Body/14 - Semi Bold" numberOfLines={2} style={styles.name} text={itemSelect.name} />
              <Icon name="chevron_down" size={20} color={colors.labels.tertiary} />
            </Pressable>
            <SegmentedBar tabs={views} value={view} onChange={setView} style={styles.views} />
          </View>
        )
      }
    >
      <View style={styles.calendar}>
        <LoadView load={load}>
          {({ types }) =>
            !itemSelect ? (
              <StateView {...(!types.length ? nothing : linkedId ? gone : unchosen)}>
                {types.length > 0 && <Button text="Chọn tài nguyên" onPress={() => setOpened('resource')} />}
              </StateView>
            ) : view === 'week' ? (
              <CalendaWeek itemSelect={itemSelect} date={date} onDateChange={turnWeek} onBook={book} />
            ) : (
              <CalendaDay
                itemSelect={itemSelect}
                date={date}
                onDateChange={setDate}
                onOpenMonth={() => setOpened('month')}
              />
            )
          }
        </LoadView>
      </View>
      <Bottom hasResource={!!itemSelect} actionLeft={() => setOpened('resource')} setGoDate={setDate} />
      <CalendaMonth visible={opened === 'month'} onClose={close} date={date} setGoDate={setDate} />
      <Bt_Sheet_Main
        isOpen={opened === 'resource'}
        onClose={close}
        load={load}
        chosen={itemSelect}
        onChoose={resource => show(resource, today())}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  tools: {
    ...commonStyle.rowCenter,
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  resource: { ...commonStyle.rowCenter, flex: 1, gap: 4, minHeight: 48 },
  name: { flexShrink: 1 },
  views: { width: 124 },
  calendar: { flex: 1 },
})
