import { isSameId } from '@/core/isSameId'
import { dataIfAny, failureTexts, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket, TaskInput } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { store } from '@/store'
import { holds } from './payload'
import type { FinishResult } from './records'
import { isFnish, logsOf, Status } from './statuses'

/** Whether the user has completed a ticket with all of this already: the answer to an earlier try got lost. */
const isCompletedWith = (ticket: CampaignTicket, { value, listUrl, additionalInfo }: FinishResult) =>
  ticket.ticket_Status === Status.completed &&
  isSameId(logsOf(ticket, Status.completed).at(-1)?.created_By?.id, store.getState().app.colleague?.zeniId) &&
  (!value || value === ticket.content) &&
  holds(ticket, additionalInfo, listUrl)

/**
 * Changes a ticket as it is by now. Fails when a colleague has changed the same `part` since it was shown, or has ended
 * the ticket. A completion whose answer got lost isn't sent twice, but told as done.
 */
export async function updateTicket(
  shown: CampaignTicket,
  part: (ticket: CampaignTicket) => unknown[],
  bodyOf: (now: CampaignTicket) => TaskInput,
  finish?: FinishResult,
) {
  const asked = rootOf(VelmoraTask.getTaskById(shown.id))
  if (finish) {
    const data = await dataIfAny(asked)
    if (data && isCompletedWith(data, finish)) return { data }
  }
  const now = await stillAs(shown, asked, part)
  if (isFnish(now.ticket_Status)) throw new ServiceFailure(failureTexts.quicker, 409)
  return rootOf(VelmoraTask.updateTask({ idTask: shown.id, taskUpdate: bodyOf(now) }))
}
