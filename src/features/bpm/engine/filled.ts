import { isSameId } from '../../../core/isSameId.ts'
import type { FormControl } from '../../../services/tavro/control.ts'
import { EControlType } from '../../../services/tavro/enums.ts'
import { chosenOf, getValueFromControlData, isControlNullData } from '../values/controlData.ts'
import { getAutoData } from './autoInput.ts'
import { columnsOf, isComputed, isHidden, isTable, type Scope, storedData } from './controls.ts'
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

/** Nobody has filled in anything yet. */
export const isFreshLine = (table: FormControl, lineId: string, scope: Scope) =>
  columnsOf(table).every(column => isUntouched(column, lineId, scope))

/** What came by itself may be all that a line needs. */
function isWhole(table: FormControl, lineId: string, { form }: Scope) {
  const columns = columnsOf(table).filter(column => isTypable(column, form) && !isHidden(column, form, lineId))
  return (
    columns.some(column => isFilled(column, lineId)) &&
    columns.every(column => !column.isRequired || isFilled(column, lineId))
  )
}

/** The lines that count. A fresh one doesn't, except where a table needs a line and has no other. */
export function countedLines(table: FormControl, scope: Scope) {
  const lineIds = table.lineIds ?? []
  const counted = lineIds.filter(lineId => !isFreshLine(table, lineId, scope) || isWhole(table, lineId, scope))
  return counted.length || !table.isRequired ? counted : lineIds.slice(0, 1)
}

/** Where lines can't come back, none may go. */
export function canDropLines(table: FormControl, form: Scope['form']) {
  const { isAllowAddRow, isAllowDeleteRow } = table.controlConfig?.tableConfig?.editTableDataSetting ?? {}
  const isOwn = [table, ...columnsOf(table)].every(control => isOpen(control, form))
  return isOwn && isAllowAddRow !== false && isAllowDeleteRow !== false
}
