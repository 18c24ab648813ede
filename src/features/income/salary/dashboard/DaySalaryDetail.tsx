import { useState } from 'react'
import { View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { useLoad } from '@/core/load/useLoad'
import { dayjs } from '@/core/time/day'
import { RowList } from '@/kit/lists/RowList'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { open } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { type BonusRow, ETypeBonus, type SalaryRange } from '@/services/hr/salary'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { formatMoney } from '../money'
import { ItemBonusOverview } from '../pieces/ItemBonusOverview'
import { ItemDay, ItemSalary } from '../pieces/items'
import { mainStyles } from '../pieces/Money'
import { NoDataIconType, NoDataSalary } from '../pieces/noData'
import { RangeChip, RangeTabs } from './RangeTabs'
import { getYearNow, lastDays, lastMonths, rangeText, wholeYear } from './ranges'
import { useLimits } from './salaryState'

const CalendarMonthYear = lazily(() => import('../pieces/CalendarMonthYear'))
const ModalInfo = lazily(() => import('../pieces/ModalInfo'))

/** One bonus kind: a daily one by day, a monthly one by month. */
export default function DaySalaryDetail({ route: { params: kind } }: ScreenProps<'DaySalaryDetail'>) {
  const isDaily = kind.typeView === ETypeBonus.day
  const usual = isDaily ? lastDays(30) : lastMonths(6)
  // A month counts to the last day of its period, which may lie before these six months or after them.
  const lastDay = isDaily ? undefined : kind.range?.toDate
  const isOlder = !!lastDay && lastDay < usual.fromDate
  // The days or the year that the user has asked for, in place of the usual range.
  const [own, setOwn] = useState(isOlder ? wholeYear(dayjs(lastDay).year()) : isDaily ? kind.range : undefined)
  const [sheet, setSheet] = useState<'year' | 'info'>()
  const limits = useLimits()
  useSignal(actions.salary.getFilterPickerDay, days => isDaily && setOwn(days))

  const range = own ?? (lastDay && lastDay > usual.toDate ? { ...usual, toDate: lastDay } : usual)
  const close = () => setSheet(undefined)
  const pick = () => (isDaily ? open('SalaryDatePicker') : setSheet('year'))
  const chooseYear = (year: number) => {
    setOwn(wholeYear(year))
    close()
  }
  return (
    <Screen
      title={kind.title}
      right={<BarButton icon="info_circle" aria-label="Về khoản thưởng này" onPress={() => setSheet('info')} />}
      tools={
        <RangeTabs onCalendar={pick}>
          <RangeChip
            title={isDaily ? 'Theo ngày' : '6 tháng gần nhất'}
            isChosen={!own}
            onPress={() => setOwn(undefined)}
          />
          <RangeChip title={isDaily ? 'Tùy chỉnh' : 'Theo năm'} isChosen={!!own} onPress={pick} />
        </RangeTabs>
      }
    >
      <BonusRows key={rangeText(range)} kind={kind} range={range} />
      {sheet === 'info' && (
        <ModalInfo isVisible name={kind.title} description={kind.description} link={kind.link} onClose={close} />
      )}
      {sheet === 'year' && (
        <CalendarMonthYear
          {...limits}
          isVisible
          type="year"
          yearValue={own ? dayjs(own.fromDate).year() : getYearNow()}
          onChangeData={chooseYear}
          onClose={close}
        />
      )}
    </Screen>
  )
}

/** Made anew for each range, so that no amount ever stands under other dates. */
function BonusRows({ kind, range }: { kind: Routes['DaySalaryDetail']; range: SalaryRange }) {
  const { code, typeIcon, colorIcon, bgColorIcon, typeView } = kind
  const detail = useLoad(() => VelmoraHr.getMeBonusDetail(code, range), [code])
  return (
    <LoadView load={detail}>
      {({ overview, rows }) => (
        <RowList
          rows={rows ?? []}
          keyOf={({ date }) => date}
          renderRow={typeView === ETypeBonus.day ? dayRow : monthRow}
          header={
            <>
              <Text style={mainStyles.caption} text={rangeText(range)} />
              {!!rows?.length && overview && (
                <ItemBonusOverview dataItem={overview} {...{ typeIcon, colorIcon, bgColorIcon }} />
              )}
            </>
          }
          footer={
            rows?.length ? (
              <View style={{ height: 50 }} />
            ) : (
              <NoDataSalary iconType={NoDataIconType.Detail} content="Chưa có khoản thưởng nào trong thời gian này" />
            )
          }
        />
      )}
    </LoadView>
  )
}

function dayRow({ date, total }: BonusRow) {
  const day = dayjs(date)
  return (
    <ItemDay
      day={day.format('DD')}
      weekDay={day.day() + 1}
      month={day.month() + 1}
      year={day.year()}
      money={formatMoney(total)}
    />
  )
}

const monthRow = ({ month, total, salaryPeriodId }: BonusRow) => (
  <View style={[mainStyles.card, { marginBottom: 8 }]}>
    <ItemSalary
      date={month}
      money={formatMoney(total)}
      onPressItem={() => open('DetailGroupBonus', { salaryPeriodId })}
    />
  </View>
)
