import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { allOf, answerOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { isRenewal } from '@/core/load/useRenewal'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { MonthIncome } from '@/services/hr/salary'
import { openSalary } from '../../openSalary'
import { formatMoney } from '../money'
import { ItemSalary } from '../pieces/items'
import { mainStyles } from '../pieces/Money'
import { NoDataField, NoDataIconType, NoDataSalary } from '../pieces/noData'
import { TotalDashboard } from '../pieces/TotalDashboard'
import { openMonth } from './links'
import { MonthBars } from './MonthBars'
import { RangeChip } from './RangeTabs'
import { type DashboardFilter, EFilterDashboard, filterMonths, getYearNow } from './ranges'
import { getSalarySetting, useGetSalaryPeriods, useLimits } from './salaryState'

const CalendarMonthYear = lazily(() => import('../pieces/CalendarMonthYear'))

const shortcuts: { icon: IconName; content: string; onPress: () => void }[] = [
  { icon: 'receipt', content: 'Phiếu lương', onPress: openSalary },
  { icon: 'trophy', content: 'Điểm thưởng', onPress: () => open('BonusList') },
  { icon: 'bar_chart_square', content: 'Thống kê', onPress: () => open('MonthSalaryDetail') },
  { icon: 'help_circle', content: 'Cách tính', onPress: () => open('FormulaSalary') },
]

const currentIncome = async () => ({ data: { current: answerOf(await VelmoraHr.getMeCurrentIncome()).data } })

export default function DashboardPersonalSalary() {
  const income = useLoad(() => allOf({ running: currentIncome(), months: VelmoraHr.getMeMonthIncomes() }), [])
  useGetSalaryPeriods()
  useEffect(() => void getSalarySetting(), [])
  const reload = async () => void (await Promise.all([income.reload(), isRenewal() || getSalarySetting()]))
  return (
    <Screen title="Thu nhập và điểm thưởng" scrolls onRefresh={reload} isWhite={!income.value}>
      <LoadView load={{ ...income, reload }}>
        {({ running: { current }, months }) => (
          <>
            <Pressable disabled={!current} onPress={() => current && openMonth(current)} style={styles.current}>
              <TotalDashboard currentIncomes={current ?? undefined} />
            </Pressable>
            <View style={[mainStyles.card, styles.shortcuts]}>
              {shortcuts.map(({ icon, content, onPress }) => (
                <Pressable key={content} onPress={onPress} style={styles.shortcut}>
                  <View style={styles.icon}>
                    <Icon name={icon} size={22} color={colors.blue} />
                  </View>
                  <Text preset="App/Caption/12 - Regular" style={styles.centred} text={content} />
                </Pressable>
              ))}
            </View>
            {months.length ? (
              <Months months={months} />
            ) : (
              <NoDataSalary
                iconType={NoDataIconType.Dashboard}
                content="Thu nhập các tháng sẽ hiện ở đây sau kỳ lương đầu tiên"
              />
            )}
          </>
        )}
      </LoadView>
    </Screen>
  )
}

function Months({ months }: { months: MonthIncome[] }) {
  const [filter, setFilter] = useState<DashboardFilter>(EFilterDashboard.SixMonth)
  const [year, setYear] = useState(getYearNow)
  const [isChoosing, setIsChoosing] = useState(false)
  const limits = useLimits()
  const shown = filterMonths(months, filter, year)
  const chooseYear = (chosen: number) => {
    setYear(chosen)
    setFilter(EFilterDashboard.ByYear)
    setIsChoosing(false)
  }
  const chip = (title: string, own: DashboardFilter) => (
    <RangeChip title={title} isChosen={filter === own} onPress={() => setFilter(own)} />
  )
  return (
    <>
      <View style={mainStyles.card}>
        <Text role="heading" preset="App/Heading/H3" style={styles.heading} text="Thu nhập các tháng" />
        <View style={styles.filters}>
          {chip('6 tháng', EFilterDashboard.SixMonth)}
          {chip('Tất cả', EFilterDashboard.All)}
          <RangeChip
            title={`Năm ${year}`}
            hasCalendar
            isChosen={filter === EFilterDashboard.ByYear}
            onPress={() => setIsChoosing(true)}
          />
        </View>
        <MonthBars months={shown} />
        {shown.map((row, index) => (
          <ItemSalary
            key={row.salaryPeriodId}
            date={row.month}
            money={formatMoney(Number(row.total).toFixed(2))}
            isHideBorderBottom={index === shown.length - 1}
            onPressItem={() => openMonth(row)}
          />
        ))}
      </View>
      {!shown.length && <NoDataField content={`Chưa có kỳ lương nào kết thúc trong năm ${year}`} />}
      {isChoosing && (
        <CalendarMonthYear
          {...limits}
          isVisible
          type="year"
          yearValue={year}
          onChangeData={chooseYear}
          onClose={() => setIsChoosing(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  current: { marginHorizontal: 16, marginBottom: 12 },
  shortcuts: { flexDirection: 'row', paddingHorizontal: 4, paddingVertical: 12 },
  shortcut: { flex: 1, alignItems: 'center', gap: 6 },
  icon: { ...commonStyle.center, width: 44, height: 44, borderRadius: 14, backgroundColor: colors.blue10 },
  centred: { textAlign: 'center' },
  heading: { paddingTop: 16 },
  filters: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingVertical: 8 },
})
