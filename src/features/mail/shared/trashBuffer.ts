import type { Id } from '@/services/hr/employee'

type Row = { id: Id }
/** With the place it had when it was taken out of its list. */
export type Taken<R> = R & { indexDelete?: number }

export const isRow = (row: Row) => (other: Row) => String(other.id) === String(row.id)

/** The rows are taken out one after the other, so each place counts the removals before it. */
export function withPlaces<R extends Row>(taken: R[], list: Row[]): Taken<R>[] {
  const left = [...list]
  return taken.map(row => {
    const indexDelete = left.findIndex(isRow(row))
    if (indexDelete < 0) return row
    left.splice(indexDelete, 1)
    return { ...row, indexDelete }
  })
}

/** The last one out goes back first: then each stands where it stood. */
export function putBack<R extends Row>(taken: Taken<R>[], list: R[]) {
  const rows = [...list]
  for (const { indexDelete = 0, ...row } of [...taken].reverse()) {
    if (!rows.some(isRow(row))) rows.splice(indexDelete, 0, row as unknown as R)
  }
  return rows
}
