import { ctStatusDeadline, groupIncident } from '@/services/tasks/risk/codes'
import type { OrderState } from '../shared/orderStatus'

const { confirmNow, unexplainedError, askForExplanation, askForExplanationError } = ctStatusDeadline
const isAnyOf = (state: OrderState, ...states: OrderState[]) => states.includes(state)

/**
 * What a tap on an order's status does: it asks whether the department agrees with the fault, opens the form, or shows
 * what the department has said. Other departments' orders can only be read.
 */
export function orderStep(state: OrderState, group: number | undefined, isAllowHandle: boolean | undefined) {
  if (!isAllowHandle) {
    return isAnyOf(state, unexplainedError, askForExplanationError, confirmNow) ? undefined : 'read'
  }
  if (isAnyOf(state, confirmNow, askForExplanation)) {
    return group === groupIncident.multilineIncident ? 'choose' : 'explain'
  }
  return state === unexplainedError ? undefined : 'read'
}
