/*
 * Edits a copy of a list's filter and hands it back on applying, together with the criteria it
 * began with. The route's name picks the kind, which decides the lines, their picker and what a
 * tab presets. Values come from the list's current filter or else from the tab, and the user's own
 * departments may arrive later. `untouched` holds the lines that such late values may still fill;
 * picking, clearing or resetting takes lines out of it.
 */
import { useEffect, useRef, useState } from 'react'
import { failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { FilterFields } from '@/kit/lists/FilterForm'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import { type Filter, type FilterLines, type FilterPick, isSet } from '@/kit/lists/filterLines'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { boundActions, useAppState } from '@/store'
import { useFirm } from '../shared/firms'
import { ownDepartments } from '../shared/handling'
import { CustomerField } from './CustomerField'
import { kinds, linesOf, type Name, submissionOf } from './kinds'
import type { Criteria, HandlingFilter } from './query'

const forgetTab = () => boundActions.get_router_active(null)

/** The filter of every list of customer tickets; the route says which. */
export default function HandlingFilterScreen({ route }: ScreenProps<keyof typeof kinds>) {
  const { dataSubmid, start: known, getSubmit, clearFill, hide_receiver } = route.params ?? {}
  const kind = kinds[route.name as keyof typeof kinds]
  const firm = useFirm()
  const masterData = useAppState(state => state.task.ticketMasterData)
  const tab = useAppState(({ app: { get_router_active: active } }) =>
    typeof active === 'string' ? active : active?.router_active,
  )
  // Stars are for firms that have them, and the own department line goes when the list hides it.
  const names = kind.lines.filter(
    name => (name !== 'listStar' || firm.hasStars) && (name !== kind.ownLine || !hide_receiver),
  )
  const lines = linesOf(kind, names, firm, masterData)
  // A filter already applied wins over the tab's presets.
  const [filter, setFilter] = useState<HandlingFilter>(() => dataSubmid ?? kind.ofTab(tab))
  // Kept apart from the filter, because `start` needs the departments even if the user has changed
  // that line.
  const [own, setOwn] = useState<Criteria>()
  /** Clearing its line forgets the tab, but not what the list shows without a filter. */
  const [shown, setShown] = useState(() => kind.ofTab(tab))
  const [isReset, setIsReset] = useState(false)
  // After a reset there is no beginning to compare with. Otherwise the list's own `start` goes
  // first, then the tab's criteria with the departments.
  const start = isReset ? {} : (known ?? { ...shown, ...own })

  // What comes late never goes over what the user has done meanwhile.
  const untouched = useRef(new Set(dataSubmid ? [] : names))
  const preset = (criteria: Criteria) => {
    // If the user has picked a status before the tab changes, the tab's status is dropped here
    // while its other criteria still go in.
    const free = Object.entries(criteria).filter(([name]) => untouched.current.has(name as Name))
    if (free.length) setFilter(old => ({ ...old, ...Object.fromEntries(free) }))
  }
  useEffect(() => {
    const { ownLine } = kind
    // No request is made if the line is hidden or a filter was handed in.
    if (!ownLine || !untouched.current.has(ownLine)) return
    let isOpen = true
    ownDepartments().then(
      departments => {
        setOwn({ [ownLine]: departments })
        preset({ [ownLine]: departments })
      },
      caught => isOpen && untouched.current.has(ownLine) && ToastShow('error', failureText(caught)),
    )
    // Once the screen is left, a failure shows no message.
    return () => {
      isOpen = false
    }
  }, [])
  useEffect(() => {
    // A forgotten tab is null and presets nothing, so clearing the tab's line doesn't fill it
    // again.
    if (!kind.watchesTab || !tab) return
    setShown(kind.ofTab(tab))
    preset(kind.ofTab(tab))
  }, [tab])

  const pick = ({ setParams, ...params }: FilterPick) => {
    // Searches the lines on show, so their codes must differ from one another.
    const name = names.find(one => lines[one]?.code === params.type)!
    open(kind.picker, {
      ...params,
      setParams(choice) {
        // The line counts as touched when a choice is confirmed; just opening the picker leaves it
        // free for late values.
        untouched.current.delete(name)
        setParams?.(choice)
      },
    })
  }
  const clearLine = (name: string) => {
    untouched.current.delete(name as Name)
    if (name === kind.tabLine) forgetTab()
  }
  // Emptying `untouched` keeps departments that arrive afterwards from refilling the cleared form.
  // The list hears of it through `clearFill` at once, before anything is applied.
  const reset = () => {
    setFilter({})
    setIsReset(true)
    untouched.current.clear()
    forgetTab()
    clearFill?.()
  }
  return (
    <FilterScreen
      canReset={names.some(name => !kind.uncounted?.includes(name) && isSet(filter[name]))}
      onReset={reset}
      onApply={() => getSubmit?.(submissionOf(kind, filter), start)}
    >
      <FilterFields
        lines={lines}
        value={filter as Criteria as Filter<FilterLines>}
        onChange={change => setFilter(old => change(old as Criteria as Filter<FilterLines>))}
        onPick={pick}
        onClearLine={clearLine}
      />
      {kind.hasCustomerField && (
        <CustomerField filter={filter} onChange={change => setFilter(old => ({ ...old, ...change }))} />
      )}
    </FilterScreen>
  )
}
