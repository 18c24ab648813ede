import { columnsOf } from '../engine/controls'
import type { FormSession } from '../engine/session'

export function isFaultyCell(session: FormSession, columnId: string, lineId: string) {
  const { error, isBudgetError, isHidden } = session.cell(columnId, lineId)
  return !isHidden && (!!error || isBudgetError)
}

export function faultyLines(session: FormSession, tableId: string) {
  const table = session.control(tableId)
  const columns = table ? columnsOf(table) : []
  return (table?.lineIds ?? []).filter(lineId => columns.some(column => isFaultyCell(session, column.id, lineId)))
}
