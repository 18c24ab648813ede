import type { FormControl } from '../../../services/tavro/control.ts'
import { ESourceType } from '../../../services/tavro/enums.ts'
import { getAutoData } from './autoInput.ts'
import { columnsOf, controlsOf, isHidden, isTable, linesOf, type Scope } from './controls.ts'
import { canDropLines, countedLines } from './filled.ts'
import { generateId, setLines } from './lines.ts'
import { type Propagation, propagation } from './propagation.ts'

/** Old lines are worked out again too, but a fixed default or a missing result never replaces what they hold. */
function setAutoInputData(table: FormControl, newLineId: string, { form }: Scope, change: Propagation) {
  for (const column of columnsOf(table)) {
    const setting = column.controlConfig?.autoInput
    if (!setting?.isActive) continue
    for (const lineId of setting.autoType === ESourceType.controlData ? linesOf(column) : [newLineId]) {
      const data = getAutoData(column, lineId, form)
      if (data && !isHidden(column, form, lineId)) change.setControlData(column, lineId, data)
    }
  }
}

/** After the line at `after` (-1: in front), or at the end. Conditions, sums and addresses follow. */
export function insertLine(scope: Scope, table: FormControl, after: number | undefined, withAutoInput: boolean) {
  const lineId = generateId('rowId')
  const lineIds = [...(table.lineIds ?? [])]
  lineIds.splice(after === undefined ? lineIds.length : after + 1, 0, lineId)
  setLines(table, lineIds)
  const change = propagation(scope)
  if (withAutoInput) setAutoInputData(table, lineId, scope, change)
  for (const column of columnsOf(table)) change.refresh(column.id, lineId)
  change.linesChanged(table)
  return { lineId, needs: change.settle() }
}

export function keepLines(scope: Scope, table: FormControl, lineIds: string[]) {
  setLines(table, lineIds)
  const change = propagation(scope)
  change.linesChanged(table)
  return change.settle()
}

export const dropFreshLines = (scope: Scope) =>
  controlsOf(scope.form)
    .filter(table => isTable(table) && canDropLines(table, scope.form))
    .flatMap(table => {
      const counted = countedLines(table, scope)
      return counted.length === table.lineIds?.length ? [] : keepLines(scope, table, counted)
    })
