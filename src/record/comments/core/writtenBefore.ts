import { onPersonChange } from '@/core/forget'
import { isSameId } from '@/core/isSameId'
import { dataOf, isLost } from '@/core/load/result'
import { readUtc } from '@/core/time/formatTime'
import { type CommentRecord, commentOperations } from '@/services/comment'
import { placesOf } from '@/services/files/attachment'
import type { Id } from '@/services/hr/employee'
import { rootOf } from '@/services/transport/graphqlResult'

/** The comments whose answer is missing. */
let lost: { thread: string; said: string; since: number }[] = []
onPersonChange(() => {
  lost = []
})
/** Whoever empties the input has seen that it is there. `thread` as `useUnsent` takes it. */
export const forgetLost = (thread: string) => {
  lost = lost.filter(one => one.thread !== thread.trim())
}
/** These are known to be there: whoever says the same once more means it. */
const confirmed = new Set<string>()

type Said = Pick<CommentRecord, 'content'> & Partial<Pick<CommentRecord, 'attachments'>>
/** A comment may be nothing but a picture. Cameras call all of theirs the same; each goes up once, to its own place. */
const saidIn = ({ content, attachments }: Said) => JSON.stringify([content, placesOf(attachments).at(-1)])

const minute = 60_000
/** After that "ok" is a new one. */
const timeToTryAgain = 10 * minute
/** Clocks differ. */
const slack = 2 * minute

type Created = Pick<CommentRecord, 'id' | 'content'>

/**
 * Sends a comment, unless an attempt with the same words has arrived although its answer got lost: then it gives that
 * one, so that those whom it concerns are told now.
 */
export async function sendOnce(
  { token, parentId }: { token: string; parentId?: string },
  written: Said,
  me: Id,
  send: () => Promise<Created | undefined>,
): Promise<Created | undefined> {
  const thread = `${token} ${parentId ?? ''}`.trim()
  const said = saidIn(written)
  const now = Date.now()
  const before = lost.find(one => one.thread === thread && one.said === said && now - one.since < timeToTryAgain)

  async function findArrived(since: number) {
    const { readThread, readReplies } = commentOperations
    const page = await rootOf(parentId ? readReplies(token, parentId, 1, 50, 50) : readThread(token, 1, 50, 50))
    return dataOf(page).data?.find(
      one =>
        isSameId(one.created_By?.id, me) &&
        saidIn(one) === said &&
        !confirmed.has(one.id) &&
        readUtc(one.created_At).valueOf() > since - slack,
    )
  }

  const arrived = before && (await findArrived(before.since))
  try {
    const created = arrived ? { id: arrived.id, content: arrived.content } : await send()
    lost = lost.filter(one => one !== before)
    if (created) confirmed.add(created.id)
    return created
  } catch (caught) {
    if (isLost(caught)) lost = [...lost.filter(one => one !== before), { thread, said, since: now }]
    throw caught
  }
}
