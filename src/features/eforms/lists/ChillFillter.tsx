/*
 * Shows the picker for one criterion of the filter, found in criteria by its code, and hands the
 * choice back through dataSubmit. Days are turned for the picker and turned back in the answer.
 */
import { FilterPicker } from '@/kit/lists/FilterPicker'
import { lineOfCode } from '@/kit/lists/filterLines'
import type { ScreenProps } from '@/navigation/routes'
import { criteria } from './criteria'
import { dataTimeOf, lastMonth, periodOf } from './filter'

export default function ChillFillter({ route }: ScreenProps<'ChildFillter'>) {
  // Last month is proposed for want of a period.
  const { type, place, listData, dataTime = lastMonth(), dataSubmit } = route.params
  return (
    <FilterPicker
      title={place}
      type={type}
      line={lineOfCode(criteria, type)}
      listCheck={listData}
      dataTime={periodOf(dataTime)}
      setParams={({ listFill, dataTime: days }) =>
        dataSubmit?.({ type, list: listFill, dataTime: days ? dataTimeOf(days) : dataTime })
      }
    />
  )
}
