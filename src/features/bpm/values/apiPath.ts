import { joinQuery } from '../../../core/text/query.ts'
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
