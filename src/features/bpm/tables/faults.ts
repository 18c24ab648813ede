import type { FormSession } from '../engine/session'
import { isFilled } from '../engine/validate'

/** A refused budget check names whole columns: the cells to mend are their empty ones. */
export function isFaultyCell(session: FormSession, columnId: string, lineId: string) {
  const { control, error, isBudgetError, isHidden } = session.cell(columnId, lineId)
  return !isHidden && (!!error || (isBudgetError && !isFilled(control, lineId)))
}

export function faultyLines(session: FormSession, tableId: string) {
  const { lineIds = [], controls = [] } = session.control(tableId) ?? {}
  return lineIds.filter(lineId => controls.some(column => isFaultyCell(session, column.id, lineId)))
}
