const ownName = 'Quorvane'
const kinds = [
  ['iPhone', 'iPhone'],
  ['Android', 'Android'],
  ['Macintosh', 'Mac OS'],
  ['Intel Mac OS', 'Mac OS'],
  ['Windows', 'Windows'],
] as const
const unknownDevice = 'Thiết bị không xác định'

/** The application describes itself as "Quorvane …, kind, model, system)"; browsers send their user agent. */
const ownFields = (description: string) =>
  description.includes(ownName) ? description.split(',').map(field => field.trim()) : undefined

export const checkDevice = (description: string | null | undefined) => {
  const text = description ?? ''
  const own = ownFields(text)
  if (own) return own[1] || unknownDevice
  return kinds.find(([word]) => text.includes(word))?.[1] ?? unknownDevice
}

const phone = { name: 'tele_phone', color: '#0077FF' }
const computer = { name: 'monitor', color: '#FF9305' }
const icons: Record<string, typeof phone> = {
  Windows: computer,
  'Mac OS': computer,
  iPad: { name: 'tablet_01', color: '#101828' },
}

export const checkIconByDevice = (kind: string) => icons[kind] ?? phone

/** Model and system of a phone with the application, else the browser's name. */
export const checkDetailDevice = (description: string | null | undefined) => {
  if (!description) return ''
  const own = ownFields(description)
  if (own) return [own[2], own[3]?.replace(')', '')].join(' ').trim()
  if (/iPhone|Android/.test(description)) return 'App'
  return description.split('Gecko)')[1]?.split('/')[0]?.trim() ?? ''
}
