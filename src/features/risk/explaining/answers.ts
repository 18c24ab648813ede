import { isSameId } from '@/core/isSameId'
import { answerOf, ServiceFailure } from '@/core/load/result'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { RMExplanation, RMHandleableDepartment, RMResult } from '@/services/tasks/risk/records'

/** Where a department explains the ticket as a whole, this is its explanation. */
export const currentExplanation = ({ explanations = [], status }: RMHandleableDepartment) =>
  explanations.findLast(one => one.status === status)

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
  if (!explanation?.results) return undefined
  return withResult(answered.department, result, one => !!answered.isPeculiarity || one === explanation)
}

/** For `useAction`, which shows why it didn't work. */
export async function sendAnswer(result: RMResult, answered: Answered) {
  const department = answerWith(result, answered)
  try {
    if (department) return answerOf(await VelmoraTask.post_rm_department_result(department.ticketId, department))
  } catch {}
  throw new ServiceFailure('Có lỗi xảy ra.')
}
