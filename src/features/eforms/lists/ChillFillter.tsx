import { FilterPicker } from '@/kit/lists/FilterPicker'
import { lineOfCode } from '@/kit/lists/filterLines'
import type { ScreenProps } from '@/navigation/routes'
import { criteria } from './criteria'
import { defaultFilter } from './filter'

const toPicker = (day: string) => day.split('/').reverse().join('-')
const fromPicker = (day = '') => day.split('-').reverse().join('/')

export default function ChillFillter({ route }: ScreenProps<'ChildFillter'>) {
  const { type, place, listData, dataTime = defaultFilter().dataTime, dataSubmit } = route.params
  return (
    <FilterPicker
      title={place}
      type={type}
      line={lineOfCode(criteria, type)}
      listCheck={listData}
      dataTime={{ from: toPicker(dataTime.from), to: toPicker(dataTime.to) }}
      setParams={({ listFill, dataTime: days }) =>
        dataSubmit?.({
          type,
          list: listFill,
          dataTime: days ? { from: fromPicker(days.from), to: fromPicker(days.to) } : dataTime,
        })
      }
    />
  )
}
