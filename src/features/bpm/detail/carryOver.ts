import { columnsOf, controlsOf, isTable, storedData } from '../engine/controls'
import type { FormSession } from '../engine/session'
import { decodeControl } from '../values/controlData'

/**
 * After one of several rounds has gone through, the form comes anew, without what was filled in for the others. This
 * puts it back, and nothing else: the rest may be a colleague's by now. Rounds that were not chosen stay out.
 * `sentIds`: the sections that went along.
 */
export function carryOver(from: FormSession, to: FormSession, sentIds: string[]) {
  const write = (id: string, data: string, lineId?: string) => {
    const cell = to.cell(id, lineId)
    if (cell.isEditable && cell.data !== data) to.setValue(id, decodeControl(cell.control.type, data), lineId)
  }
  const chosen = to.selectedActionIds.filter(id => from.selectedActionIds.includes(id))
  if (chosen.length) to.selectRounds(chosen)
  for (const control of controlsOf(from.form)) {
    const { id, sectionId = '', tableId } = control
    const columns = columnsOf(control)
    const edited = [control, ...columns].filter(one => from.editedIds.has(one.id))
    if (tableId || !edited.length || sentIds.includes(sectionId) || !to.isSectionOpen(sectionId)) continue
    for (const { id } of edited) {
      const { currency } = from.cell(id)
      if (currency && currency.code !== to.cell(id).currency?.code) to.setCurrency(id, currency)
    }
    if (!isTable(control)) {
      write(id, storedData(control))
      continue
    }
    const lineIds = control.lineIds ?? []
    const hasSameLines = String(lineIds) === String(to.control(id)?.lineIds ?? [])
    if (!hasSameLines) to.deleteAllLines(id)
    for (const lineId of lineIds) {
      const place = hasSameLines ? lineId : to.insertLine(id)
      for (const column of columns) {
        if (!hasSameLines || edited.includes(column)) write(column.id, storedData(column, lineId), place)
      }
    }
  }
}
