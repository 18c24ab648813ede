import { stillAs } from '@/core/load/stillAs'
import { stopAtFailure } from '@/services/files/upload'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket, TaskInput } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'

/** Changes a ticket as it is by now. Fails when a colleague has changed the same `part` since it was shown. */
export async function updateTicket(
  shown: CampaignTicket,
  part: (ticket: CampaignTicket) => unknown[],
  bodyOf: (now: CampaignTicket) => TaskInput,
) {
  const now = await stillAs(shown, rootOf(VelmoraTask.getTaskById(shown.id)).catch(stopAtFailure), part)
  return rootOf(VelmoraTask.updateTask({ idTask: shown.id, taskUpdate: bodyOf(now) }))
}
