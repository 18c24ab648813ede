import { isSameId } from '../src/core/isSameId.ts'
import { removeAccents } from '../src/core/text/foldText.ts'

/** Rows in memory. They are made when somebody first asks, and anew after `startAfresh()`. */
export type Collection<Row extends { id: unknown }> = {
  all: () => Row[]
  find: (id: unknown) => Row | undefined
  add: (row: Row) => Row
  /** Changes the row with that id and gives it back; nothing when there is none. */
  change: (id: unknown, changes: Partial<Row>) => Row | undefined
  remove: (id: unknown) => void
}

const resets: (() => void)[] = []

/** Every collection and everything else that `onFresh` watches begins again. */
export const startAfresh = () => {
  for (const reset of resets) reset()
}
export const onFresh = (reset: () => void) => {
  resets.push(reset)
}

/** Every collection, whatever its rows are. `inUse` has none where nobody has asked yet. */
export const collections: Record<'all' | 'inUse', () => { id: unknown }[]>[] = []

export function collection<Row extends { id: unknown }>(seed: () => Row[]): Collection<Row> {
  let rows: Row[] | undefined
  onFresh(() => {
    rows = undefined
  })
  const all = () => {
    rows ??= seed()
    return rows
  }
  collections.push({ all, inUse: () => rows ?? [] })
  const find = (id: unknown) => all().find(row => isSameId(row.id, id))
  return {
    all,
    find,
    add(row) {
      all().unshift(row)
      return row
    },
    change(id, changes) {
      const row = find(id)
      return row && Object.assign(row, changes)
    },
    remove(id) {
      rows = all().filter(row => !isSameId(row.id, id))
    },
  }
}

const mentions = (value: unknown, wanted: string): boolean =>
  typeof value === 'string'
    ? removeAccents(value).includes(wanted)
    : !!value && typeof value === 'object' && Object.values(value).some(inner => mentions(inner, wanted))

type Asked = { page?: unknown; page_size?: unknown; query?: unknown }

/** One page of the rows that hold the searched text, in the form that nearly every list has. */
export function pageOf<Row>(rows: Row[], { page, page_size, query }: Asked = {}) {
  const size = Number(page_size) || 20
  const wanted = removeAccents(String(query ?? '').trim())
  const found = wanted ? rows.filter(row => mentions(row, wanted)) : rows
  const from = (Math.max(Number(page) || 1, 1) - 1) * size
  return { data: { data: found.slice(from, from + size), totalCount: found.length } }
}

/** Whether one of the values stands in a list like "2,3,4". A filter that isn't given lets everything through. */
export const isAmong = (list: string | undefined, ...values: unknown[]) =>
  !list || list.split(',').some(one => values.some(value => String(value) === one))

const lastSample = 9_000_000
let lastId = lastSample
export const newId = () => ++lastId

/** Whether a record was there from the beginning. */
export const isSample = ({ id }: { id: unknown }) => Number(id) <= lastSample
