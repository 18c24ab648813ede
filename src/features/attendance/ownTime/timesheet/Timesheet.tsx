/*
 * Loads and shows the user's own timesheet for the previous or the current salary period. One load
 * settles the tab, derives the period from the salary settings and fetches records and totals; its
 * result feeds the Summary and, grouped by day and filtered, the list of DayCards. The status
 * filter works on the loaded records without a new request, whereas a change of tab loads again.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny, dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Chip } from '@/kit/labels/Chip'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { TopTabs } from '@/kit/page/TopTabs'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { isRPZK } from '@/services/askedAhead'
import { VelmoraHr } from '@/services/hr'
import { DayCard } from './DayCard'
import { type DayGroup, dayGroups, statusOptions } from './dayGroups'
import { Summary } from './Summary'
import { ETab, periodOfTab } from './salaryPeriod'

const tabs = [
  { key: ETab.previous, title: 'Kỳ lương trước' },
  { key: ETab.current, title: 'Kỳ lương này' },
]
/**
 * Defined outside the component, so the list gets the same renderItem on every render.
 */
const drawDay = (group: DayGroup) => <DayCard item={group} />

/** The own timekeepings and leaves of one salary period. */
export default function Timesheet({ route: { params } }: ScreenProps<'Timesheet'>) {
  // Stays undefined until a tab is pressed; until then the load picks the tab itself.
  const [chosenTab, setTab] = useState<ETab>()
  const [filter, setFilter] = useState<typeof statusOptions>([])
  const [isFiltering, setIsFiltering] = useState(false)
  // Holds the promise and not its result, so loads that overlap share one request for the
  // settings.
  const settings = useRef<Promise<{ beginSalaryPeriod?: number } | undefined>>(undefined)
  const sheet = useLoad(async () => {
    settings.current ??= dataIfAny(VelmoraHr.getSalarySettings())
    const known = await settings.current
    // Calendar months stand in for now; the next load asks again.
    if (!known) settings.current = undefined
    // The days are compared as text, which orders them rightly only if params.day is an ISO day
    // like fromDate. If the current period begins on the 1st, a day in the month before opens the
    // previous tab.
    const isBefore = !!params?.day && params.day < periodOfTab(ETab.current, known?.beginSalaryPeriod).fromDate
    const tab = chosenTab ?? (isBefore ? ETab.previous : ETab.current)
    const period = periodOfTab(tab, known?.beginSalaryPeriod)
    // Records and totals are requested together for the same period. Totals may come back
    // undefined, and Summary then says so while the rest still shows.
    const [records, totals] = await Promise.all([
      VelmoraHr.getTimesheet(period),
      dataIfAny(VelmoraHr.gettotaltimeworking(period)),
    ])
    return { data: { tab, period, records: dataOf(records), totals } }
  }, [chosenTab, params])
  // A pressed tab comes first, so the tab bar follows the press before its load has ended.
  const tab = chosenTab ?? sheet.value?.tab ?? ETab.current
  // Keeps the same group objects until the data or the filter changes, which lets the memoized
  // DayCard skip other renders, such as opening the filter sheet.
  const days = useMemo(
    () =>
      sheet.value &&
      dayGroups(
        sheet.value.records,
        filter.map(({ id }) => id),
      ),
    [sheet.value, filter],
  )

  // Starts loading early what askForWork reads with get() at the moment of the press.
  useEffect(() => {
    isRPZK.load()
  }, [])
  // A record that has just been asked for waits in the timesheet too.
  const hasAsked = useRef(false)
  // This runs on the first focus too, when the flag is still false, so opening the screen doesn't
  // load twice. useCallback keeps the effect from running again on each render while the screen
  // has focus.
  useFocusEffect(
    useCallback(() => {
      if (hasAsked.current) sheet.reload()
      hasAsked.current = false
    }, []),
  )
  const askForWork = () => {
    hasAsked.current = true
    open(isRPZK.get() ? 'rpzk_createNewWorks' : 'CreateWork')
  }
  // Pressing the tab already shown refreshes it and keeps the filter. Moving to the other one
  // clears the filter, and the new chosenTab makes useLoad run again.
  const changeTab = (next: ETab) => {
    if (next === tab) return sheet.reload()
    setFilter([])
    setTab(next)
  }

  // The list takes the load's state but with the day groups as its value. The header depends on
  // sheet.value alone, so the Summary and the filter chips stay when the filter matches no day,
  // and the counts cover all records.
  return (
    <Screen
      title="Bảng công"
      right={
        <BarButton
          icon="settings_04"
          aria-label="Bộ lọc"
          color={filter.length ? colors.blue : undefined}
          onPress={() => setIsFiltering(true)}
        />
      }
      tools={<TopTabs tabs={tabs} value={tab} onChange={changeTab} />}
      footer={<Button text="Yêu cầu tạo công" onPress={askForWork} />}
    >
      <PagedList
        list={{ ...sheet, value: days }}
        keyOf={group => group.date}
        renderItem={drawDay}
        firstCount={1}
        header={
          sheet.value && (
            <>
              <Summary {...sheet.value} />
              {filter.length > 0 && (
                <View style={styles.chips}>
                  {filter.map(option => (
                    <Chip
                      key={option.id}
                      state="active"
                      text={option.name}
                      iconSuffix="x_close"
                      onPress={() => setFilter(old => old.filter(one => one !== option))}
                    />
                  ))}
                </View>
              )}
            </>
          )
        }
        emptyText={filter.length ? 'Không có ngày công phù hợp' : 'Chưa có ngày công trong kỳ này'}
        emptyHint={filter.length ? 'Hãy thử bỏ bớt bộ lọc.' : 'Các lần chấm công và ngày nghỉ của bạn sẽ hiện ở đây.'}
      />
      <ChoiceSheet
        isMultiple
        title="Lọc theo trạng thái"
        isOpen={isFiltering}
        onClose={() => setIsFiltering(false)}
        items={statusOptions}
        chosen={filter}
        onChoose={setFilter}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
})
