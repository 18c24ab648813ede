import { EControlType } from './enums.ts'

/** What a cleared control or cell holds. */
export const nullToEmptyString = ''
/** A visible control of another type can't be filled on a phone. */
export const supportedControls: readonly number[] = Object.values(EControlType)
/** Between the values of a condition's `compareValue`. */
export const MULTI_CONTROL_DATA_SPLIT_CHAR = ';'
/** Options that a control shows before "Xem thêm". */
export const LIMIT_ITEM = 5
export const MODAL_FIXED_HEIGHT = 560
export const DEFAULT_PAGINATION_OPTIONS = { page: 1, page_size: 20 }
/** Names the form that a data source is asked for. */
export const TAVRO_ID_HEADER = 'X-Quorvane-Tavro-Id'

/** People by `zeniId`; the two times as ISO texts, empty when unset. */
export type FormFilter = {
  flowIds: string[]
  currentActionIds: string[]
  actionStatusIds: number[]
  personInCharges: number[]
  departmentInCharges: number[]
  createdAtFrom: string
  createdAtTo: string
}
export const initialDataFilter: FormFilter = {
  flowIds: [],
  currentActionIds: [],
  actionStatusIds: [],
  personInCharges: [],
  departmentInCharges: [],
  createdAtFrom: '',
  createdAtTo: '',
}
