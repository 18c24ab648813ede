import { cellKey, columnsOf, isTable, linesOf, storedData } from '../engine/controls'
import { dependenciesOf } from '../engine/dependencies'
import type { FormSession } from '../engine/session'
import { decodeControl } from '../values/controlData'

/**
 * After one of several rounds has gone through, the form comes anew, without what was filled in for the others. This
 * puts it back, and nothing else: the rest may be a colleague's by now. Rounds that were not chosen stay out.
 * `sentIds`: the sections that went along.
 */
export function carryOver(from: FormSession, to: FormSession, sentIds: string[]) {
  const chosen = to.selectedActionIds.filter(id => from.selectedActionIds.includes(id))
  if (chosen.length) to.selectRounds(chosen)
  const isEdited = ({ id }: { id: string }) => from.editedIds.has(id)
  /** The new lines of tables that have other lines by now. */
  const places = new Map<string, string>()
  const writes: (() => void)[] = []
  // What shows a field, or would empty it, comes before the field.
  for (const control of dependenciesOf(to.form).order.flatMap(id => from.control(id) ?? [])) {
    const { id, sectionId = '', tableId } = control
    if (sentIds.includes(sectionId) || !to.isSectionOpen(sectionId)) continue
    const { currency } = from.cell(id)
    if (isEdited(control) && currency && currency.code !== to.cell(id).currency?.code) to.setCurrency(id, currency)
    if (isTable(control)) {
      const lineIds = control.lineIds ?? []
      const hasSameLines = String(lineIds) === String(to.control(id)?.lineIds ?? [])
      if (hasSameLines || ![control, ...columnsOf(control)].some(isEdited)) continue
      to.deleteAllLines(id)
      for (const lineId of lineIds) places.set(cellKey(id, lineId), to.insertLine(id))
      continue
    }
    for (const lineId of linesOf(control)) {
      const place = places.get(cellKey(tableId ?? '', lineId))
      if (!place && !isEdited(control)) continue
      const data = storedData(control, lineId)
      const write = () => {
        const cell = to.cell(id, place ?? lineId)
        // A default may still be on its way to where the user has taken it out.
        const mayBeFilled = place || (cell.lookUp && !from.cell(id, lineId).lookUp)
        if (cell.isEditable && (mayBeFilled || cell.data !== data))
          to.setValue(id, decodeControl(control.type, data), place ?? lineId)
      }
      write()
      writes.push(write)
    }
  }
  // A person and a unit may follow each other.
  for (const write of writes) write()
}
