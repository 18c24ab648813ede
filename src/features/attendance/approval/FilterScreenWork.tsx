import { useState } from 'react'
import { View } from 'react-native'
import { allOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { dayText } from '@/core/time/formatTime'
import { DateField } from '@/kit/dates/DateField'
import type { FieldPosition } from '@/kit/fields/FormField'
import { FilterRow } from '@/kit/lists/FilterRow'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { LoadView } from '@/kit/states/LoadView'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import type { Period } from '@/services/hr/attendance/shift'
import { setupTime } from '@/services/hr/salaryPeriod'
import { UnitRow } from '../shared/UnitRow'
import { type Condition, type FilterKey, isSameCondition, withBound, withChoice } from './condition'
import { employeesOf } from './employeesOf'
import { useApprovalData } from './useApprovalData'

type Entries = Routes['ModalScreenApproved']['data']

export default function FilterScreenWork({ route }: ScreenProps<'FilterScreenWork'>) {
  const { usual = setupTime(), condition: applied = usual, onApply } = route.params ?? {}
  const [condition, setCondition] = useState<Condition>(applied)
  const data = useApprovalData()
  const departmentId = condition.departmentIds?.id
  const staff = useLoad(
    async () =>
      departmentId
        ? allOf({ jobtitles: VelmoraHr.getJobtitlesOfDepartment(departmentId), employees: employeesOf(departmentId) })
        : { data: { jobtitles: [], employees: [] } },
    [departmentId],
  )

  const row = (title: string, key: FilterKey, entries: Entries, position: FieldPosition) => (
    <UnitRow
      route="ModalScreenApproved"
      title={title}
      type={key}
      data={entries}
      chosen={condition[key]}
      position={position}
      lacksDepartment={key !== 'departmentIds' && !departmentId}
      onChoose={entry => setCondition(held => withChoice(held, key, entry))}
    />
  )
  const setBound = (bound: keyof Period) => (day?: string) => {
    const { period, error } = withBound(condition, bound, day ?? usual[bound])
    if (error) ToastShow('error', error)
    setCondition({ ...condition, ...period })
  }

  const day = (title: string, bound: keyof Period, position: FieldPosition) => (
    <DateField
      label={title}
      value={condition[bound]}
      onChange={setBound(bound)}
      renderRow={open => (
        <FilterRow title={title} text={dayText(condition[bound])} position={position} onPress={open} />
      )}
    />
  )

  return (
    <FilterScreen
      canReset={!isSameCondition(condition, usual)}
      onReset={() => setCondition(usual)}
      onApply={() => onApply?.(condition)}
    >
      <LoadView load={data}>
        {({ departments }) => (
          <View>
            {row('Đơn vị', 'departmentIds', departments, 'first')}
            <LoadView load={staff} waiting={<RowPlaceholders count={2} />}>
              {({ jobtitles, employees }) => (
                <>
                  {row('Vị trí công việc', 'jobtitleIds', jobtitles, 'middle')}
                  {row('Nhân viên', 'employeeIds', employees, 'middle')}
                </>
              )}
            </LoadView>
            {day('Từ ngày', 'fromDate', 'middle')}
            {day('Đến ngày', 'toDate', 'last')}
          </View>
        )}
      </LoadView>
    </FilterScreen>
  )
}
