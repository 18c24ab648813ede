import type { FormControl } from '../../../services/tavro/control.ts'
import { EFormValidationErrorType } from '../../../services/tavro/enums.ts'
import type { BpmForm, FormValidationError } from '../../../services/tavro/form.ts'
import { chosenOf } from '../values/controlData.ts'
import { isPastDay } from '../values/dates.ts'
import { isDate } from './autoInput.ts'
import {
  columnsOf,
  entryOf,
  getControlFromSection,
  isComputed,
  isHidden,
  isSubmitted,
  linesOf,
  placesOf,
  type Scope,
  storedData,
} from './controls.ts'
import { amountsOf, haveMixedCurrencies } from './equation.ts'
import { countedLines, isFilled } from './filled.ts'
import { hasEditRight, isOpen, isTypable } from './rights.ts'

const { none, empty, invalid, dataSourceChangedName, mixedCurrency } = EFormValidationErrorType

/** A fresh line of a table asks for nothing. */
function errorsOf(control: FormControl, scope: Scope): FormValidationError[] {
  const { form } = scope
  const { id: controlId, tableId } = control
  const errorOf = (type: EFormValidationErrorType, lineId?: string) => ({
    ...{ id: lineId ? `${controlId}_${lineId}` : controlId, controlId, type, tableId, lineId },
  })
  const table = getControlFromSection(tableId, form)
  const lines = (table ? countedLines(table, scope) : [undefined]).filter(lineId => !isHidden(control, form, lineId))
  const asks = (one: FormControl) => !!one.isRequired && isTypable(one, form) && !isHidden(one, form)
  // Where a cell says what is missing, its table needn't.
  const isAsked = asks(control) && !(control.lineIds?.length && columnsOf(control).some(asks))
  const errors: FormValidationError[] = [
    ...(isAsked ? lines.filter(lineId => !isFilled(control, lineId)) : []).map(lineId => errorOf(empty, lineId)),
    ...lines.filter(lineId => isOverdue(control, form, lineId)).map(lineId => errorOf(invalid, lineId)),
  ]
  const amounts = amountsOf(control, form)
  // The sum may stand in a closed section while one of its amounts is the user's to set.
  const isOwn = [control, ...amounts].some(one => isOpen(one, form))
  if (isOwn && isComputed(control) && haveMixedCurrencies(amounts, form)) {
    const relativeControls = [...new Set(amounts)].map(({ id }) => ({ id }))
    errors.push({ id: `${controlId}_currency`, controlId, type: mixedCurrency, tableId, relativeControls })
  }
  return errors
}

/** A day that has passed since its draft was saved. Whoever confirms a form can't help that. */
const isOverdue = (control: FormControl, form: BpmForm, lineId?: string) =>
  isDate(control) &&
  !isSubmitted(form) &&
  isTypable(control, form) &&
  !control.controlConfig?.autoInput?.isActive &&
  isPastDay(control, storedData(control, lineId))

/** Of what is shown and open for input, in one section or in all: required values, and sums over several currencies. */
export function validateForm(scope: Scope, sectionId?: string) {
  const { form } = scope
  const errors = [...placesOf(form).values()]
    .filter(({ control, section }) => !isHidden(control, form) && (!sectionId || section.id === sectionId))
    .flatMap(({ control }) => errorsOf(control, scope))
  return { errors, invalidControl: getControlFromSection(errors[0]?.controlId, form) }
}

type Check = {
  formData?: BpmForm | null
  selectedActionIds?: string[]
  sectionId?: string
  validate?: boolean
  zeniId?: number
}

/** The right to fill a section, or to handle the form; with `validate` the values must be in order too. */
export function checkEditSectionPermission({ formData, selectedActionIds, sectionId, validate, zeniId }: Check) {
  const errors = formData && validate ? validateForm({ form: formData }, sectionId).errors : []
  const isAllowed = !!formData && hasEditRight(formData, zeniId, selectedActionIds, sectionId)
  return { isValid: isAllowed && !errors.length, captureData: { errors } }
}

/** The value itself won't do, mostly for a reason that only the service knows. */
export const isVerdict = ({ type, isBudgetError }: FormValidationError) =>
  type === invalid || (type === none && !isBudgetError)

/** Whether an error is still true of the form. A verdict is, until its value changes. */
export function stillHolds(error: FormValidationError, form: BpmForm) {
  const control = getControlFromSection(error.controlId, form)
  if (!control) return true
  if (error.lineId && control.tableId && !entryOf(control, error.lineId)) return false
  if (isHidden(control, form, error.lineId)) return false
  const lines = error.lineId ? [error.lineId] : linesOf(control)
  if (error.type === empty || (error.type === none && error.isBudgetError)) {
    return lines.some(lineId => !isHidden(control, form, lineId) && !isFilled(control, lineId))
  }
  if (error.type === dataSourceChangedName) {
    const chosen = lines.flatMap(lineId => chosenOf(control, storedData(control, lineId)))
    return chosen.some(({ value }) => String(value) === String(error.optionValue))
  }
  return error.type !== mixedCurrency || haveMixedCurrencies(amountsOf(control, form), form)
}
