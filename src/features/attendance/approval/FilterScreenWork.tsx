import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { allOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { DateField } from '@/kit/dates/DateField'
import type { FieldPosition } from '@/kit/fields/FormField'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { LoadView } from '@/kit/states/LoadView'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import type { Period } from '@/services/hr/attendance/shift'
import { ApprovalFilter, FilterRow } from '../shared/ApprovalFilter'
import { type Condition, type FilterKey, isSameCondition, thisMonth, withBound, withChoice } from './condition'
import { employeesOf } from './employeesOf'
import { useApprovalData } from './useApprovalData'

type Entries = Routes['ModalScreenApproved']['data']

export default function FilterScreenWork({ route }: ScreenProps<'FilterScreenWork'>) {
  const { condition: applied = thisMonth(), onApply } = route.params ?? {}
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
    <FilterRow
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
    const { period, error } = withBound(condition, bound, day ?? thisMonth()[bound])
    if (error) ToastShow('error', error)
    setCondition({ ...condition, ...period })
  }

  return (
    <ApprovalFilter
      canReset={!isSameCondition(condition, thisMonth())}
      onReset={() => setCondition(thisMonth())}
      canApply={!isSameCondition(condition, applied)}
      onApply={() => onApply?.(condition)}
    >
      <LoadView load={data}>
        {({ departments }) => (
          <View style={styles.form}>
            {row('Đơn vị', 'departmentIds', departments, 'single')}
            <LoadView load={staff} waiting={<RowPlaceholders count={2} />}>
              {({ jobtitles, employees }) => (
                <View>
                  {row('Vị trí công việc', 'jobtitleIds', jobtitles, 'first')}
                  {row('Nhân viên', 'employeeIds', employees, 'last')}
                </View>
              )}
            </LoadView>
            <View>
              <DateField label="Từ ngày" position="first" value={condition.fromDate} onChange={setBound('fromDate')} />
              <DateField label="Đến ngày" position="last" value={condition.toDate} onChange={setBound('toDate')} />
            </View>
          </View>
        )}
      </LoadView>
    </ApprovalFilter>
  )
}

const styles = StyleSheet.create({ form: { gap: 12, paddingHorizontal: 16 } })
