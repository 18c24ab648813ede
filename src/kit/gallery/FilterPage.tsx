import { useState } from 'react'
import { ToastShow } from '@/core/messages/toast'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { FilterFields } from '../lists/FilterForm'
import { FilterPicker } from '../lists/FilterPicker'
import { FilterScreen } from '../lists/FilterScreen'
import { countOfFilter, type Filter, type FilterLines, type FilterPick, lineOfCode } from '../lists/filterLines'
import { people } from './people'

declare module '@/navigation/routes' {
  interface Routes {
    GalleryFilter: { pick?: FilterPick } | undefined
  }
}

const lines = {
  statuses: {
    title: 'Trạng thái',
    code: 1,
    items: ['Mới', 'Đang xử lý', 'Hoàn thành'].map((name, id) => ({ id, name })),
  },
  people: {
    title: 'Người yêu cầu',
    code: 2,
    isSearchable: true,
    hasAvatars: true,
    load: async () => people.map(({ zeniId, name }) => ({ id: zeniId, name })),
  },
  created: { title: 'Ngày tạo', code: 3, isPeriod: true },
} satisfies FilterLines

/** A feature gives the picker a route of its own; here one route draws both pages. */
export default function FilterPage({ route }: ScreenProps<'GalleryFilter'>) {
  const [filter, setFilter] = useState<Filter<typeof lines>>({})
  const pick = route.params?.pick
  if (pick) return <FilterPicker {...pick} line={lineOfCode(lines, pick.type)} />
  return (
    <FilterScreen
      canReset={countOfFilter(lines, filter) > 0}
      onReset={() => setFilter({})}
      onApply={() => ToastShow('info', `Lọc theo ${countOfFilter(lines, filter)} mục`)}
    >
      <FilterFields
        lines={lines}
        value={filter}
        onChange={setFilter}
        onPick={next => open('GalleryFilter', { pick: next })}
      />
    </FilterScreen>
  )
}
