import type { FormControl } from '../../../services/tavro/control.ts'
import { EControlType, EFormValidationErrorType } from '../../../services/tavro/enums.ts'
import type { BpmForm, FormValidationError } from '../../../services/tavro/form.ts'
import { chosenOf, getValueFromControlData, isControlNullData } from '../values/controlData.ts'
import {
  columnsOf,
  entryOf,
  getControlFromSection,
  isComputed,
  isHidden,
  isTable,
  linesOf,
  placesOf,
  storedData,
} from './controls.ts'
import { equationOf, getCurrencyControlsInAutoInput, haveMixedCurrencies } from './equation.ts'
import { hasEditRight, isOpen } from './rights.ts'

const { none, empty, dataSourceChangedName, mixedCurrency } = EFormValidationErrorType

/** Blanks, a lone minus and a choice that can't be read are no value. A table is filled once it has a line. */
export function isFilled(control: FormControl, lineId?: string) {
  if (isTable(control)) return !!control.lineIds?.length
  const data = storedData(control, lineId).trim()
  if (control.type === EControlType.textBox || control.type === EControlType.textArea) return !!data
  const value = getValueFromControlData(control.type, data, true)
  if (value === '') return chosenOf(control, data).some(option => option.value !== '')
  return !isControlNullData(data) && value !== null && !Number.isNaN(value)
}

function errorsOf(control: FormControl, form: BpmForm): FormValidationError[] {
  const { id: controlId, tableId } = control
  const isOwn = isOpen(control, form)
  const isRequired =
    control.isRequired || columnsOf(control).some(column => column.isRequired && !isHidden(column, form))
  const errors: FormValidationError[] = (isOwn && isRequired ? linesOf(control) : [])
    .filter(lineId => !isHidden(control, form, lineId) && !isFilled(control, lineId))
    .map(lineId => ({ id: lineId ? `${controlId}_${lineId}` : controlId, controlId, type: empty, tableId, lineId }))
  const amounts = getCurrencyControlsInAutoInput(equationOf(control), form)
  // The sum may stand in a closed section while one of its amounts is the user's to set.
  if (isComputed(control) && haveMixedCurrencies(amounts, form) && (isOwn || amounts.some(one => isOpen(one, form)))) {
    const relativeControls = [...new Set(amounts)].map(({ id }) => ({ id }))
    errors.push({ id: `${controlId}_currency`, controlId, type: mixedCurrency, tableId, relativeControls })
  }
  return errors
}

/** Of what is shown and open for input, in one section or in all: required values, and sums over several currencies. */
export function validateForm(form: BpmForm, sectionId?: string) {
  const errors = [...placesOf(form).values()]
    .filter(({ control, section }) => !isHidden(control, form) && (!sectionId || section.id === sectionId))
    .flatMap(({ control }) => errorsOf(control, form))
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
  const errors = formData && validate ? validateForm(formData, sectionId).errors : []
  const isAllowed = !!formData && hasEditRight(formData, zeniId, selectedActionIds, sectionId)
  return { isValid: isAllowed && !errors.length, captureData: { errors } }
}

/** Whether an error is still true of the form. What the service refused for a reason of its own stays. */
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
  return (
    error.type !== mixedCurrency || haveMixedCurrencies(getCurrencyControlsInAutoInput(equationOf(control), form), form)
  )
}
