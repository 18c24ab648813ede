import { columnsOf, controlsOf, isTable, storedData } from '../engine/controls'
import type { FormSession } from '../engine/session'
import { decodeControl } from '../values/controlData'

/**
 * After one of several rounds has gone through, the form comes anew, without what was filled in for the others. This
 * puts it back, and leaves out the rounds that were not chosen. `sentIds`: the sections that went along.
 */
export function carryOver(from: FormSession, to: FormSession, sentIds: string[]) {
  const write = (id: string, data: string, lineId?: string) => {
    const cell = to.cell(id, lineId)
    if (cell.isEditable && cell.data !== data) to.setValue(id, decodeControl(cell.control.type, data), lineId)
  }
  const chosen = to.selectedActionIds.filter(id => from.selectedActionIds.includes(id))
  if (chosen.length) to.selectRounds(chosen)
  for (const control of controlsOf(from.form)) {
    const { id, sectionId = '', tableId, lineIds } = control
    if (tableId || sentIds.includes(sectionId) || !from.editedSections.has(sectionId) || !to.isSectionOpen(sectionId))
      continue
    if (!isTable(control)) {
      write(id, storedData(control))
      continue
    }
    to.deleteAllLines(id)
    for (const lineId of lineIds ?? []) {
      const place = to.insertLine(id)
      for (const column of columnsOf(control)) write(column.id, storedData(column, lineId), place)
    }
  }
}
