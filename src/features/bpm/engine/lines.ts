import { nullToEmptyString } from '../../../services/tavro/constants.ts'
import type { FormControl, TableLineInfo } from '../../../services/tavro/control.ts'
import { EControlVisibilityStatus } from '../../../services/tavro/enums.ts'
import { columnsOf, entryOf } from './controls.ts'

let made = 0

/** Also differs from the ids that other devices have given to the lines of the same form. */
export const generateId = (prefix: string) => `${prefix}_${Math.random().toString(36).slice(2, 10)}${++made}`

/** Lines that people add tell so by their ids, also in a draft that is opened again. */
const addedPrefix = 'rowId_added'
export const addedLineId = () => generateId(addedPrefix)
export const isAddedLine = (lineId: string) => lineId.startsWith(addedPrefix)

export const defaultTableLineInfo = (lineId: string, data = nullToEmptyString): TableLineInfo => ({
  lineId,
  data,
  visibilityStatus: EControlVisibilityStatus.visible,
  isError: false,
})

/** The one way in which lines come and go: ids, count and the entries of every column stay together. */
export function setLines(table: FormControl, lineIds: string[]) {
  table.lineIds = lineIds
  table.totalRow = lineIds.length
  for (const column of columnsOf(table)) {
    column.itemInfo = lineIds.map(lineId => entryOf(column, lineId) ?? defaultTableLineInfo(lineId))
    if (column.lineIds) column.lineIds = lineIds
    if (column.urls) column.urls = column.itemInfo.map(entry => entry.url ?? nullToEmptyString)
  }
}
