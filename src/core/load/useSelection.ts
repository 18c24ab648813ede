import { useState } from 'react'
import { toggled } from '../toggled'
import { useHeldStill } from './useRenewal'

/**
 * The ids of the rows that are ticked. They are dropped when `deps` change: give it those of the list. `rows`: where
 * people may decide on a ticked one by itself, which takes it off the list.
 */
export function useSelection<Id extends string | number = number>(deps: unknown[], rows?: { id: Id }[]) {
  const [ids, set] = useState<Id[]>([])
  const [known, setKnown] = useState(deps)
  if (deps.some((one, index) => !Object.is(one, known[index]))) {
    setKnown(deps)
    set([])
  }
  useHeldStill(rows ? rows.some(({ id }) => ids.includes(id)) : ids.length > 0)
  return {
    ids,
    has: (id: Id) => ids.includes(id),
    toggle: (id: Id) => set(old => toggled(old, id)),
    /** All of them, or those for which a bulk action failed. */
    set,
    clear: () => set([]),
  }
}
