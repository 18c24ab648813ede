import { joinQuery } from '../../../core/text/query.ts'
import { controlsOf, type DataSourceParam, dataOfControl } from '../../../services/tavro/control.ts'
import { ESourceType } from '../../../services/tavro/enums.ts'
import type { FormDesign } from '../../../services/tavro/flow.ts'
import { getValueFromControlData } from './controlData.ts'
import { isNullOrEmpty } from './texts.ts'

const escaped = (value: unknown): string =>
  Array.isArray(value)
    ? value.map(escaped).join(',')
    : encodeURIComponent(value instanceof Date ? value.toISOString() : String(value))

/** Query text without its "?". Empty values are left out. */
export const serializeParam = (params: object) =>
  Object.entries(params)
    .filter(([name, value]) => name && !isNullOrEmpty(value))
    .map(([name, value]) => `${escaped(name)}=${escaped(value)}`)
    .join('&')

/** Sets one parameter. The others stay as their author wrote them, a "{configId}" among them too. */
export function updateApiParams(url: string | null | undefined, name: string, value: unknown) {
  if (!url) return ''
  const [, base = '', query = ''] = /^([^?]*)\??(.*)$/s.exec(url) ?? []
  const pairs = query.split('&').filter(Boolean)
  if (name) {
    const at = pairs.findIndex(pair => [name, escaped(name)].includes(pair.split('=')[0]!))
    pairs[at < 0 ? pairs.length : at] = `${escaped(name)}=${escaped(value ?? '')}`
  }
  return pairs.length ? `${base}?${pairs.join('&')}` : base
}

export type PageParams = { page: number; page_size: number; query?: string }
export const getPath = (path: string, pageParams: PageParams) => joinQuery(path, serializeParam(pageParams))

/** `path` with a data source's parameters. `currentText` is what is being searched in the control itself. */
export function getAPIPath(
  params: DataSourceParam[] | undefined,
  path: string,
  form: Pick<FormDesign, 'sections'>,
  lineId?: string,
  currentText = '',
) {
  const valueFor = ({ valueType, directValue, fieldId }: DataSourceParam) => {
    if (valueType === ESourceType.thisCurrentField) return currentText
    if (valueType === ESourceType.inputValue) return directValue
    const source = valueType === ESourceType.controlData && controlsOf(form.sections).find(({ id }) => id === fieldId)
    return source ? getValueFromControlData(source.type, dataOfControl(source, lineId)) : undefined
  }
  return (params ?? []).reduce((url, param) => {
    const value = valueFor(param)
    if (isNullOrEmpty(value) || Number.isNaN(value)) return url
    return updateApiParams(url, param.name, param.format ? param.format.split('{query}').join(String(value)) : value)
  }, path)
}
