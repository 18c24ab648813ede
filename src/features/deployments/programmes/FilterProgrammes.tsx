/*
 * Lets the user filter programmes by a single choice about their works. The choice is a draft
 * until applied, and reaches the list through the `submitFromFilter` function in the route's
 * parameters.
 */
import { useState } from 'react'
import { FilterFields } from '@/kit/lists/FilterForm'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import type { Filter } from '@/kit/lists/filterLines'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { hasWorksOptions, noFilter } from './filter'

const lines = { works: { title: 'Công việc triển khai', isSingle: true, items: hasWorksOptions } } as const

export default function FilterProgrammes({ route: { params } }: ScreenProps<'FilterDeployList'>) {
  const { submitFromFilter, paramFilter = noFilter } = params
  // Starts from the filter in force. If its type matches no option, the draft starts empty and
  // resetting isn't offered.
  const [{ works = [] }, setFilter] = useState<Filter<typeof lines>>({
    works: hasWorksOptions.filter(({ id }) => id === paramFilter.deploymentTaskCountType),
  })
  // Leaves the screen and hands back the empty filter at once, without waiting for the apply
  // button.
  const reset = () => {
    finish()
    submitFromFilter?.(noFilter)
  }
  // The field allows one choice, so the first item is the whole answer. An empty draft is sent as
  // null.
  return (
    <FilterScreen
      resetText="Xóa lọc"
      canReset={works.length > 0}
      onReset={reset}
      onApply={() => submitFromFilter?.({ deploymentTaskCountType: works[0]?.id ?? null })}
    >
      <FilterFields lines={lines} value={{ works }} onChange={setFilter} />
    </FilterScreen>
  )
}
