import { isSameId } from '@/core/isSameId'
import { EActionStatus, EFormDataBaseOn, EFormStatus } from '@/services/tavro/enums'
import type { BpmForm } from '@/services/tavro/form'
import { confirmersOf } from '@/services/tavro/process'
import { getAllAction } from '../engine/actions'
import { waitingActions } from '../engine/rights'
import type { FormSession } from '../engine/session'

/** The rounds that wait for this person. */
export const ownRounds = (form: BpmForm, zeniId: number) =>
  form.status === EFormStatus.inProgress ? waitingActions(form, zeniId) : []

/** Those of them that the user has chosen to handle: all, to begin with. */
export const roundsInHand = ({ form, colleague, selectedActionIds }: FormSession) =>
  ownRounds(form, colleague.zeniId).filter(({ id }) => selectedActionIds.includes(id))

export const sectionsFilledBy = (form: BpmForm, actionIds: string[]) =>
  (form.currentActions ?? []).flatMap(action => (actionIds.includes(action.id) && action.inputSectionIds) || [])

/** The creator can, until the first round has been handled. */
export const canCancel = (form: BpmForm, zeniId: number) =>
  isSameId(form.createdBy, zeniId) &&
  form.process?.[1]?.actions?.[0]?.status === EActionStatus.valid &&
  form.status !== EFormStatus.canceled

export const canCheckBudget = (form: BpmForm, zeniId: number) =>
  ownRounds(form, zeniId).length > 0 &&
  !!form.currentActions?.some(({ id }) => form.costControl?.checkBudgetActionIds?.includes(id))

/** Whoever only follows a form can't change who else does. */
export const canManageFollowers = (form: BpmForm, zeniId: number) =>
  !!form.hasFormPermission ||
  isSameId(form.createdBy, zeniId) ||
  getAllAction(form.process).some(action => confirmersOf(action).some(id => isSameId(id, zeniId)))

export const originLabels: Partial<Record<EFormDataBaseOn, string>> = {
  [EFormDataBaseOn.byProcess]: 'Được tạo từ phiếu',
  [EFormDataBaseOn.clone]: 'Sao chép từ',
}
