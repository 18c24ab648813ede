import { dataOf, failureTexts, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket, TaskInput } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { answerTo } from './answers'
import type { FinishResult } from './records'
import { isFnish, Status } from './statuses'

/** Whether a ticket was completed with all of this: the answer to an earlier try got lost. */
const isCompletedWith = (
  { ticket_Status, content, attachments, additionalInfo }: CampaignTicket,
  { value, listUrl, additionalInfo: answers = [] }: FinishResult,
) =>
  ticket_Status === Status.completed &&
  (!value || value === content) &&
  listUrl.every(({ name }) => attachments?.some(file => file.isConfig && file.name === name)) &&
  answers.every(answer => answer.isPlace || answer.value === answerTo(additionalInfo, answer.key))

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
    const data = dataOf(await asked.catch(stopAtFailure))
    if (data && isCompletedWith(data, finish)) return { data }
  }
  const now = await stillAs(shown, asked, part)
  if (isFnish(now.ticket_Status)) throw new ServiceFailure(failureTexts.quicker, 409)
  return rootOf(VelmoraTask.updateTask({ idTask: shown.id, taskUpdate: bodyOf(now) }))
}
