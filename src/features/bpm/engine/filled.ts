import { isSameId } from '../../../core/isSameId.ts'
import type { FormControl } from '../../../services/tavro/control.ts'
import { EControlType } from '../../../services/tavro/enums.ts'
import { chosenOf, getValueFromControlData, isControlNullData } from '../values/controlData.ts'
import { getAutoData } from './autoInput.ts'
import {
  columnsOf,
  isAsStored,
  isComputed,
  isHidden,
  isSubmitted,
  isTable,
  type Scope,
  storedData,
} from './controls.ts'
import { isAddedLine } from './lines.ts'
import { isOpen, isTypable } from './rights.ts'

/** Blanks, a lone minus and a choice that can't be read are no value, and what is computed fills no table. */
export function isFilled(control: FormControl, lineId?: string): boolean {
  if (isTable(control)) {
    const columns = columnsOf(control).filter(column => !isComputed(column))
    return !!control.lineIds?.some(id => columns.some(column => isFilled(column, id)))
  }
  const data = storedData(control, lineId).trim()
  if (control.type === EControlType.textBox || control.type === EControlType.textArea) return !!data
  const value = getValueFromControlData(control.type, data, true)
  if (value === '') return chosenOf(control, data).some(option => option.value !== '')
  return !isControlNullData(data) && value !== null && !Number.isNaN(value)
}

/** It is empty, or holds what came by itself. */
function isUntouched(column: FormControl, lineId: string, { form, colleague }: Scope) {
  const { type, controlConfig } = column
  if (isComputed(column) || type === EControlType.remoteData || !isFilled(column, lineId)) return true
  const data = storedData(column, lineId)
  if (controlConfig?.autoInput?.isActive) return getAutoData(column, lineId, form) === data
  const [chosen] = chosenOf(column, data)
  const isOneOf = (...ids: unknown[]) => ids.some(id => isSameId(id, chosen?.value))
  if (type === EControlType.employee) return isOneOf(colleague?.zeniId, form.createdBy)
  if (type !== EControlType.department) return false
  return isOneOf(colleague?.mainPosition?.departmentId, form.departmentInCharge?.departmentId)
}

/** Whoever a table asks for is meant in a line that was added, and so is whoever was chosen in a round. */
const isMeant = (column: FormControl, lineId: string, scope: Scope) =>
  (column.type === EControlType.employee || column.type === EControlType.department) &&
  isFilled(column, lineId) &&
  ((isAddedLine(lineId) && column.isRequired) || (isSubmitted(scope.form) && !isAsStored(column, lineId, scope)))

const isUnfilled = (table: FormControl, lineId: string, scope: Scope) =>
  columnsOf(table).every(column => isUntouched(column, lineId, scope))

/**
 * It lacks nothing that the table asks for. An empty line may be whole if the form itself has brought it, but a budget
 * check would refuse it beside a filled one.
 */
function isWhole(table: FormControl, lineId: string, { form }: Scope) {
  const columns = columnsOf(table).filter(column => isTypable(column, form) && !isHidden(column, form, lineId))
  const mayBeEmpty = !isAddedLine(lineId) && !(table.isCostControlField && isFilled(table))
  return (
    (mayBeEmpty || columns.some(column => isFilled(column, lineId))) &&
    columns.every(column => !column.isRequired || isFilled(column, lineId))
  )
}

/** Nobody has filled in anything yet, and what came by itself isn't all that the table asks for. */
export const isFreshLine = (table: FormControl, lineId: string, scope: Scope) =>
  isUnfilled(table, lineId, scope) &&
  !(columnsOf(table).some(column => column.isRequired && isFilled(column, lineId)) && isWhole(table, lineId, scope))

/**
 * The lines that count: all but those at the end that nobody has filled in and that aren't whole. Of a table that its
 * writer leaves empty none does, but where a line is needed the first.
 */
export function countedLines(table: FormControl, scope: Scope) {
  const lineIds = table.lineIds ?? []
  const counts = (lineId: string) =>
    !isUnfilled(table, lineId, scope) ||
    isWhole(table, lineId, scope) ||
    columnsOf(table).some(column => isMeant(column, lineId, scope))
  const isLeftOut = !isSubmitted(scope.form) && !isFilled(table)
  const counted = isLeftOut ? [] : lineIds.slice(0, lineIds.findLastIndex(counts) + 1)
  return counted.length || !table.isRequired ? counted : lineIds.slice(0, 1)
}

/** Where lines can't come back, none may go. */
export function canDropLines(table: FormControl, form: Scope['form']) {
  const { isAllowAddRow, isAllowDeleteRow } = table.controlConfig?.tableConfig?.editTableDataSetting ?? {}
  const isOwn = [table, ...columnsOf(table)].every(control => isOpen(control, form))
  return isOwn && isAllowAddRow !== false && isAllowDeleteRow !== false
}
