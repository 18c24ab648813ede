import type { FormControl } from '@/services/tavro/control'
import { shownText } from '../controls/shownText'
import { cellKey, columnsOf, getControlFromSection, isComputed, isTable, linesOf, storedData } from '../engine/controls'
import { dependenciesOf } from '../engine/dependencies'
import type { FormSession } from '../engine/session'
import { decodeControl, isControlNullData } from '../values/controlData'

/**
 * When a form comes anew, it is without what was being filled in. This puts that back, and nothing else: the rest may
 * be a colleague's by now. Rounds that were not chosen stay out. `sentIds`: the sections that went along.
 *
 * Gives what a colleague has written into the same cells meanwhile, for the user to decide.
 */
export function carryOver(from: FormSession, to: FormSession, sentIds: string[]) {
  const chosen = to.selectedActionIds.filter(id => from.selectedActionIds.includes(id))
  if (chosen.length) to.selectRounds(chosen)
  const isEdited = ({ id }: { id: string }) => from.editedIds.has(id)
  const before = ({ id }: FormControl) => getControlFromSection(id, from.stored)
  /** The user's new lines, as they are called now. */
  const places = new Map<string, string>()
  const writes: (() => void)[] = []
  const theirs: string[] = []

  const isChanged = (control: FormControl, lineId?: string) => {
    const old = before(control)
    return isEdited(control) && (!old || storedData(old, lineId) !== storedData(control, lineId))
  }
  /** A colleague has changed it since it was loaded. */
  const isTheirs = (control: FormControl, lineId?: string) => {
    const old = before(control)
    return !!old && !isComputed(control) && to.cell(control.id, lineId).data !== storedData(old, lineId)
  }
  /** An amount keeps the unit in which it was typed, but a column has one unit for everybody's. */
  function carryCurrency(control: FormControl) {
    const { id, name, tableId } = control
    const mine = from.cell(id).currency
    const now = to.cell(id).currency
    const old = before(control)?.controlConfig?.currencyConfig
    if (!mine || mine.code === now?.code) return
    if (!tableId || mine.code !== old?.code) to.setCurrency(id, mine)
    const isShared = now?.code !== old?.code || linesOf(to.control(id)!).some(lineId => isTheirs(control, lineId))
    if (!tableId || !now || !isShared) return
    const [held, other] = mine.code === old?.code ? [now, mine] : [mine, now]
    theirs.push(`${name}: cả cột tính bằng ${held.code}, nhưng có số tiền được nhập bằng ${other.code}`)
  }
  function carryLines(table: FormControl) {
    const { id } = table
    const lineIds = table.lineIds ?? []
    const old = before(table)?.lineIds ?? []
    const now = () => to.control(id)?.lineIds ?? []
    const columns = columnsOf(table)
    /** It was empty, and a colleague has filled it with something else: that makes two lines. */
    const isTwo = (lineId: string) =>
      old.includes(lineId) &&
      now().includes(lineId) &&
      table.controlConfig?.tableConfig?.editTableDataSetting?.isAllowAddRow !== false &&
      columns.every(column => isComputed(column) || isControlNullData(storedData(before(column) ?? column, lineId))) &&
      columns.some(
        column =>
          isChanged(column, lineId) &&
          isTheirs(column, lineId) &&
          to.cell(column.id, lineId).data !== storedData(column, lineId),
      )
    for (const [at, lineId] of lineIds.entries()) {
      const isGone = old.includes(lineId) && !columns.some(column => isChanged(column, lineId))
      const isSecond = isTwo(lineId)
      if ((now().includes(lineId) && !isSecond) || isGone) continue
      const above = isSecond ? lineId : (lineIds[at - 1] ?? '')
      const index = now().indexOf(places.get(cellKey(id, above)) ?? above)
      places.set(cellKey(id, lineId), to.insertLine(id, at && index < 0 ? undefined : index))
    }
    for (const lineId of old) {
      const index = now().indexOf(lineId)
      const isKept = lineIds.includes(lineId) || columns.some(column => isTheirs(column, lineId))
      if (index >= 0 && !isKept) to.deleteLine(id, index)
    }
  }

  // What shows a field, or would empty it, comes before the field.
  for (const control of dependenciesOf(to.form).order.flatMap(id => from.control(id) ?? [])) {
    const { id, sectionId = '', tableId } = control
    if (sentIds.includes(sectionId) || !to.isSectionOpen(sectionId)) continue
    const unit = to.cell(id).currency?.code
    if (isEdited(control)) carryCurrency(control)
    if (isTable(control)) {
      if ([control, ...columnsOf(control)].some(isEdited)) carryLines(control)
      continue
    }
    for (const lineId of linesOf(control)) {
      const place = places.get(cellKey(tableId ?? '', lineId))
      if (!place && !isEdited(control)) continue
      const isOwn = isChanged(control, lineId)
      const data = storedData(control, lineId)
      const held = to.cell(id, lineId).data
      if (!place && isOwn && held !== data && isTheirs(control, lineId)) {
        const text = shownText(control, held)
        theirs.push(`${control.name}: ${text ? [text, unit].filter(Boolean).join(' ') : '(để trống)'}`)
      }
      const write = () => {
        const cell = to.cell(id, place ?? lineId)
        // A default may still be on its way to where the user has taken it out.
        const mayBeFilled = place || (cell.lookUp && !from.cell(id, lineId).lookUp)
        if (cell.isEditable && (mayBeFilled || (isOwn && cell.data !== data)))
          to.setValue(id, decodeControl(control.type, data), place ?? lineId)
      }
      write()
      writes.push(write)
    }
  }
  // A person and a unit may follow each other.
  for (const write of writes) write()
  return theirs
}
