import type { UsedByEntry } from '../../../services/tavro/control.ts'
import { EUsedByType, EUsedItemType } from '../../../services/tavro/enums.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'
import { placesOf, sectionsOf } from './controls.ts'

const itemTypes: unknown[] = Object.values(EUsedItemType)

function add<Value>(lists: Map<string, Value[]>, key: string, value: Value) {
  const list = lists.get(key)
  if (list) list.push(value)
  else lists.set(key, [value])
}

/** Walks from the start depth first, and lists each id after all that can be reached from it. */
function walk(start: string, next: (id: string) => string[], seen: Set<string>, list: string[]) {
  if (seen.has(start)) return list
  seen.add(start)
  for (const id of next(start)) walk(id, next, seen, list)
  list.push(start)
  return list
}

function index(form: BpmForm) {
  const bySource = new Map<string, UsedByEntry[]>()
  const byTarget = new Map<string, UsedByEntry[]>()
  const followers = new Map<string, string[]>()
  for (const entry of form.usedBy ?? []) {
    if (!itemTypes.includes(entry.usedByItemType)) continue
    add(bySource, entry.refId, entry)
    add(byTarget, entry.usedById, entry)
    add(followers, entry.refId, entry.usedById)
  }
  // Whether a section or table is shown is settled before what stands in it.
  for (const { control, section, table } of placesOf(form).values()) add(followers, (table ?? section).id, control.id)

  const ofType = (entries: UsedByEntry[] | undefined, type: EUsedByType) =>
    (entries ?? []).filter(entry => entry.usedType === type)
  const computedFrom = (id: string) =>
    ofType(bySource.get(id), EUsedByType.autoInputControl).map(entry => entry.usedById)
  const circles = new Map<string, boolean>()
  const seen = new Set<string>()
  const order: string[] = []
  for (const { id } of sectionsOf(form)) walk(id, from => followers.get(from) ?? [], seen, order)

  return {
    /** The ids of all sections and controls, each after what it depends on, as far as circles allow. */
    order: order.reverse(),
    usersOf: (id: string) => bySource.get(id) ?? [],
    sourcesOf: (id: string, type: EUsedByType) => ofType(byTarget.get(id), type).map(entry => entry.refId),
    /** Its value is computed, through however many others, from itself. */
    isInCircle(id: string) {
      if (!circles.has(id)) {
        const reached = new Set<string>()
        for (const next of computedFrom(id)) walk(next, computedFrom, reached, [])
        circles.set(id, reached.has(id))
      }
      return circles.get(id)
    },
  }
}

const indexes = new WeakMap<object, ReturnType<typeof index>>()

/** The form's `usedBy`, indexed once. */
export function dependenciesOf(form: BpmForm) {
  const sections = sectionsOf(form)
  const dependencies = indexes.get(sections) ?? index(form)
  indexes.set(sections, dependencies)
  return dependencies
}
