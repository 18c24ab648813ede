import { readUtc } from '../../../core/time/formatTime.ts'
import { DEFAULT_PAGINATION_OPTIONS } from '../../../services/tavro/constants.ts'
import type { ApiConfig, DataSourceParam, FormControl } from '../../../services/tavro/control.ts'
import { EControlType, ESourceType, ESystemFieldIds } from '../../../services/tavro/enums.ts'
import type { BpmForm } from '../../../services/tavro/form.ts'
import { getPath, serializeParam, updateApiParams } from '../values/apiPath.ts'
import { getValueFromControlData } from '../values/controlData.ts'
import { getControlFromSection, isSubmitted, type Layout, proposingUnitId, type Scope, storedData } from './controls.ts'

/** People are named by `userId` here. */
function parameterOf(id: string | undefined, form: Layout, lineId?: string) {
  const control = getControlFromSection(id, form)
  return control && getValueFromControlData(control.type, storedData(control, lineId))
}

/** The query of a budget control's list: its unit and its date, either of which may be missing. */
export function getControlBudgetUrl(
  control: FormControl,
  form: BpmForm | undefined,
  colleague: Scope['colleague'],
  lineId?: string,
) {
  const config = control.controlConfig?.budgetConfig
  if (!config || !form) return ''
  const read = (type: ESourceType | undefined, value: string | undefined, systemFields: Record<string, unknown>) => {
    if (type === ESourceType.controlData) return parameterOf(value, form, lineId)
    if (type === ESourceType.systemField) return systemFields[value ?? '']
    return type === ESourceType.inputValue ? value : undefined
  }
  const unit = read(config.usedDepartmentType, config.usedDepartmentValue, {
    [ESystemFieldIds.deptInCharge]: proposingUnitId(form, colleague),
  })
  const day = read(config.dateType, config.dateValue, {
    [ESystemFieldIds.createdAt]: isSubmitted(form) && form.createdAt ? readUtc(form.createdAt).valueOf() : Date.now(),
  })
  const date = day ? new Date(day as string | number).toJSON() : null
  return (unit ? `departmentId=${encodeURIComponent(String(unit))}` : '') + (date ? `&expectedSpendDate=${date}` : '')
}

function valueOfParam(param: DataSourceParam, form: Layout, lineId?: string, currentText = '') {
  if (param.valueType === ESourceType.thisCurrentField) return currentText
  if (param.valueType === ESourceType.inputValue) return param.directValue
  return param.valueType === ESourceType.controlData ? parameterOf(param.fieldId, form, lineId) : undefined
}

/** `path` with those of a data source's parameters that have a value. `currentText` is what is searched in the control. */
export const getAPIPath = (
  params: DataSourceParam[] | undefined,
  path: string,
  form: Layout,
  lineId?: string,
  currentText?: string,
) =>
  (params ?? []).reduce((url, param) => {
    const value = valueOfParam(param, form, lineId, currentText)
    return value
      ? updateApiParams(url, param.name, (param.format || '{query}').split('{query}').join(String(value)))
      : url
  }, path)

/** One page of a list, with what is searched in it also where its designer wants that. */
export function pathOfPage(
  { controlConfig }: FormControl,
  url: string,
  form: Layout,
  lineId: string | undefined,
  { page = 1, query = '' },
) {
  const { page_size } = DEFAULT_PAGINATION_OPTIONS
  const params = controlConfig?.dataSourceConfig?.params
  const searched = params?.filter(({ valueType }) => valueType === ESourceType.thisCurrentField)
  return getPath(getAPIPath(searched, url, form, lineId, query), { page, page_size, query })
}

/** The control takes parameters from other controls, and none of them is filled yet. */
export function lacksParameters(control: FormControl, form: BpmForm, lineId?: string) {
  const params = control.controlConfig?.dataSourceConfig?.params ?? []
  const fromControls = params.filter(param => param.valueType === ESourceType.controlData)
  return fromControls.length > 0 && !fromControls.some(param => valueOfParam(param, form, lineId))
}

/**
 * Whom an API-bound control asks. A stored form may bring an `apiConfig` of its own, but its creator's device has
 * written that, and it would act in the name of whoever opens the form: only sources that the session knows count.
 */
export const sourceOf = ({ controlConfig }: FormControl, apis: ApiConfig[] | undefined) =>
  apis?.find(({ id }) => id === controlConfig?.dataSourceConfig?.id)

/** The address of an API-bound control or the query of a budget control; nothing for any other. */
export function generateURL(
  control: FormControl,
  lineId: string | undefined,
  form: BpmForm,
  colleague: Scope['colleague'],
  apis: ApiConfig[] | undefined,
  extraParams?: Parameters<typeof serializeParam>[0],
) {
  if (control.type === EControlType.budget) return getControlBudgetUrl(control, form, colleague, lineId)
  const source = control.controlConfig?.dataSourceConfig
  const api = sourceOf(control, apis)
  if (!source || !api) return undefined
  const withId = (text?: string | null) => (text ?? '').replaceAll('{configId}', api.id)
  const params = source.params?.map(param => ({
    ...param,
    format: withId(param.format),
    directValue: withId(String(param.directValue ?? '')),
  }))
  const url = getAPIPath(params, withId(api.url), form, lineId)
  const extra = extraParams && serializeParam(extraParams)
  return extra ? url + (url.includes('?') ? '&' : '?') + extra : url
}
