import type { FormControl } from '../../../services/tavro/control.ts'
import { ESourceType } from '../../../services/tavro/enums.ts'
import { getAutoData, isDate } from './autoInput.ts'
import { columnsOf, controlsOf, isAsStored, isHidden, isTable, linesOf, type Scope, storedData } from './controls.ts'
import { canDropLines, countedLines } from './filled.ts'
import { addedLineId, setLines } from './lines.ts'
import { type Propagation, propagation } from './propagation.ts'

/** The number was missing when the form came, or was what its sources gave, and nobody has changed it since. */
function isWorkedOut(column: FormControl, lineId: string | undefined, scope: Scope) {
  const data = storedData(column, lineId)
  const isAutomatic = !data || (!!scope.stored && getAutoData(column, lineId, scope.stored) === data)
  return isAutomatic && isAsStored(column, lineId, scope)
}

/**
 * Old lines are worked out again too, but what somebody has corrected or taken out stays so, and a missing result never
 * replaces what they hold. Dates follow their sources by themselves.
 */
function setAutoInputData(table: FormControl, newLineId: string, scope: Scope, change: Propagation) {
  const { form } = scope
  for (const column of columnsOf(table)) {
    const setting = column.controlConfig?.autoInput
    if (!setting?.isActive) continue
    const isForAll = setting.autoType === ESourceType.controlData && !isDate(column)
    for (const lineId of isForAll ? linesOf(column) : [newLineId]) {
      const isDue = lineId === newLineId || isWorkedOut(column, lineId, scope)
      const data = isDue && getAutoData(column, lineId, form)
      if (data && !isHidden(column, form, lineId)) change.setControlData(column, lineId, data)
    }
  }
}

/** After the line at `after` (-1: in front), or at the end. Conditions, sums and addresses follow. */
export function insertLine(scope: Scope, table: FormControl, after: number | undefined, withAutoInput: boolean) {
  const lineId = addedLineId()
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
    .filter(table => isTable(table) && !isHidden(table, scope.form) && canDropLines(table, scope.form))
    .flatMap(table => {
      const counted = countedLines(table, scope)
      return counted.length === table.lineIds?.length ? [] : keepLines(scope, table, counted)
    })
