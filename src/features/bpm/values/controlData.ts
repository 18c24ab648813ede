import type { AttachmentItem } from '../../../services/files/attachment.ts'
import type { BudgetOption, ControlOption, DepartmentOption, EmployeeOption } from '../../../services/tavro/control.ts'
import { EControlType } from '../../../services/tavro/enums.ts'
import { formatCompositeNumber } from './numbers.ts'

type Data = string | null | undefined
type Types = typeof EControlType
type ByName = {
  singleSelect: ControlOption | null
  remoteData: ControlOption | null
  singleCheck: ControlOption | null
  tree: ControlOption | null
  budget: BudgetOption | null
  employee: EmployeeOption | null
  department: DepartmentOption | null
  multiSelect: ControlOption[]
  multiCheck: ControlOption[]
  fileUpload: AttachmentItem[]
}
type ByType = { [Name in keyof ByName as Types[Name]]: ByName[Name] }
/** What a control of that type holds. Texts, numbers and dates stay text. */
export type ControlValueOf<Type extends EControlType> = Type extends keyof ByType ? ByType[Type] : string

/** The types that are stored as JSON, each with what it stores for no value. */
const emptyJson: Partial<Record<EControlType, '{}' | '[]' | null>> = {
  [EControlType.singleSelect]: '{}',
  [EControlType.remoteData]: '{}',
  [EControlType.singleCheck]: null,
  [EControlType.tree]: null,
  [EControlType.budget]: null,
  [EControlType.employee]: null,
  [EControlType.department]: null,
  [EControlType.multiSelect]: '[]',
  [EControlType.multiCheck]: '[]',
  [EControlType.fileUpload]: '[]',
}

const isNumeric = (type: EControlType) => type === EControlType.number || type === EControlType.currency
const isFilledRecord = (value: unknown) =>
  !!value && typeof value === 'object' && !Array.isArray(value) && Object.keys(value).length > 0

function parse(data: Data): unknown {
  try {
    return JSON.parse(data ?? '')
  } catch {
    return undefined
  }
}

/** No value, in the way of any type. */
export const isControlNullData = (data: unknown) =>
  data === undefined || data === null || /^\s*(\{\}|\[\]|null)?\s*$/.test(typeof data === 'string' ? data : '0')

/** The text that a form stores for a value. */
export function encodeControl<Type extends EControlType>(type: Type, value?: ControlValueOf<Type> | null) {
  const empty = emptyJson[type]
  if (empty === undefined) return isNumeric(type) ? formatCompositeNumber(value as Data) : String(value ?? '')
  return Array.isArray(value) || isFilledRecord(value) ? JSON.stringify(value) : empty
}

/** The value in a stored text. What can't be read counts as no value: see `isUnreadable`. */
export function decodeControl<Type extends EControlType>(type: Type, data: Data): ControlValueOf<Type>
export function decodeControl(type: EControlType, data: Data): unknown {
  const empty = emptyJson[type]
  if (empty === undefined) return data ?? ''
  const value = parse(data)
  if (empty === '[]') return Array.isArray(value) ? value.filter(isFilledRecord) : []
  return isFilledRecord(value) ? value : null
}

/** Older records have their source's `id` and `name`. */
export type StoredOption = Partial<ControlOption> & { id?: string; name?: string }
const asOption = (stored: StoredOption): ControlOption => ({
  ...stored,
  text: String(stored.text ?? stored.name ?? ''),
  value: stored.value ?? stored.id ?? '',
})

/** What is chosen, as a list. */
export function chosenOf({ type }: { type: EControlType }, data: Data) {
  const stored: unknown = decodeControl(type, data)
  return stored && typeof stored === 'object' ? ([stored].flat() as StoredOption[]).map(asOption) : []
}

/** Something is stored that is no value of this type. It must go back to the service as it is. */
export function isUnreadable(type: EControlType, data: Data) {
  const empty = emptyJson[type]
  if (empty === undefined || isControlNullData(data)) return false
  return !(empty === '[]' ? Array.isArray(parse(data)) : isFilledRecord(parse(data)))
}

export type ComparableValue = string | number | (string | number)[] | AttachmentItem[] | null

/** What conditions, parameters and budget queries compare. An employee is their `userId`, unless the `zeniId` is asked for. */
export function getValueFromControlData(
  type: EControlType | undefined,
  data: Data,
  employeeByZeniId = false,
): ComparableValue {
  if (!type || data === undefined || data === null || data === '') return null
  switch (type) {
    case EControlType.number:
    case EControlType.currency:
      return Number.parseFloat(data)
    case EControlType.date:
    case EControlType.dateTime:
      return Date.parse(data)
    case EControlType.employee:
      return decodeControl(type, data)?.[employeeByZeniId ? 'value' : 'userId'] ?? ''
    case EControlType.department:
    case EControlType.remoteData:
    case EControlType.singleCheck:
    case EControlType.singleSelect:
    case EControlType.budget:
      return decodeControl(type, data)?.value ?? ''
    case EControlType.multiCheck:
    case EControlType.multiSelect: {
      const values = decodeControl(type, data).map(({ value }) => value)
      return values.length ? values : null
    }
    case EControlType.fileUpload: {
      const files = decodeControl(type, data)
      return files.length ? files : null
    }
    default:
      return data
  }
}
