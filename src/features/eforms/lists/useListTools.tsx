import { useEffect, useState } from 'react'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { countOfFilter } from '@/kit/lists/filterLines'
import { SearchBox } from '@/kit/lists/SearchBox'
import { open } from '@/navigation/navigate'
import { formChanges } from '../formChanges'
import { criteria } from './criteria'
import { type EformListFilter, getLinkFill } from './filter'

/** The search and the filter of a page of lists, and what its lists need to know of them. */
export function useListTools(typeList?: 'ofMe') {
  const [code, setCode] = useState('')
  const [filter, setFilter] = useState<EformListFilter | null>(null)
  const [changes, setChanges] = useState(0)
  useEffect(() => formChanges.add(() => setChanges(count => count + 1)), [])
  const openFilter = () => open('FillterEform', { getDataSubmit: setFilter, typeList, dataSubmid: filter })
  return {
    header: {
      right: <FilterIcon count={countOfFilter(criteria, filter ?? {})} onPress={openFilter} />,
      tools: <SearchBox value={code} onSearch={setCode} placeholder="Nhập mã phiếu để tìm" cancelText="Hủy" />,
    },
    lists: {
      tail: getLinkFill(filter) + (code && `&query=${encodeURIComponent(code)}`),
      /** Rises with each of the `formChanges`. */
      changes,
    },
  }
}
