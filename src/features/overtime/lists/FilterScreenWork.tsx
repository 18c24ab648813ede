/*
 * Edits a copy of a list's filter and hands it back through `onApply`, for the owner's list and
 * the approver's alike. The route's name decides which rows and statuses are offered. Each row
 * shows the text of its part and merges its new value into the copy; the list learns of it on
 * applying or on a reset.
 */
import { Fragment, type ReactElement, useState } from 'react'
import { View } from 'react-native'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { FieldPosition } from '@/kit/fields/FormField'
import { FilterRow, positionIn } from '@/kit/lists/FilterRow'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { SCHEDULE_ARRAY } from '@/services/hr/overtime'
import { conditionOf, type Filter, isFiltering, rangeText, thisMonth } from './filter'

/**
 * The place in this array gives the id, so the order matters: 'Đã duyệt' gets 2 and 'Đã hủy' gets
 * 4. The approver's choice cuts off the last entry by its place too.
 */
const statuses = ['Chờ duyệt', 'Đã duyệt', 'Đã từ chối', 'Đã hủy'].map((name, index) => ({ id: index + 1, name }))
const namesOf = (chosen: Choice[] = []) => chosen.map(({ name }) => name).join(', ')

/** The filter of both lists. Only the owner looks for cancelled tickets, only approvers for people. */
export default function FilterScreenWork({ route }: ScreenProps<'FilterApproveOT' | 'FilterEmployeeOT'>) {
  const isOwn = route.name === 'FilterEmployeeOT'
  // `start` is what a reset returns to. The employee list passes none and gets the present month.
  const { condition, start = thisMonth(), onApply } = route.params ?? {}
  const [filter, setFilter] = useState<Filter>(condition ?? start)
  // Merges into the latest state, so changes in quick succession don't overwrite each other. A key
  // set to undefined means "all" again.
  const change = (more: Partial<Filter>) => setFilter(old => ({ ...old, ...more }))
  // A reset goes to the list at once, so leaving without applying doesn't undo it.
  const reset = () => {
    setFilter(start)
    onApply?.(start)
  }
  // The days can't be cleared, since a filter must have both ends; the other rows can.
  const row = (title: string, text: string, key: keyof Filter, onPress: () => void, position: FieldPosition) => (
    <FilterRow
      {...{ title, text, position, onPress }}
      emptyText="Tất cả"
      onClear={key === 'from' ? undefined : () => change({ [key]: undefined })}
    />
  )
  const schedule = SCHEDULE_ARRAY.find(({ id }) => id === filter.scheduleId)
  // Splits the list into whole ids: "2,3" marks the entries 2 and 3.
  const chosenStatuses = statuses.filter(({ id }) => filter.status?.split(',').includes(String(id)))
  const pickDays = () =>
    open(isOwn ? 'ModalDateRangeEmployee' : 'ModalDateRange', {
      dateRange: { from: filter.from, to: filter.to },
      onChoose: change,
    })
  // Called with a title and a key, it returns a function that draws the row, the same shape as the
  // other entries of `rows`.
  const people =
    (newTitle: string, key: 'departments' | 'employees') =>
    (position: FieldPosition): ReactElement => {
      // The departments already chosen go along as joined ids, or null for none, so the picker
      // knows them when employees are chosen.
      const pick = () =>
        open('ModalChildrenFilter', {
          newTitle,
          type: key === 'departments' ? 'departmentId' : 'employeeId',
          departmentId: conditionOf(filter, '').departmentId ?? null,
          dataChosen: filter[key] ?? [],
          onChoose: list => change({ [key]: list }),
        })
      return row(newTitle, namesOf(filter[key]), key, pick, position)
    }

  // Functions rather than elements, because a row's position depends on how many there are: the
  // owner has three, an approver five. Each is drawn once the array is complete.
  const rows = [
    (position: FieldPosition) => row('Ngày đăng ký', rangeText(filter), 'from', pickDays, position),
    (position: FieldPosition) => (
      <ChoiceField
        label="Lịch làm thêm"
        items={SCHEDULE_ARRAY}
        chosen={schedule}
        onChoose={({ id }) => change({ scheduleId: id })}
        renderRow={pick => row('Lịch làm thêm', schedule?.name ?? '', 'scheduleId', pick, position)}
      />
    ),
    (position: FieldPosition) => (
      <ChoiceField
        label="Trạng thái"
        isMultiple
        items={isOwn ? statuses : statuses.slice(0, 3)}
        chosen={chosenStatuses}
        onChoose={items => change({ status: items.map(({ id }) => id).join(',') || undefined })}
        renderRow={pick => row('Trạng thái', namesOf(chosenStatuses), 'status', pick, position)}
      />
    ),
    ...(isOwn ? [] : [people('Đơn vị', 'departments'), people('Nhân viên', 'employees')]),
  ]
  return (
    <FilterScreen canReset={isFiltering(filter, start)} onReset={reset} onApply={() => onApply?.(filter)}>
      <View>
        {rows.map((draw, index) => (
          <Fragment key={index}>{draw(positionIn(rows, index))}</Fragment>
        ))}
      </View>
    </FilterScreen>
  )
}
