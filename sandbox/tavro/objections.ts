/** What the service has against a form that is sent or confirmed. */
import type { FormControl, FormSection } from '../../src/services/tavro/control.ts'
import {
  EControlType,
  EControlVisibilityStatus,
  EDataListType,
  EFormStatus,
  EFormValidationErrorType,
  ESectionVisibilityStatus,
} from '../../src/services/tavro/enums.ts'
import type { BpmForm, FormValidationError } from '../../src/services/tavro/form.ts'
import type { ConcurrencyWarning } from '../../src/services/tavro/handling.ts'
import { flows, type StoredForm } from './records.ts'
import { dataSources } from './sources.ts'
import { cellsOf, controlIn, isEmpty, optionIn } from './values.ts'

/** The sender has evaluated the conditions. */
const isShown = ({ visibilityStatus }: Pick<FormControl, 'visibilityStatus'>) =>
  visibilityStatus !== EControlVisibilityStatus.hide && visibilityStatus !== EControlVisibilityStatus.hideColumn

/** Nobody can fill what is worked out. */
const isAutomatic = ({ controlConfig: config }: FormControl) =>
  !!(config?.complexAutoInput?.isActive || config?.autoInput?.isActive)

/**
 * Goes down into grouped controls and reports their members; whether the group itself is required
 * isn't looked at. Controls that work out their own value are passed over with all they hold.
 */
function emptyIn(control: FormControl): FormValidationError[] {
  const { id, tableId, isRequired, itemInfo, controls } = control
  if (isAutomatic(control)) return []
  if (controls) return controls.filter(isShown).flatMap(emptyIn)
  // A table column is checked line by line, any other control as a single cell without a line. The
  // error id joins both, so two empty lines of one column give two distinct errors.
  const cells = tableId ? (itemInfo ?? []).filter(isShown) : [{ data: control.data, lineId: undefined }]
  return cells
    .filter(({ data }) => isRequired && isEmpty(data))
    .map(({ lineId }) => ({
      id: id + (lineId ?? ''),
      controlId: id,
      type: EFormValidationErrorType.empty,
      tableId,
      lineId,
    }))
}

function renamedIn({ id, type, data, controlConfig }: FormControl): FormValidationError[] {
  const list = controlConfig?.dataSourceConfig
  if (type !== EControlType.singleSelect || list?.dataListType !== EDataListType.dataSource) return []
  const { text, value } = optionIn(data)
  // Compares the stored choice with the source by id. If row 7 was chosen as "Tea" and is now
  // called "Green tea", the error carries the new name. A row that is no longer in the source
  // raises nothing.
  const row = dataSources[list.id ?? '']?.find(row => row.id === value)
  if (!row || row.name === text) return []
  const renamed = { optionValue: row.id, optionNameChanged: row.name }
  return [{ id, controlId: id, type: EFormValidationErrorType.dataSourceChangedName, ...renamed }]
}

/**
 * Hidden sections and controls are left out before the checks, so a required field that nobody can
 * see doesn't block the form.
 */
export const errorsIn = (sections: FormSection[]) =>
  cellsOf(sections.filter(({ visibilityStatus }) => visibilityStatus !== ESectionVisibilityStatus.hide))
    .filter(isShown)
    .flatMap(control => [...emptyIn(control), ...renamedIn(control)])

/**
 * Looks for other forms of the same flow in progress with the same choice in the flow's
 * `oneAtATime` control. A form without a choice gets no warnings, so two blank ones don't object
 * to each other.
 */
export function warningsFor(form: BpmForm, all: StoredForm[]): ConcurrencyWarning[] {
  const key = flows.find(form.flowId)?.oneAtATime
  const choiceIn = (one: BpmForm) => optionIn(controlIn(one, key)?.data)
  const { text, value } = choiceIn(form)
  return all
    .map(other => other.form)
    .filter(other => other.id !== form.id && other.flowId === form.flowId && other.status === EFormStatus.inProgress)
    .filter(other => value !== undefined && choiceIn(other).value === value)
    .map(({ id, code }) => ({ message: `Phiếu ${code} cho ${text} cũng đang được xử lý.`, formId: id, formCode: code }))
}
