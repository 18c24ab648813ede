import { readUtc } from '@/core/time/formatTime'

type Timed = { id: string; created_At: string | number }

const timeOf = ({ created_At }: Timed) => (typeof created_At === 'number' ? created_At : readUtc(created_At).valueOf())

/**
 * A thread reads from old to new. A page that came newest first is turned round and goes above what is there; one
 * that came oldest first goes below. New comments push old ones onto the next page: those stand once.
 */
export function mergePage<Row extends { id: string }>(held: Row[], page: Row[], isNewestFirst = true): Row[] {
  const ids = new Set(held.map(({ id }) => id))
  const fresh = page.filter(({ id }) => !ids.has(id) && ids.add(id))
  return isNewestFirst ? [...fresh.reverse(), ...held] : [...held, ...fresh]
}

/** The reply that stands under a comment, wherever the service has put it in its list. */
export const newestOf = <Row extends Timed>(rows: Row[] | null | undefined) =>
  rows?.length ? rows.reduce((newest, row) => (timeOf(row) >= timeOf(newest) ? row : newest)) : undefined

type Threaded<Row> = { id: string; replies?: { totalCount: number; data: Row[] } }

/** Changes one comment, or one reply under a comment. All other rows stay the same objects, and aren't drawn anew. */
export const changeComment = <Row extends Threaded<Row>>(rows: Row[], id: string, change: (row: Row) => Row): Row[] =>
  rows.map(row => {
    if (row.id === id) return change(row)
    if (!row.replies?.data.some(reply => reply.id === id)) return row
    return { ...row, replies: { ...row.replies, data: changeComment(row.replies.data, id, change) } }
  })
