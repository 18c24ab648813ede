import { useRef } from 'react'
import { toggled } from '@/core/toggled'
import { useFollowed } from '@/kit/useFollowed'

type Options<Item> = {
  /** What the owner says is chosen. It counts whenever its content changes. */
  selected: Item[]
  idOf: (item: Item) => unknown
  onChange?: (items: Item[]) => void
}

/** The field changes only after its sheet has gone away. */
const delay = 550

/** A choice that is worked on in a sheet: `marked` there, `chosen` once it has been committed. */
export function useChoice<Item>({ selected, idOf, onChange }: Options<Item>) {
  const [{ chosen, marked }, set] = useFollowed(JSON.stringify(selected), () => ({
    chosen: selected,
    marked: selected,
  }))
  const report = useRef(onChange)
  report.current = onChange

  const mark = (items: Item[]) => set(old => ({ ...old, marked: items }))
  const take = (items: Item[]) => {
    set({ chosen: items, marked: items })
    report.current?.(items)
  }
  return {
    chosen,
    marked,
    isChanged: JSON.stringify(chosen) !== JSON.stringify(marked),
    mark,
    toggle: (item: Item) =>
      set(old => ({ ...old, marked: toggled(old.marked, item, (one, other) => idOf(one) === idOf(other)) })),
    take,
    /** Even when the field has gone meanwhile: its owner waits for the report. */
    takeLater: (items: Item[]) => {
      setTimeout(() => take(items), delay)
    },
  }
}
