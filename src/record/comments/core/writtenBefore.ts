import { isSameId } from '@/core/isSameId'
import { dataOf, isLost } from '@/core/load/result'
import { readUtc } from '@/core/time/formatTime'
import { type CommentRecord, commentOperations } from '@/services/comment'
import { placesOf } from '@/services/files/attachment'
import type { Id } from '@/services/hr/employee'
import { rootOf } from '@/services/transport/graphqlResult'

/** When comments were sent whose answer is missing, by their `origin`. */
const lost = new WeakMap<object, number>()
/** These are known to be there: whoever says the same once more means it. */
const confirmed = new Set<string>()

type Said = Pick<CommentRecord, 'content'> & Partial<Pick<CommentRecord, 'attachments'>>
/** A comment may be nothing but a picture. Cameras call all of theirs the same; each goes up once, to its own place. */
const saidIn = ({ content, attachments }: Said) => JSON.stringify([content, placesOf(attachments).at(-1)])

/** Clocks differ. */
const slack = 120_000

type Place = {
  token: string
  parentId?: string
  /** The file in the input, or else its draft. Whoever chooses or types the same once more makes another one. */
  origin: object
}
type Created = Pick<CommentRecord, 'id' | 'content'>

/**
 * Sends a comment, unless it has arrived at an earlier try whose answer got lost: then it gives that one, so that those
 * whom it concerns are told now.
 */
export async function sendOnce(
  { token, parentId, origin }: Place,
  written: Said,
  me: Id,
  send: () => Promise<Created | undefined>,
): Promise<Created | undefined> {
  const now = Date.now()
  const before = lost.get(origin)

  async function findArrived(since: number) {
    const { readThread, readReplies } = commentOperations
    const page = await rootOf(parentId ? readReplies(token, parentId, 1, 50, 50) : readThread(token, 1, 50, 50))
    return dataOf(page).data?.find(
      one =>
        isSameId(one.created_By?.id, me) &&
        saidIn(one) === saidIn(written) &&
        !confirmed.has(one.id) &&
        readUtc(one.created_At).valueOf() > since - slack,
    )
  }

  const arrived = before && (await findArrived(before))
  try {
    const created = arrived ? { id: arrived.id, content: arrived.content } : await send()
    lost.delete(origin)
    if (created) confirmed.add(created.id)
    return created
  } catch (caught) {
    if (isLost(caught)) lost.set(origin, before ?? now)
    throw caught
  }
}
