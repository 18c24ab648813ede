import { isSameId } from '@/core/isSameId'
import { ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { statusHandlingTicket } from '@/services/tasks/risk/codes'
import type { RMExplanation, RMHandleableDepartment, RMResult, RMTicket } from '@/services/tasks/risk/records'

/** Where a department explains the ticket as a whole, this is its explanation. */
export const currentExplanation = ({ explanations, status }: RMHandleableDepartment) =>
  explanations?.findLast(one => one.status === status)

/** The department agrees with the fault of an order. That needs no words. */
export const agreement: RMResult = { attachments: [], content: '', isConfirmResponsibility: true }

/** The service adds what it gets to what it has: only new results go, and only where something is answered. */
const withResult = (
  department: RMHandleableDepartment,
  result: RMResult,
  isAnswered: (explanation: RMExplanation) => boolean,
) => ({
  ...department,
  explanations: department.explanations?.map(one => ({ ...one, results: isAnswered(one) ? [result] : [] })),
})

export type Answered = {
  department: RMHandleableDepartment
  /** The order's explanation. Without it the department answers for the ticket as a whole. */
  explanationId?: Id
  /** One answer for all orders. */
  isPeculiarity?: boolean
}

export const explanationOf = ({ department, explanationId }: Answered) =>
  explanationId === undefined
    ? currentExplanation(department)
    : department.explanations?.find(({ id }) => isSameId(id, explanationId))

/** What is sent with a new result; nothing when there is no explanation to which it belongs. */
export function answerWith(result: RMResult, answered: Answered) {
  const explanation = explanationOf(answered)
  if (!explanation) return undefined
  return withResult(answered.department, result, one => !!answered.isPeculiarity || one === explanation)
}

/** The department as it stands in the ticket, as long as it still owes this answer. */
export function openIn({ handleableDepartments }: RMTicket, { department: shown, ...answered }: Answered) {
  const department = handleableDepartments?.find(({ id }) => isSameId(id, shown.id))
  const explanation = department && explanationOf({ ...answered, department })
  return explanation && explanation.status !== statusHandlingTicket.explained ? department : undefined
}

export const sendFailed = 'Có lỗi xảy ra.'

/** For `useAction`. Nothing goes out if a colleague has explained it meanwhile, or something else is asked by now. */
export async function sendAnswer(result: RMResult, { department: shown, ...answered }: Answered) {
  const { id, ticketId } = shown
  const partIn = ({ handleableDepartments }: RMTicket) => handleableDepartments?.find(part => isSameId(part.id, id))
  const explained = (ticket: RMTicket) => {
    const department = partIn(ticket)
    const explanation = department && explanationOf({ ...answered, department })
    return [
      department?.description,
      explanation?.status,
      explanation?.results?.length,
      explanation?.results?.at(-1)?.reason,
    ]
  }
  const ticket = { id: ticketId, handleableDepartments: [shown] }
  const department = partIn(await stillAs(ticket, VelmoraTask.get_rm_ticket_detail(ticketId), explained))
  const sent = department && answerWith(result, { ...answered, department })
  if (!sent) throw new ServiceFailure(sendFailed)
  return VelmoraTask.post_rm_department_result(ticketId, sent)
}
