/*
 * Edits a draft of the condition and gives it to the opener only on apply. The draft starts from
 * the route's condition through filterOf and returns through conditionOf.
 */
import { useState } from 'react'
import { FilterFields } from '@/kit/lists/FilterForm'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { countOfFilter } from '@/kit/lists/filterLines'
import type { ScreenProps } from '@/navigation/routes'
import { conditionOf, filterOf, lines } from './condition'

/** Narrows the approver's lists of leaves. */
export default function Filter({ route }: ScreenProps<'FilterApprovedLeaves'>) {
  const { condition, onApply } = route.params ?? {}
  // The initializer runs on the first render only, so later route params don't overwrite the
  // draft.
  const [filter, setFilter] = useState(() => filterOf(condition))
  // Applying an empty draft also sets reloadFilter.
  const isEmpty = !countOfFilter(lines, filter)
  return (
    <FilterScreen
      canReset={!isEmpty}
      onReset={() => setFilter({})}
      onApply={() => onApply?.({ conditionProps: conditionOf(filter), reloadFilter: isEmpty })}
    >
      <FilterFields lines={lines} value={filter} onChange={setFilter} />
    </FilterScreen>
  )
}
