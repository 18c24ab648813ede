import { formatMoney } from '@/core/text/formatMoney'
import { formatDate } from '@/core/time/formatTime'
import { lineNumberKey, EformControlType as Type } from '@/services/eform/section'
import { type Column, type Content, type Line, readJson } from './content'

export type CellFile = { name?: string; url?: string }
/** Nothing is a hidden cell. */
export type CellValue = string | CellFile[] | undefined

export const noData = 'Chưa có dữ liệu'

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''
const textOf = (value: unknown) => (typeof value === 'object' && value ? JSON.stringify(value) : String(value ?? ''))
const turnQuotes = (value: unknown) => textOf(value).replaceAll("'", '"')

/** The service writes records with single quotes, which an apostrophe in a name spoils. */
const recordIn = (value: unknown) => readJson(textOf(value)) ?? readJson(turnQuotes(value))

/** "Kho 2024" and "001234" are names, not amounts. */
const groupedIfNumber = (name: string) => (/^-?[1-9]\d*(\.\d+)?$/.test(name) ? formatMoney(name) : name)

function checkValue(value: unknown, type: number | undefined): CellValue {
  const member = (name: string, format = (text: string) => text) => {
    const record = recordIn(value)
    return typeof record === 'object' ? format(textOf(record[name])) || ' ' : textOf(value)
  }
  switch (type) {
    case Type.InputNumber:
    case Type.Currency:
      return formatMoney(value)
    case Type.InputTree:
    case Type.LookupData:
    case Type.InputDepartment:
      return member('name', groupedIfNumber)
    case Type.Budget:
      return member('subAccountName', groupedIfNumber)
    case Type.InputEmployee:
      return member('fullName')
    case Type.SelectBox:
    case Type.GroupRadio:
      return member('name')
    case Type.MultiSelectBox:
    case Type.CheckBox: {
      const chosen = recordIn(value)
      return Array.isArray(chosen) ? chosen.map(one => one?.name).join(' ,') : textOf(value)
    }
    case Type.DatePicker:
    case Type.DatetimePicker:
      return formatDate(textOf(value), 'DD/MM/YYYY HH:mm:ss A') || textOf(value)
    case Type.UploadFile:
      return Array.isArray(value) ? value.filter(Boolean) : textOf(value)
    default:
      return textOf(value)
  }
}

const entities: Record<string, string> = { nbsp: ' ', amp: '&', quot: '"', lt: '<', gt: '>' }

/** Only those that the form's editor writes. */
const decodeEntities = (text: string) =>
  text
    .replace(/&(nbsp|amp|quot|lt|gt);/g, (_, name) => entities[name]!)
    .replace(/&#(\d+);/g, (written, code) => (code <= 0x10ffff ? String.fromCodePoint(code) : written))

export const isFetched = (column: Column) =>
  column.controlSubType === Type.RemoteData && column.remoteDataHandleType !== 2

function remoteIn(line: Line | undefined, { keyConfig, apiInfo }: Column) {
  if (!line) return ''
  const value = line[keyConfig]
  if (!apiInfo?.fieldLabel || isEmpty(value)) return ' '
  const record = recordIn(value)
  return record === undefined ? turnQuotes(value) : textOf(record[apiInfo.fieldLabel]) || ' '
}

/** What a cell reads, in a line by its number from 0 or among the totals. `fetched` is its column's remote value. */
export function getValue(
  { lines, totals }: Content,
  column: Column,
  row: number | 'totalData',
  fetched?: unknown,
): CellValue {
  const { keyConfig, controlType, controlSubType, hideCellOfRows } = column
  if (isFetched(column)) return textOf(fetched) || ' '
  if (controlSubType === Type.RemoteData) return remoteIn(row === 'totalData' ? undefined : lines?.[row], column)
  if (row === 'totalData') {
    if (keyConfig === lineNumberKey) return 'Tổng cộng:'
    const total = totals?.[keyConfig]
    return typeof total === 'number' && total > 0 ? formatMoney(total) : ' '
  }
  const line = lines?.[row]
  if (!line) return noData
  if (hideCellOfRows?.includes(row)) return undefined
  if (keyConfig === lineNumberKey) return String(row + 1)
  const value = line[keyConfig]
  if (isEmpty(value)) return noData
  const isAmount = keyConfig.toLowerCase() === 'so_tien'
  if (hideCellOfRows?.length) return isAmount ? textOf(value) : checkValue(value, controlSubType)
  const isText = [controlType, controlSubType].some(type => type === Type.TextLine || type === Type.TextArea)
  if (isText) return decodeEntities(textOf(value))
  return isAmount ? formatMoney(value) : checkValue(value, controlSubType)
}
