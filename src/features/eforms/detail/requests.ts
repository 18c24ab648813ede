import { type ApiResult, answerOf, noRecord, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { randomId } from '@/core/randomId'
import { VelmoraEform } from '@/services/eform'
import type { Eform } from '@/services/eform/eform'
import type { Colleague } from '@/services/hr/employee'
import type { PlacedAction } from './rules'

/** This service has agreed only when its answer has `data`. */
function agreed(answer: ApiResult<{ data?: unknown }>) {
  // A session that has ended is no refusal of this service.
  if (answer === undefined || (answer && answer.message === noRecord.message)) answerOf(answer)
  const { error, data, message: said, status } = { data: undefined, status: undefined, ...(answer || {}) }
  if (!error && data) return { data }
  const message = error && typeof said === 'string' && said.trim()
  throw new ServiceFailure(message || 'Lỗi hệ thống, vui lòng thử lại!', status)
}

export type Decision = { form: Eform; action: PlacedAction; reason: string; me: Colleague | null }

const bodyOf = ({ action: { actionIndex, roundIndex }, reason, me }: Decision) => ({
  userInfo: me,
  actionIndex,
  roundIndex,
  reason,
  // The service expects this from every phone.
  mobileInfo: { os: 'android' },
})

/** What is read before a decision. A service may give a file another address each time. */
const contentOf = ({ formName, costCenter, formSections }: Eform) => [
  formName,
  costCenter?.isActive,
  formSections?.map(({ name, description, formDataJsonSchema }) => [
    name,
    description,
    formDataJsonSchema?.replace(/https?:[^\s"'\\]+/g, ''),
  ]),
]

/** Nobody decides on another form than they have read. Colleagues may decide on steps beside this one meanwhile. */
const asRead = ({ form, action: { roundIndex, actionIndex } }: Decision) =>
  stillAs(form, VelmoraEform.get_detail_eform(form.id), now => {
    const action = now.approveds?.[roundIndex]?.actions?.[actionIndex]
    return [now.status, ...contentOf(now), action?.approveActionId, action?.isCurrentWaiting, action?.approved]
  })

export async function approvedEform(decision: Decision, row: object) {
  const form = await asRead(decision)
  await VelmoraEform.checkvalid_approve_eta(row).then(agreed).catch(stopAtFailure)
  return agreed(await VelmoraEform.approved(form.id, randomId(), { ...bodyOf(decision), form, actionType: 1 }))
}

export async function rejectEform(decision: Decision) {
  const { id } = await asRead(decision)
  return agreed(await VelmoraEform.rejected(id, bodyOf(decision)))
}
