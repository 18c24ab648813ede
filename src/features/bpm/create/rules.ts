/*
 * Decides from plain values which units somebody may propose from and whether a flow takes a form,
 * and words the reasons. `undefined` stands for no refusal. `obstacleOf` builds on `refusalOf` and
 * changes only the text for a changed version, so the two can't disagree on whether a form is
 * taken.
 */
import { isSameId } from '@/core/isSameId'
import type { Colleague } from '@/services/hr/employee'
import { EFlowStatus, EFormValidationErrorType } from '@/services/tavro/enums'
import type { BpmFlow, DepartmentInCharge } from '@/services/tavro/flow'
import type { BpmForm, FormValidationError } from '@/services/tavro/form'
import { checkCanCreateFormByFlow } from '../engine/prepare'
import { getUnique } from '../values/lists'

/** The units in which somebody holds a position within their own company. */
export function unitsOf({
  mainPosition,
  actingPositions,
  subCompanyId,
}: Pick<Colleague, 'mainPosition' | 'actingPositions' | 'subCompanyId'>): DepartmentInCharge[] {
  const acting = getUnique(actingPositions ?? [], 'departmentId')
  // A main position whose department is also an acting one is left out here, or the unit would be
  // listed twice.
  const hasMain = mainPosition && !acting.some(({ departmentId }) => isSameId(departmentId, mainPosition.departmentId))
  // The main position takes the person's own `subCompanyId`, so only acting ones can fail the
  // filter. A name such as 'A・B' is cut to 'A', and a missing one becomes ''.
  return [...(hasMain ? [{ ...mainPosition, subCompanyId }] : []), ...acting]
    .filter(position => String(position.subCompanyId) === String(subCompanyId))
    .map(({ departmentId, departmentCode, departmentName }) => ({
      departmentId,
      departmentCode,
      departmentName: departmentName?.split('・')[0] ?? '',
    }))
}

/**
 * A status without an entry gets the general text in `refusalOf`.
 */
const refusals: Partial<Record<EFlowStatus, string>> = {
  [EFlowStatus.inActive]: 'Quy trình này đã ngưng sử dụng. Bạn không thể tạo phiếu của quy trình này.',
  [EFlowStatus.notAllowCreateForm]: 'Bạn không có quyền tạo phiếu của quy trình này.',
  [EFlowStatus.deleted]: 'Quy trình này đã được xoá. Bạn không thể tạo phiếu của quy trình này.',
}

/**
 * `obstacleOf` recognises this case by the text itself, so it has to differ from each text in
 * `refusals`.
 */
const versionChanged = 'Flow version has been changed'

/** Why the flow, as it is now, doesn't take this form, or without one any new form. */
export function refusalOf(
  flow: Pick<BpmFlow, 'status' | 'flowVersion'>,
  form?: Pick<BpmForm, 'baseOnFlowVersion' | 'dataBaseOn'>,
) {
  // Compared as text: 3 and '3' agree, and so do two missing versions. The version comes before
  // the status, so a form based on 3 gets this reason at version 4 even if the flow is deleted.
  if (form && String(flow.flowVersion ?? '') !== String(form.baseOnFlowVersion ?? '')) {
    return versionChanged
  }
  if (checkCanCreateFormByFlow(form, flow)) return undefined
  return refusals[flow.status] ?? 'Bạn không thể tạo phiếu của quy trình này.'
}

/** The same for a form that stays on show without being sent. */
export function obstacleOf(...given: Required<Parameters<typeof refusalOf>>) {
  const refusal = refusalOf(...given)
  return refusal === versionChanged
    ? 'Quy trình đã thay đổi nên phiếu này không gửi được nữa. Bạn vẫn xem lại được nội dung để tạo phiếu mới.'
    : refusal
}

/**
 * One error of another type is enough for the general text.
 */
export const validationText = (errors: Pick<FormValidationError, 'type'>[]) =>
  errors.every(({ type }) => type === EFormValidationErrorType.empty)
    ? 'Vui lòng điền đầy đủ thông tin'
    : 'Có lỗi xảy ra. Vui lòng kiểm tra lại'
