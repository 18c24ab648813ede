import type { TFTicket } from '@/services/tasks/internalRequest'
import { TFTicketStatus as Status } from '@/services/tasks/internalRequestRules'

/** What the person in charge does next with a request as it is now. One that has ended has no step. */
export function nextStep({ status, resultContent, feedbackContent }: Partial<TFTicket>) {
  if (status === Status.waiting) return 'accept'
  if (status === Status.assigned) return 'take'
  if (status !== Status.accepted && status !== Status.handling) return undefined
  return resultContent?.content || feedbackContent?.content ? 'complete' : 'answer'
}
