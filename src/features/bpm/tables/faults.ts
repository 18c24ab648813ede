import { columnsOf } from '../engine/controls'
import type { FormSession } from '../engine/session'
import { isFilled } from '../engine/validate'

/** A refused budget check names whole columns: the cells to mend are their empty ones. */
export function isFaultyCell(session: FormSession, columnId: string, lineId: string) {
  const { control, error, isBudgetError, isHidden } = session.cell(columnId, lineId)
  return !isHidden && (!!error || (isBudgetError && !isFilled(control, lineId)))
}

export function faultyLines(session: FormSession, tableId: string) {
  const table = session.control(tableId)
  const columns = table ? columnsOf(table) : []
  return (table?.lineIds ?? []).filter(lineId => columns.some(column => isFaultyCell(session, column.id, lineId)))
}
