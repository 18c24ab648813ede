import { settingApp } from '@/kit/settingApp'
import { ctStatusDeadline } from '@/services/tasks/risk/codes'
import type { RMExplanation } from '@/services/tasks/risk/records'
import { checkDeadlineDepartment, checkStatusDeadline } from '@/services/tasks/risk/rules'

const {
  confirmNow,
  unexplainedError,
  askForExplanation,
  askForExplanationError,
  explained,
  explainedError,
  agreeError,
  doNotAgreeError,
} = ctStatusDeadline

export type OrderState = (typeof ctStatusDeadline)[keyof typeof ctStatusDeadline]

/** How far the explanation of one order has come. Of an explained one the last result says more. */
export function orderState({ status, deadline, results }: RMExplanation, now?: number): OrderState {
  const state = checkStatusDeadline(status, checkDeadlineDepartment(deadline, now))
  if (state !== explained) return state
  const isAgreed = results?.at(-1)?.isConfirmResponsibility
  if (typeof isAgreed === 'boolean') return isAgreed ? agreeError : doNotAgreeError
  return results?.some(({ isReject }) => isReject) ? explainedError : explained
}

/** What people read of each state. */
export const orderStatus: Record<OrderState, { text: string; color?: string }> = {
  [confirmNow]: { text: 'Chưa giải trình' },
  [unexplainedError]: { text: 'Chưa giải trình', color: settingApp.colorText },
  [askForExplanation]: { text: 'Yêu cầu giải trình lại', color: settingApp.oraLigth },
  [askForExplanationError]: { text: 'Yêu cầu giải trình lại', color: settingApp.oraLigth },
  [explained]: { text: 'Đã giải trình', color: settingApp.greenLigth },
  [explainedError]: { text: 'Đã giải trình', color: settingApp.greenLigth },
  [agreeError]: { text: 'Đồng ý lỗi', color: settingApp.greenLigth },
  [doNotAgreeError]: { text: 'Không đồng ý lỗi', color: settingApp.redLigth },
}
