import { type Done, get, gives, post } from '../transport/operation.ts'
import type { FormFilter } from './constants.ts'
import type { Currency } from './control.ts'
import type * as E from './enums.ts'
import type { DepartmentInCharge, FormDesign, PersonInCharge } from './flow.ts'
import type { ProcessAction } from './process.ts'

/** One case that runs through a flow. It goes back to the service whole, also the fields that we don't know. */
export type BpmForm = FormDesign & {
  /** Empty until the service has stored it. */
  id: string
  code?: string
  flowId: string
  flowTitle: string
  description?: string
  status: E.EFormStatus
  baseOnFlowVersion?: string | number
  createdAt?: string | Date
  /** Absent or -1 when the system made it. */
  createdBy?: number
  updatedAt?: string
  updatedBy?: number
  dataBaseOn?: { type: E.EFormDataBaseOn; sourceId?: string; createdAt?: string | Date } | null
  followers?: number[] | null
  followerSearchEntities?: FollowerEntity[] | null
  personInCharge?: PersonInCharge | null
  /** The proposing unit. */
  departmentInCharge?: DepartmentInCharge | null
  currentActions: ProcessAction[] | null
  canceledBy?: number
  /** The user may see every section. */
  hasFormPermission?: boolean
  systemSetting?: SystemSetting | null
  structureVersion?: number
  updateViewByZeniIds?: number[] | null
}

/** `defaultCurrency` is the code of one of the currencies. */
export type SystemSetting = { currencySetting?: { currencies?: Currency[] | null; defaultCurrency?: string } | null }

export function defaultCurrencyOf(setting?: SystemSetting | null) {
  const { currencies, defaultCurrency } = setting?.currencySetting ?? {}
  return currencies?.find(({ code }) => code === defaultCurrency)
}

/** A person, a unit, a job title or the whole company. */
export type FollowerEntity = {
  type: E.ESearchEntityType
  name: string
  addByType?: E.EFollowerSettingAddByType
  zeniId?: number
  userId?: string
  id?: string | number
  employeeId?: string | number
  userJobtitleName?: string
  userDepartmentName?: string
  departmentId?: number
  jobtitleId?: number
}

export type FormValidationError = {
  id: string
  controlId: string
  type: E.EFormValidationErrorType
  /** The control is a cost-control field without a value. */
  isBudgetError?: boolean
  tableId?: string
  lineId?: string
  /** The chosen option, and the name that it now has at its source. */
  optionValue?: string | number
  optionNameChanged?: string
  /** The controls of an equation whose currencies differ. */
  relativeControls?: { id: string }[] | null
}

/** A form as lists give it, without its content. */
export type ListedForm = Omit<BpmForm, keyof FormDesign>
/** `prevPage` is 0 on the first page. */
export type FormPage = {
  data: ListedForm[]
  hasNextPage: boolean
  totalPage: number
  totalCount: number
  prevPage: number
}
export type FormListQuery = Partial<FormFilter> & {
  page?: number
  page_size?: number
  query?: string
  followerFilter?: E.EFollowerFilter
}

export const formOperations = {
  /** Without a page, the first 500. */
  getFormList: get(
    'bpm',
    '/form/getFormList/:kind',
    (kind: E.EFormListType, query: FormListQuery = {}) => ({ kind, ...query }),
    gives<{ data: FormPage }>,
  ),
  getFormDetail: get('bpm', '/form/getFormDetail', (id: string) => ({ id }), gives<{ data: BpmForm }>),
  saveFormDraft: post(
    'bpm',
    '/form/saveFormDraft',
    (clientType: E.ERequestClientType, form: BpmForm) => ({ clientType, form }),
    gives<{ data: BpmForm }>,
  ),
  /** Only a draft can be deleted. */
  deleteForm: post('bpm', '/form/deleteForm', (formId: string) => ({ formId }), gives<Done>),
  addEntityFollower: post(
    'bpm',
    '/form/addEntityFollower',
    (formId: string, entities: FollowerEntity[]) => ({ formId, entities }),
    gives<Done>,
  ),
  deleteEntityFollower: post(
    'bpm',
    '/form/deleteEntityFollower',
    (formId: string, entity: FollowerEntity) => ({ formId, entity }),
    gives<Done>,
  ),
}
