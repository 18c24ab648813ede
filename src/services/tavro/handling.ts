import { type Done, get, gives, post } from '../transport/operation.ts'
import type { BudgetCheckResult } from './budget.ts'
import type { EActionStatus, EProcessActionType, ERequestClientType, ETriggerActionType } from './enums.ts'
import type { BpmForm, FormValidationError } from './form.ts'
import type { ConfirmationInfo } from './process.ts'

export type FormHandlingRequest = {
  form: BpmForm
  /** The rounds to confirm or reject; for a new form, its start action. */
  actionIds: string[]
  /** `form` carries the confirmers that the user chose for the next step. */
  isSkipGenerateConfirmerForNextStep: boolean
  note: string
  isIgnoreCheckBudgetWarning: boolean
  isSkipWarning: boolean
}

/** Another form that is under way for the same matter. */
export type ConcurrencyWarning = { message?: string; formId?: string; formCode?: string }

/** The form has moved on only when none of the four objections is set. They are read in the order below. */
export type FormHandlingResult = {
  form: BpmForm | null
  /** Into `process`; -1 when no step follows. */
  nextValidStepIndex: number
  needToSelectConfirmer?: boolean
  isCostControlError?: boolean
  costControlResponse?: BudgetCheckResult | null
  errors?: FormValidationError[] | null
  warnings?: ConcurrencyWarning[] | null
}

/** One round of a form's history. An entry with `fromZeniIds` is a delegation, made at `createdAt`. */
export type ProcessLogEntry = {
  id: string
  actionId: string
  actionName: string
  actionType: EProcessActionType
  actionStatus: EActionStatus
  confirmationInfo?: ConfirmationInfo | null
  note?: string
  fromZeniIds?: number[] | null
  toZeniIds?: number[] | null
  createdAt?: string
}

export const handlingOperations = {
  postFormHandling: post(
    'bpm',
    '/form/postFormHandling',
    (triggerType: ETriggerActionType, request: FormHandlingRequest, clientType?: ERequestClientType) => ({
      ...request,
      triggerType,
      clientType,
    }),
    gives<{ data: FormHandlingResult }>,
  ),
  cancelForm: post('bpm', '/form/cancelForm', (formId: string) => ({ formId }), gives<Done>),
  getProcessLog: get(
    'bpm',
    '/form/getProcessLog',
    (formId: string) => ({ formId }),
    gives<{ data: ProcessLogEntry[] }>,
  ),
}
