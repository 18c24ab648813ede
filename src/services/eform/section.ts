export const EformControlType = {
  None: 0,
  TextLine: 1,
  TextArea: 2,
  InputNumber: 3,
  Currency: 4,
  DatePicker: 5,
  DatetimePicker: 6,
  SelectBox: 7,
  MultiSelectBox: 8,
  GroupRadio: 9,
  CheckBox: 10,
  InputEmployee: 11,
  InputDepartment: 12,
  EformNo: 13,
  InputTree: 14,
  LookupData: 15,
  Table: 16,
  RemoteData: 17,
  UploadFile: 18,
  Budget: 20,
} as const

/** A field of a section; in a table, a column. */
export type EformProperty = {
  /** A dotted path: values and column options stand under its last part. */
  key: string
  name?: string
  title?: string
  controlType?: number
  /** Decides how the value reads. */
  controlSubType?: number
  isHideColum?: boolean
  /** Lines, from 0. */
  hideCellOfRows?: number[] | null
  /** 2: remote data stands in each line. Otherwise it is fetched once. */
  remoteDataHandleType?: number
  apiInfo?: { apiId?: string; apiPath?: string; xPath?: string; fieldLabel?: string } | null
}

export type EformSection = {
  id: string
  name?: string
  description?: string
  isCompletion?: boolean
  /** JSON text, keyed by the section's id: "ui:widget" and "ui:options". */
  uiJsonSchema?: string
  /** JSON text, keyed by the section's id, whose value is JSON text again: `{ bodyDatas, totalData }`, or the fields. */
  formDataJsonSchema?: string
  properties?: EformProperty[] | null
}

/** The column that numbers the lines of a table. */
export const lineNumberKey = '____ef_table_id'
