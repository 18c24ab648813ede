/*
 * Edits a copy of the list's filter and gives it back on apply, or null on reset. The copy holds
 * the period in the picker's form, while the route parameters hold it as "DD/MM/YYYY", so each
 * crossing between the two goes through periodOf or dataTimeOf.
 */
import { useState } from 'react'
import { FilterFields } from '@/kit/lists/FilterForm'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import type { Filter, FilterPick } from '@/kit/lists/filterLines'
import { finish, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { criteria } from './criteria'
import { dataTimeOf, periodOf } from './filter'

type Name = keyof typeof criteria
/** Nobody asks who has made their own forms. */
const ownNames = (Object.keys(criteria) as Name[]).filter(name => name !== 'listUserRequest')

/** The page of the period works with the days as the service takes them. */
const pick = ({ title, type, listCheck, dataTime, setParams }: FilterPick) =>
  open('ChildFillter', {
    type,
    place: title,
    listData: listCheck,
    dataTime: dataTime?.from ? dataTimeOf(dataTime) : undefined,
    // The picker page answers with a dataTime for every criterion, proposed if none was chosen.
    // Passing it on for another type would set a period that the user never picked.
    dataSubmit: ({ list, dataTime }) =>
      setParams?.({
        type,
        listFill: list,
        list: [],
        dataTime: type === criteria.dataTime.code ? periodOf(dataTime) : undefined,
      }),
  })

export default function FillterEform({ route }: ScreenProps<'FillterEform'>) {
  const { getDataSubmit, typeList, dataSubmid } = route.params
  const { dataTime, ...chosen } = dataSubmid ?? {}
  const [filter, setFilter] = useState<Filter<typeof criteria>>({
    ...chosen,
    ...(dataTime && { dataTime: periodOf(dataTime) }),
  })
  // Closes the screen first and then reports null. The local copy needs no clearing, as it goes
  // with the screen.
  const reset = () => {
    finish()
    getDataSubmit?.(null)
  }
  return (
    <FilterScreen
      onReset={reset}
      onApply={() => getDataSubmit?.({ ...filter, dataTime: filter.dataTime && dataTimeOf(filter.dataTime) })}
    >
      <FilterFields
        lines={criteria}
        names={typeList === 'ofMe' ? ownNames : undefined}
        value={filter}
        onChange={setFilter}
        onPick={pick}
      />
    </FilterScreen>
  )
}
