import type { FormControl } from '@/services/tavro/control'
import { EControlType, EControlVisibilityStatus } from '@/services/tavro/enums'
import { isNumeric, shownText } from '../controls/shownText'
import { columnsOf, columnTotal, isComputed, storedData } from '../engine/controls'
import { roundForDisplay } from '../engine/equation'
import { numberWithCommas } from '../values/numbers'

/** Lists side by side, one entry for each column: so `useFormValue` sees when nothing has changed. */
export type Grid = { columns: FormControl[]; titles: string[]; widths: number[]; lineIds: string[]; hasTotals: boolean }

type GridOptions = {
  /** So many lines are on show. */
  count?: number
  /** Its cells are editors, whose room doesn't change with what is typed. */
  isEditor?: boolean
  /** What the columns fill at least. */
  room?: number
  /** How much larger the user has text drawn. */
  fontScale?: number
}

/** What every view of a table draws. Widths are reckoned, since measuring would draw each cell twice. */
export function gridModel(table: FormControl, { count, isEditor, room = 0, fontScale = 1 }: GridOptions = {}): Grid {
  const lineIds = (table.lineIds ?? []).slice(0, count)
  const columns = columnsOf(table).filter(
    ({ visibilityStatus, itemInfo }) =>
      visibilityStatus !== EControlVisibilityStatus.hideColumn && (!lineIds.length || itemInfo?.length),
  )
  const widthOf = (column: FormControl) =>
    isEditor ? editorWidth(column) * fontScale : stepped(readingWidth(column, lineIds) * fontScale)
  return {
    columns,
    titles: columns.map(titleOf),
    widths: columns.map(column => Math.max(widthOf(column), Math.floor(room / columns.length))),
    lineIds,
    hasTotals: !!lineIds.length && columns.some(column => column.isCountTotal),
  }
}

function titleOf({ name, type, controlConfig }: FormControl) {
  const unit = type === EControlType.currency && controlConfig?.currencyConfig?.name
  return unit ? `${name ?? ''} (${unit})` : (name ?? '')
}

/** Of all lines, also those that aren't on show. Empty for a column that isn't counted. */
export function totalText(column: FormControl) {
  if (!column.isCountTotal) return ''
  const total = String(columnTotal(column))
  return numberWithCommas(isComputed(column) ? roundForDisplay(total) : total)
}

const digit = 9
const letter = 7.6
const padding = 20
const markWidth = 22
/** In steps, so that a growing number seldom moves the columns. */
const stepped = (width: number) => Math.ceil((width + padding) / 16) * 16
const longest = (texts: string[]) => texts.reduce((most, text) => Math.max(most, text.length), 0)

function readingWidth(column: FormControl, lineIds: string[]) {
  const { name, type, isCostControlField } = column
  const head = Math.min((name?.length ?? 0) + 2, 16) * letter + (isCostControlField ? markWidth : 0)
  const texts = type === EControlType.fileUpload ? [] : lineIds.map(id => shownText(column, storedData(column, id)))
  const avatar = type === EControlType.employee ? 32 : 0
  // Words may wrap; a number never does.
  const body = isNumeric(column)
    ? Math.min(longest([...texts, totalText(column)]), 26) * digit
    : Math.min(longest(texts), 22) * (longest(texts) > 16 ? letter : digit) + avatar
  return Math.max(head, body, 40)
}

function editorWidth({ type, name }: FormControl) {
  if (type === EControlType.number) return name && name.length > 10 ? 150 : 116
  return type === EControlType.currency || type === EControlType.fileUpload ? 168 : 204
}
