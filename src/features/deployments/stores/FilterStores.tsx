/*
 * Edits a draft of the store filter and hands it back through the route's `submitFromFillTer`. The
 * draft starts from `paramsFilter` and stays on this page until it is applied or reset. The
 * callback's second argument is true when no choice is left.
 */
import { useState } from 'react'
import { FilterFields } from '@/kit/lists/FilterForm'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { countOfFilter } from '@/kit/lists/filterLines'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { type StoreFilter, storeFilterLines } from './filter'

export default function FilterStores({ route: { params } }: ScreenProps<'FilterDeployDetailStore'>) {
  const { submitFromFillTer, paramsFilter = {} } = params
  const [filter, setFilter] = useState<StoreFilter>(paramsFilter)
  const hasChoice = countOfFilter(storeFilterLines, filter) > 0
  // Emptied line by line, a filter is taken back like a cleared one.
  const wasSet = countOfFilter(storeFilterLines, paramsFilter) > 0
  // Unlike `onApply`, this closes the page itself, and does so before handing over the empty
  // filter.
  const reset = () => {
    finish()
    submitFromFillTer?.({}, true)
  }
  return (
    <FilterScreen
      resetText="Xóa lọc"
      canReset={hasChoice}
      onReset={reset}
      canApply={hasChoice || wasSet}
      onApply={() => submitFromFillTer?.(filter, !hasChoice)}
    >
      <FilterFields lines={storeFilterLines} value={filter} onChange={setFilter} />
    </FilterScreen>
  )
}
