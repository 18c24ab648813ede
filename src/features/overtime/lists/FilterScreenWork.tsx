import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { FieldPosition } from '@/kit/fields/FormField'
import { PickField } from '@/kit/fields/PickField'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { SCHEDULE_ARRAY } from '@/services/hr/overtime'
import { ApprovalFilter } from '../../attendance/shared/ApprovalFilter'
import { conditionOf, type Filter, isFiltering, rangeText, thisMonth } from './filter'

const all = { id: 0, name: 'Tất cả' }
const statuses = ['Chờ duyệt', 'Đã duyệt', 'Đã từ chối', 'Đã hủy'].map((name, index) => ({ id: index + 1, name }))

/** The filter of both lists. Only the owner looks for cancelled tickets, only approvers for people. */
export default function FilterScreenWork({ route }: ScreenProps<'FilterApproveOT' | 'FilterEmployeeOT'>) {
  const isOwn = route.name === 'FilterEmployeeOT'
  const { condition, onApply } = route.params ?? {}
  const [filter, setFilter] = useState<Filter>(condition ?? thisMonth)
  const [canApply, setCanApply] = useState(false)
  function change(more: Partial<Filter>) {
    setFilter(old => ({ ...old, ...more }))
    setCanApply(true)
  }
  // A reset holds at once, so there is nothing left to apply.
  function handleResetFilter() {
    setFilter(thisMonth())
    setCanApply(false)
    onApply?.(thisMonth())
  }

  const one = (label: string, key: 'scheduleId' | 'status', items: (typeof all)[], position: FieldPosition) => (
    <ChoiceField
      {...{ label, position }}
      items={[all, ...items]}
      chosen={items.find(({ id }) => id === filter[key]) ?? all}
      onChoose={({ id }) => change({ [key]: id || undefined })}
    />
  )
  const several = (label: string, key: 'departments' | 'employees', position: FieldPosition) => (
    <PickField
      {...{ label, position }}
      text={filter[key]?.map(({ name }) => name).join(', ') || all.name}
      onPress={() =>
        open('ModalChildrenFilter', {
          newTitle: label,
          type: key === 'departments' ? 'departmentId' : 'employeeId',
          departmentId: conditionOf(filter, '').departmentId ?? null,
          dataChosen: filter[key] ?? [],
          onChoose: list => change({ [key]: list }),
        })
      }
    />
  )
  const dateRange = { from: filter.from, to: filter.to }
  return (
    <ApprovalFilter
      canReset={isFiltering(filter)}
      onReset={handleResetFilter}
      canApply={canApply}
      onApply={() => onApply?.(filter)}
    >
      <View style={styles.group}>
        <PickField
          position="first"
          label="Ngày đăng ký"
          icon="calendar"
          text={rangeText(filter)}
          onPress={() => open(isOwn ? 'ModalDateRangeEmployee' : 'ModalDateRange', { dateRange, onChoose: change })}
        />
        {one('Lịch làm thêm', 'scheduleId', SCHEDULE_ARRAY, 'middle')}
        {one('Trạng thái', 'status', isOwn ? statuses : statuses.slice(0, 3), 'last')}
      </View>
      {!isOwn && (
        <View style={styles.group}>
          {several('Đơn vị', 'departments', 'first')}
          {several('Nhân viên', 'employees', 'last')}
        </View>
      )}
    </ApprovalFilter>
  )
}

const styles = StyleSheet.create({ group: { paddingHorizontal: 16, paddingBottom: 12 } })
