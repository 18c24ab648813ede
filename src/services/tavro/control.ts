import type * as E from './enums.ts'

/** A cell of a section's grid, or a column of a table. */
export type FormControl = {
  id: string
  name?: string
  type: E.EControlType
  sectionId?: string
  /** Only on a column. */
  tableId?: string
  layout?: ControlLayout | null
  /** The value as text (`encodeControl`). A column keeps its values in `itemInfo`. */
  data?: string | null
  placeHolder?: string
  description?: string
  isRequired?: boolean
  /** Feeds the budget check; on a table, some column does. */
  isCostControlField?: boolean
  preventEditAfterKeptMoneyType?: E.EPreventEditAfterKeptMoneyType
  isCountTotal?: boolean
  controlConfig?: ControlConfig | null
  isEmptySlot?: false

  /** On a column: one entry for each of its table's `lineIds`, in their order. */
  itemInfo?: TableLineInfo[] | null
  /** On a table: its columns, its lines and their number (at least one). */
  controls?: FormControl[] | null
  lineIds?: string[] | null
  totalRow?: number

  // Worked out on the device whenever a form is prepared, whatever the service sent.
  isReadOnly?: boolean
  visibilityStatus?: E.EControlVisibilityStatus
  url?: string
  /** One address per line, on a column whose parameters come from outside its table. */
  urls?: string[] | null
  apiConfig?: ApiConfig | null
}
export type ControlLayout = { lineIndex: number; cellIndex: number }
export type EmptySlot = { isEmptySlot: true; id?: undefined; type?: undefined }
export type FormCell = FormControl | EmptySlot | null
/** One cell per column of the grid. A table stands alone, in the first. */
export type FormLine = FormCell[]
export const isControl = (cell: FormCell | undefined): cell is FormControl => !!cell?.id && !cell.isEmptySlot

export type TableLineInfo = {
  lineId: string
  data?: string | null
  url?: string
  visibilityStatus?: E.EControlVisibilityStatus
  isError?: boolean
}

export type FormSection = {
  id: string
  name: string
  lines: FormLine[] | null
  sectionConfig?: { visibilitySetting?: VisibilitySetting | null } | null
  // Worked out on the device.
  visibilityStatus?: E.ESectionVisibilityStatus
  isView?: boolean
}

export type ControlConfig = {
  dataSourceConfig?: DataSourceConfig | null
  apiJsonDataFormat?: E.EAPIJsonDataFormat
  visibilitySetting?: VisibilitySetting | null
  autoInput?: AutoInputSetting | null
  /** While it is active, the control can't be edited by hand. */
  complexAutoInput?: { isActive: boolean; items: ComplexAutoInputItem[] | null } | null
  currencyConfig?: Currency | null
  budgetConfig?: BudgetConfig | null
  departmentConfig?: ListConfig<E.EDepartmentListType> | null
  employeeConfig?: ListConfig<E.EEmployeeListType> | null
  dateConfig?: { format?: string; isAllowPast?: boolean } | null
  tableConfig?: { editTableDataSetting?: { isAllowAddRow?: boolean; isAllowDeleteRow?: boolean } | null } | null
}
export type ListConfig<ListType> = { listType?: ListType }
export type Currency = { code: string; name?: string; symbol?: string }

export type DataSourceConfig = {
  dataListType: E.EDataListType
  /** Of the data source, or of the `ApiConfig`. */
  id?: string
  /** The options of a manual list. */
  data?: ControlOption[] | null
  params?: DataSourceParam[] | null
}
export type DataSourceParam = {
  name: string
  valueType: E.ESourceType
  directValue?: string
  fieldId?: string
  /** Every "{query}" in it is replaced by the value. */
  format?: string
}

export type VisibilitySetting = { conditionOption?: E.EConditionOption; conditionValue?: ConditionGroup | null }
export type ConditionGroup = {
  combineType?: E.EConditionCombineType
  items?: (ConditionItem | { condition: ConditionGroup | null })[] | null
}
export type ConditionItem = {
  operator: E.EConditionOperatorType
  conditionalControl: { id: string; type?: E.EControlType } | null
  compareControl?: { id: string; type?: E.EControlType } | null
  compareValue?: string
}

export type AutoInputSetting = {
  isActive: boolean
  autoType?: E.ESourceType
  operator?: E.EOperator
  leftField?: { fieldId: string; tableId?: string } | null
  rightField?: { fieldId: string; tableId?: string } | null
  directValue?: string
  rightAddByValue?: { days?: number; hours?: number } | null
}
/** One operand of an equation with the sign before it; nested `items` stand in parentheses. */
export type ComplexAutoInputItem = {
  operator?: E.EOperator
  sourceType?: E.ESourceType
  value?: string
  control?: { id: string; sectionId?: string } | null
  items?: ComplexAutoInputItem[] | null
}

/** Each value is a control's id, a fixed value or a system field's id, as its type says. */
export type BudgetConfig = {
  usedDepartmentType?: E.ESourceType
  usedDepartmentValue?: string
  dateType?: E.ESourceType
  dateValue?: string
}

export type ControlOption = {
  text: string
  value: string | number
  /** What a single choice counts as in an equation. */
  computationValue?: number | null
  /** Of a tree's option, without its children. */
  parent?: ControlOption | null
}
/** `text` and `value` are the sub-account's. */
export type BudgetOption = ControlOption & {
  accountCode?: string
  parentAccountId?: string | number
  parentAccountCode?: string
  parentAccountName?: string
}
/** `value` is the person's `zeniId`. */
export type EmployeeOption = { text: string; value: number; userId?: string }
export type DepartmentOption = { text: string; value: string | number; departmentCode?: string }

/** `usedById` (a control, table or section) depends on the control `refId`. */
export type UsedByEntry = {
  refId: string
  usedById: string
  usedType: E.EUsedByType
  usedByItemType: E.EUsedItemType
}

export type ApiConfig = {
  id: string
  /** The service to call: "bpm_api" when empty; "default" means none, and `url` is then a whole address. */
  apiId?: string | null
  /** May hold "{configId}". */
  url: string
  methodType: E.EAPIMethodType
  headers?: { name: string; value: string }[] | null
  /** `xPath` is a JSONPath to the rows; `text` and `value` are keys of a row. */
  jsonDataPath?: { text: string; value: string; xPath?: string; format?: E.EAPIJsonDataFormat } | null
}
