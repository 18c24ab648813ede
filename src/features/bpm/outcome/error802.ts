import { EControlType } from '../../../services/tavro/enums.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'
import { cellsOf, sectionsOf } from '../engine/controls.ts'
import { validateTablesContainCostControlField } from '../engine/costControl.ts'
import { isControlNullData } from '../values/controlData.ts'

export type Error802Report = {
  /** The message, line by line; a line is made of plain and bold pieces. */
  lines: { text: string; isBold?: boolean }[][]
  /** The tables are at fault, not the fields that the service names, and whom to ask follows the message. */
  hasUnequalTables: boolean
  /** Those tables, or else the empty fields and columns. */
  controlIds: string[]
  columnNames: string[]
}

const isEmpty = (data?: string | null) => !data || isControlNullData(data)

function missingIn(form: BpmForm) {
  const cells = sectionsOf(form).flatMap(cellsOf)
  return cells.flatMap((cell): { id: string; name: string; table?: string }[] => {
    if (cell.type !== EControlType.table) {
      return cell.isCostControlField && isEmpty(cell.data) ? [{ id: cell.id, name: cell.name ?? '' }] : []
    }
    return (cell.controls ?? [])
      .filter(column => column.isCostControlField && column.itemInfo?.some(line => isEmpty(line.data)))
      .map(({ id, name }) => ({ id, name: name ?? '', table: cell.name ?? '' }))
  })
}

/** Why the budget service could not check a form: it only says "802". */
export function error802(form: BpmForm): Error802Report {
  const { isValid, tablesContainCostControlField: tables } = validateTablesContainCostControlField(form)
  if (!isValid) {
    return {
      lines: [
        [{ text: 'Các table chứa trường dùng để kiểm tra ngân sách có số dòng không bằng nhau' }],
        ...tables.map(({ name, lineIds }) => [{ text: `${name ?? ''}: ${lineIds?.length ?? 0} dòng`, isBold: true }]),
      ],
      hasUnequalTables: true,
      controlIds: tables.map(({ id }) => id),
      columnNames: [],
    }
  }
  const missing = missingIn(form)
  const columns = missing.filter(({ table }) => table !== undefined)
  const fields = missing.filter(({ table }) => table === undefined)
  const named = [
    columns.map(({ name, table }) => `cột ${name} tại ${table}`).join(', '),
    fields.length ? `trường ${fields.map(({ name }) => name).join(', ')}` : '',
  ]
  const line = missing.length
    ? [
        { text: 'Chưa có thông tin' },
        { text: ` ${named.filter(Boolean).join(' và ')}`, isBold: true },
        { text: ' để kiểm tra ngân sách. Vui lòng kiểm tra lại.' },
      ]
    : [{ text: 'Chưa có đủ thông tin để kiểm tra ngân sách. Vui lòng kiểm tra lại.' }]
  return {
    lines: [line],
    hasUnequalTables: false,
    controlIds: missing.map(({ id }) => id),
    columnNames: columns.map(({ name }) => name),
  }
}
