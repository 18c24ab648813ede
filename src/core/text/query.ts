type Fields = Record<string, unknown>

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && !value.length)

const queryOf = (fields: Fields, isLeftOut: (value: unknown) => boolean, isPlain = (_name: string) => false) => {
  const parts = Object.entries(fields)
    .filter(([, value]) => !isLeftOut(value))
    .map(([name, value]) => `${name}=${isPlain(name) ? value : encodeURIComponent(String(value))}`)
  return parts.length ? `?${parts.join('&')}` : ''
}

/** Query text with its "?". Lists are joined by commas; missing values, empty texts and empty lists are left out. */
export const SerializeParam = (fields: Fields) => queryOf(fields, isEmpty)

/** For services that also want 0 and false left out, and the two ends of a period as they are. */
export const SerializeParamCustom = (fields: Fields) =>
  queryOf(
    fields,
    value => !value || isEmpty(value),
    name => name === 'from_end' || name === 'to_end',
  )

/** Puts query text, with or without its "?", after an address that may have a query or a fragment already. */
export function joinQuery(address: string, query: string) {
  const fields = query.replace(/^[?&]+/, '')
  const [, page = '', fragment = ''] = /^([^#]*)(.*)$/s.exec(address) ?? []
  const sign = !fields || /[?&]$/.test(page) ? '' : page.includes('?') ? '&' : '?'
  return page + sign + fields + fragment
}
