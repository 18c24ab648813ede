/*
 * Turns the answer of a budget check into texts for the user, rows for a list and error marks in
 * the form. Marking starts from the cost control fields named in the first message, which the
 * form's costControl setup turns into control ids; for error802 the form itself is examined too.
 * Both canMark and markBudgetErrors take their ids from that one lookup, so they agree on which
 * controls are at fault.
 */
import type { BudgetRow } from '@/services/budget'
import type { BudgetCheckResult } from '@/services/tavro/budget'
import { EBMSCheckBudgetResponseCode as Code, EFormValidationErrorType } from '@/services/tavro/enums'
import type { BpmForm, FormValidationError } from '@/services/tavro/form'
import { controlsOf, getControlFromSection, getTableId } from '../engine/controls'
import { getValuesFromCostControlFieldSetup } from '../engine/costControl'
import type { FormSession } from '../engine/session'
import { isInSight } from '../engine/useForm'
import { error802 } from './error802'

const fieldErrorCodes: Code[] = [Code.error600, Code.error802, Code.error803, Code.error902]
/** The check failed on fields that the form can point to. */
const isFieldError = ({ responseCode }: BudgetCheckResult) => fieldErrorCodes.includes(responseCode)

/** The service's own words, where it has any. */
export function budgetMessages(result: BudgetCheckResult) {
  const said = (result.messages ?? []).flatMap(({ message, orderLines }) =>
    message ? [orderLines?.length ? `Dòng ${orderLines.join(', ')}: ${message}` : message] : [],
  )
  if (said.length) return said
  if (result.responseCode === Code.warning) return ['Khoản chi này chạm mức cảnh báo của ngân sách.']
  if (isFieldError(result)) return ['Thông tin dùng để kiểm tra ngân sách chưa hợp lệ. Vui lòng kiểm tra lại.']
  return [`Phiếu chưa đạt kiểm tra ngân sách (mã ${result.responseCode}).`]
}

/**
 * The amountTotal after the spread replaces the record's own with what is left: 500 with 120 used
 * gives 380. Missing amounts count as 0.
 */
export const budgetRowsOf = ({ records }: BudgetCheckResult): BudgetRow[] =>
  (records ?? []).map(record => ({
    ...record,
    accountant: record.accountant ?? record.subAccountName ?? '',
    amountTotal: Number(record.amountTotal ?? 0) - Number(record.amountUsed ?? 0),
  }))

/** The fields that the service names; but tables of unequal length are at fault themselves. */
function controlsAtFault(result: BudgetCheckResult, form: BpmForm) {
  const report = result.responseCode === Code.error802 ? error802(form) : undefined
  const named = getValuesFromCostControlFieldSetup(result.messages?.[0]?.errorFields ?? [], form.costControl)
  // When the tables are equal, the report's empty fields stand in only if the service's names led
  // to no control. Codes other than error802 have no report and rely on the names alone.
  return (report && (report.hasUnequalTables || !named.length) ? report.controlIds : named).filter(Boolean)
}

/** There is something to see where the check has failed. */
export const canMark = (session: FormSession, result: BudgetCheckResult) =>
  isFieldError(result) && controlsAtFault(result, session.form).some(controlId => isInSight(session, { controlId }))

/** Marks them in the form, and gives the topmost that is in sight. */
export function markBudgetErrors(session: FormSession, result: BudgetCheckResult) {
  const { form } = session
  const order = controlsOf(form).map(({ id }) => id)
  // The sort changes its array in place, but filter has just made that array, so neither the
  // report nor the setup is reordered. An id that isn't in the form's order gets -1 and comes
  // first.
  const controlIds = controlsAtFault(result, form).sort((a, b) => order.indexOf(a) - order.indexOf(b))
  const refused = session.setErrorBudget({
    code: result.responseCode,
    controlIds,
    orderLines: result.messages?.[0]?.orderLines ?? [],
    errorCostControlInTable: controlIds
      .filter(id => getTableId(id, form))
      .map(id => getControlFromSection(id, form)?.name ?? ''),
  })
  const errors = refused.map(
    ({ controlId, lineId = '' }): FormValidationError => ({
      id: controlId + lineId,
      controlId,
      type: EFormValidationErrorType.none,
      isBudgetError: true,
      tableId: getTableId(controlId, form),
      lineId,
    }),
  )
  // Only a form that is being created also gets these as validation errors; for other variants
  // setErrorBudget is the only call that records them.
  if (session.variant === 'creating') session.setErrors(errors)
  return errors.find(error => isInSight(session, error))
}
