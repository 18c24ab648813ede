/*
 * Sets, changes or takes back one person's reaction to an item found by its kind and token.
 */
import { type ForumThread, threadOperations } from '../../src/services/ic/thread.ts'
import { answer, Refusal } from '../service.ts'
import { threads } from './forum/records.ts'

/** How each kind of item that takes reactions is found by its comment token. */
export const reactable: Record<string, (token: string) => Pick<ForumThread, 'action'> | undefined> = {
  forum: token => threads.all().find(({ commentToken }) => commentToken === token),
}

answer(threadOperations.reactToItem)(({ typeUrl, token, type }, me) => {
  const item = reactable[typeUrl]?.(token)
  if (!item) throw new Refusal('Nội dung này không còn nữa.')
  const others = item.action?.filter(({ createdBy }) => createdBy !== me.zeniId) ?? []
  // The old reaction was filtered out above, so each person has at most one; without a `type` it
  // is simply gone.
  item.action = type ? [...others, { createdBy: me.zeniId, type }] : others
  return { data: true }
})
