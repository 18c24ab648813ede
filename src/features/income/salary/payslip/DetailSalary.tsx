import { View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { useLoad } from '@/core/load/useLoad'
import { dayText } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { useAppState } from '@/store'
import { AmountRow, page, Subject } from './parts'
import { periodDays } from './rules'

const NotPermission = lazily(async () => ({ default: (await import('@/kit/states/NotPermission')).NotPermission }))

/** One formula of one period, day by day. */
export default function DetailSalary({ route }: ScreenProps<'DetailSalary'>) {
  const { data, titlePerios, isPermission } = route.params
  const employeeId = useAppState(({ app }) => app.colleague?.id)
  const days = useLoad(
    () => VelmoraHr.getDetailSalary(titlePerios.id, employeeId, data.formulaId, 1),
    [titlePerios.id, data.formulaId],
  )
  if (days.failure?.status === 403) return <NotPermission />
  return (
    <Screen title="Chi tiết công thức lương theo ngày" isWhite>
      <Subject title={data.formulaName} caption={periodDays(titlePerios)}>
        {!isPermission && (
          <Pressable aria-label="Xem công thức" onPress={() => open('DetailFormulas', { data, titlePerios })}>
            <SvgCP.iconGuildFomulas />
          </Pressable>
        )}
      </Subject>
      <PagedList
        list={days}
        isFlush
        // Somebody with two job titles has two rows for a day.
        keyOf={day => `list-detail${day.id}-${days.value?.indexOf(day)}`}
        emptyText="Công thức này chưa có số liệu theo ngày"
        renderItem={day => (
          <View style={page.inset}>
            <AmountRow
              title={dayText(day.salaryDay) || '--'}
              caption={day.jobtitleName}
              amount={day.total}
              onPress={() => open('SalaryPerDay', { data: day, parentData: data })}
            />
          </View>
        )}
      />
    </Screen>
  )
}
