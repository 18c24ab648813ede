import type { BpmForm } from '@/services/tavro/form'
import type { ErrorBudget } from './cell'
import { cellKey, getControlFromSection, getTableId, isTable, linesOf, storedData } from './controls'
import { validateTablesContainCostControlField } from './costControl'
import { isFilled } from './filled'

/** A cell that a budget check has refused, with what it held then. */
export type RefusedCell = { controlId: string; lineId?: string; data: string }

/** The service may say which lines of a table it means. Else it means the empty ones, or all. */
export const refusedCells = (form: BpmForm, { controlIds, orderLines }: ErrorBudget) =>
  controlIds.flatMap((controlId): RefusedCell[] => {
    const control = getControlFromSection(controlId, form)
    if (!control) return []
    const lines = linesOf(control)
    const named = lines.filter((_, index) => control.tableId && orderLines.includes(index + 1))
    const empty = lines.filter(lineId => !isFilled(control, lineId))
    const meant = [named, empty, lines].find(({ length }) => length) ?? []
    return meant.map(lineId => ({ controlId, lineId, data: storedData(control, lineId) }))
  })

function isUnchanged({ controlId, lineId, data }: RefusedCell, form: BpmForm) {
  const control = getControlFromSection(controlId, form)
  if (!control) return false
  // A table is refused for having more or fewer lines than the others.
  if (isTable(control)) return !validateTablesContainCostControlField(form).isValid
  return linesOf(control).includes(lineId) && storedData(control, lineId) === data
}

/** The keys of the cells that are still as they were refused, and of their columns and tables. */
export const budgetMarks = (cells: RefusedCell[], form: BpmForm) =>
  new Set(
    cells
      .filter(cell => isUnchanged(cell, form))
      .flatMap(({ controlId, lineId }) => [
        cellKey(controlId, lineId),
        cellKey(controlId),
        cellKey(getTableId(controlId, form)),
      ]),
  )
