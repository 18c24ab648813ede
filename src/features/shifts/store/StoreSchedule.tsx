import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { useLoad } from '@/core/load/useLoad'
import { dayNames } from '@/core/time/calendarTexts'
import { dayjs } from '@/core/time/day'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Calendar } from '@/kit/dates/Calendar'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { DATE_STR_FORMAT, daysOfPage, daysText } from '@/kit/timeGrid/days'
import { RULE_COLOR } from '@/kit/timeGrid/geometry'
import { PageBar } from '@/kit/timeGrid/PageBar'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { TypeCalendarList, TypeCalendarSeven } from '@/services/hr/attendance/schedule'
import { useAppState } from '@/store'
import { ModalNoteShift } from '../shared/ModalNoteShift'
import { useRequestOptions } from '../shared/useRequestOptions'
import { type CalendarView, ViewSheet } from '../shared/ViewSheet'
import { StoreGrid } from './StoreGrid'

const views: { value: CalendarView; title: string }[] = [
  { value: TypeCalendarList, title: 'Ngày' },
  { value: TypeCalendarSeven, title: 'Tuần' },
]
const today = () => dayjs().format(DATE_STR_FORMAT)

/** The user's own store, and those whose work they approve. */
function useStores() {
  const position = useAppState(state => state.app.colleague?.mainPosition)
  const approved = useLoad(VelmoraHr.getApproveDepartments, [])
  const own = position?.departmentId ? [{ id: position.departmentId, name: position.departmentName ?? '' }] : []
  const others = approved.value?.filter(({ id }) => !isSameId(id, position?.departmentId)) ?? []
  return { stores: [...own, ...others], approved }
}

export default function StoreSchedule({ route: { params } }: ScreenProps<'rpzkStoreSchedule'>) {
  const { stores, approved } = useStores()
  const requests = useRequestOptions()
  const [chosenId, setChosenId] = useState(params?.departmentId)
  const [date, setDate] = useState(today)
  const [view, setView] = useState<CalendarView>(TypeCalendarList)
  const [sheet, setSheet] = useState<'store' | 'date' | 'view' | 'requests' | 'legend'>()
  const opening = (name: typeof sheet) => ({ isOpen: sheet === name, onClose: () => setSheet(undefined) })

  const departmentId = chosenId ?? stores[0]?.id
  const store = stores.find(({ id }) => isSameId(id, departmentId))
  const hasOthers = stores.some(other => other !== store)
  const isWeek = view === TypeCalendarSeven
  const days = daysOfPage(date, isWeek ? 7 : 1)
  const unit = isWeek ? 'Tuần' : 'Ngày'
  const turn = (by: number) =>
    setDate(
      dayjs(date)
        .add(by * days.length, 'day')
        .format(DATE_STR_FORMAT),
    )

  return (
    <Screen
      isWhite
      title="Lịch làm việc cửa hàng"
      right={
        requests.options.some(Boolean) && (
          <BarButton icon="plus" aria-label="Thao tác" onPress={() => setSheet('requests')} />
        )
      }
      tools={
        <View style={styles.tools}>
          <View style={styles.row}>
            {hasOthers ? (
              <Pressable onPress={() => setSheet('store')} style={[styles.picker, styles.store]}>
                <StoreName name={store?.name} />
                <Icon name="chevron_down" color={colors.labels.tertiary} />
              </Pressable>
            ) : (
              <View style={[styles.picker, styles.store]}>
                <StoreName name={store?.name} />
              </View>
            )}
            <Button text="Hôm nay" size="32" hierarchy="secondary-gray" onPress={() => setDate(today())} />
            <Button text={unit} size="32" hierarchy="secondary-gray" onPress={() => setSheet('view')} />
          </View>
          <PageBar unit={unit} onTurn={turn}>
            <Pressable onPress={() => setSheet('date')} style={styles.picker}>
              <Text
                preset="App/Body/14 - Semi Bold"
                text={isWeek ? daysText(days) : `${dayNames[dayjs(date).day()]}, ${daysText(days)}`}
              />
              <Icon name="chevron_down" color={colors.labels.tertiary} />
            </Pressable>
          </PageBar>
        </View>
      }
    >
      {departmentId ? (
        <StoreGrid
          key={departmentId}
          departmentId={departmentId}
          day={days[0]!}
          isWeek={isWeek}
          onReload={() => Promise.all([approved.reload(), requests.reload()])}
          onHelp={() => setSheet('legend')}
        />
      ) : (
        <LoadView load={approved}>
          {() => (
            <StateView
              title="Bạn chưa thuộc cửa hàng nào"
              text="Lịch sẽ hiện ở đây khi bạn được xếp vào một cửa hàng."
            />
          )}
        </LoadView>
      )}
      <ChoiceSheet
        {...opening('store')}
        title="Chọn cửa hàng"
        items={stores}
        chosen={store}
        onChoose={({ id }) => setChosenId(id)}
      />
      <Sheet {...opening('date')} title="Chọn ngày" pull="top">
        <Calendar
          selectedDay={date}
          onChange={day => {
            setDate(day)
            setSheet(undefined)
          }}
        />
      </Sheet>
      <ViewSheet {...opening('view')} views={views} view={view} onChoose={setView} />
      <OptionSheet {...opening('requests')} options={requests.options} />
      <ModalNoteShift {...opening('legend')} />
    </Screen>
  )
}

const StoreName = ({ name }: { name?: string }) => (
  <Text preset="App/Body/14 - Semi Bold" numberOfLines={2} style={styles.name} text={name || 'Cửa hàng'} />
)

const styles = StyleSheet.create({
  tools: { borderBottomWidth: 1, borderBottomColor: RULE_COLOR },
  row: { ...commonStyle.rowCenter, gap: 8, paddingHorizontal: 16 },
  picker: { ...commonStyle.rowCenter, gap: 4, minHeight: 44 },
  store: { flex: 1 },
  name: { flexShrink: 1 },
})
