import { failureTexts, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket, TaskInput } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { isFnish } from './statuses'

/**
 * Changes a ticket as it is by now. Fails when a colleague has changed the same `part` since it was shown, or has ended
 * the ticket: a completion whose answer got lost isn't sent twice either.
 */
export async function updateTicket(
  shown: CampaignTicket,
  part: (ticket: CampaignTicket) => unknown[],
  bodyOf: (now: CampaignTicket) => TaskInput,
) {
  const now = await stillAs(shown, rootOf(VelmoraTask.getTaskById(shown.id)), part)
  if (isFnish(now.ticket_Status)) throw new ServiceFailure(failureTexts.quicker, 409)
  return rootOf(VelmoraTask.updateTask({ idTask: shown.id, taskUpdate: bodyOf(now) }))
}
