import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { EndSpace } from '@/kit/page/EndSpace'
import { Fact, Facts } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { formatMoney, sumOf } from '../money'
import type { YearMonth } from '../pieces/CalendarMonthYear'
import { ItemSalary, ItemTotalMoney } from '../pieces/items'
import { mainStyles } from '../pieces/Money'
import { NoDataIconType, NoDataSalary } from '../pieces/noData'
import { openMonth } from './links'
import { MonthBars } from './MonthBars'
import { MonthView } from './MonthView'
import { RangeChip, RangeTabs } from './RangeTabs'
import { changeOf, monthOfPeriod } from './ranges'
import { useLimits } from './salaryState'

const CalendarMonthYear = lazily(() => import('../pieces/CalendarMonthYear'))

const ERange = { month: 1, custom: 2 }

/** The last twelve months side by side, or one period in full. */
export default function MonthSalaryDetail({ route }: ScreenProps<'MonthSalaryDetail'>) {
  const { isCustomParam, salaryPeriodId, fromDate } = route.params ?? {}
  const [range, setRange] = useState(isCustomParam ? ERange.custom : ERange.month)
  const [picked, setPicked] = useState<string>()
  const [isChoosing, setIsChoosing] = useState(false)
  const limits = useLimits()

  const opened = fromDate ? monthOfPeriod(fromDate) : dayjs()
  const month = picked ? dayjs(picked) : opened
  const which = picked || !salaryPeriodId ? { month: month.format('YYYY-MM') } : { salaryPeriodId }
  const choose = (choice: YearMonth) => {
    setPicked(`${choice.year}-${String(choice.month).padStart(2, '0')}-01`)
    setRange(ERange.custom)
    setIsChoosing(false)
  }
  const tools = (
    <RangeTabs onCalendar={() => setIsChoosing(true)}>
      <RangeChip title="12 tháng gần nhất" isChosen={range === ERange.month} onPress={() => setRange(ERange.month)} />
      <RangeChip
        title="Tùy chỉnh"
        isChosen={range === ERange.custom}
        onPress={() => (range === ERange.month && (picked || fromDate) ? setRange(ERange.custom) : setIsChoosing(true))}
      />
    </RangeTabs>
  )
  return (
    <Screen title="Chi tiết thu nhập" tools={tools}>
      <ScrollView key={`${range}-${picked}`} contentContainerStyle={styles.content}>
        {range === ERange.month ? <TwelveMonths /> : <OneMonth {...which} />}
        <EndSpace />
      </ScrollView>
      {isChoosing && (
        <CalendarMonthYear
          {...limits}
          // The period from 26 December is called January already.
          maxYear={Math.max(limits.maxYear, opened.year())}
          isVisible
          type="yearMonth"
          yearValue={month.year()}
          monthValue={month.month() + 1}
          onChangeData={choose}
          onClose={() => setIsChoosing(false)}
        />
      )}
    </Screen>
  )
}

function OneMonth(which: { salaryPeriodId?: Id; month?: string }) {
  const salary = useLoad(() => VelmoraHr.getMeMonthSalary(which), [which.salaryPeriodId, which.month])
  return (
    <LoadView load={salary}>
      {value =>
        value.groups?.length ? (
          <MonthView salary={value} />
        ) : (
          <NoDataSalary
            iconType={NoDataIconType.Detail}
            content={`${value.month || 'Kỳ này'} chưa có dữ liệu về thu nhập`}
          />
        )
      }
    </LoadView>
  )
}

function TwelveMonths() {
  const incomes = useLoad(() => VelmoraHr.getMeMonthIncomes(), [])
  return (
    <LoadView load={incomes}>
      {all => {
        const months = all.slice(0, 12)
        if (!months.length)
          return <NoDataSalary iconType={NoDataIconType.Detail} content="Chưa có dữ liệu về thu nhập" />
        const total = sumOf(months)
        const most = Math.max(...months.map(month => Number(month.total) || 0))
        return (
          <>
            <View style={mainStyles.card}>
              <ItemTotalMoney title={`Tổng ${months.length} tháng`} money={formatMoney(total)} isRedCover={total < 0} />
              <Facts>
                <Fact isHalf label="Trung bình tháng" text={`${formatMoney(Math.round(total / months.length))} đ`} />
                <Fact isHalf label="Tháng cao nhất" text={`${formatMoney(most)} đ`} />
              </Facts>
              <MonthBars months={months} />
            </View>
            <View style={mainStyles.card}>
              {months.map((row, index) => {
                const percentage = changeOf(row.total, all[index + 1]?.total)
                return (
                  <ItemSalary
                    key={row.salaryPeriodId}
                    date={row.month}
                    money={formatMoney(row.total)}
                    percentage={percentage}
                    isPercentage={percentage !== undefined}
                    isHideBorderBottom={index === months.length - 1}
                    onPressItem={() => openMonth(row)}
                  />
                )
              })}
            </View>
          </>
        )
      }}
    </LoadView>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 12, paddingBottom: 32 },
})
