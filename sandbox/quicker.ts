import { collections } from './collection.ts'
import { now } from './time.ts'

type Row = { [field: string]: unknown }

/** Where a record is: its collection and its id. */
type Place = `${number}/${string}`

/** What somebody else makes of one field of a record. */
export type Change = { place: Place; field: string; before: unknown; value: unknown }

/** What nobody changes: whose a record is, what it belongs to, and what the services write by themselves. */
const fixed = /^_?id$|^parentid$|(token|code)$|creat|updat|modif|owner|^employee|^requester|^type$|company|^org|count$/i

const textOf = (value: unknown) => JSON.stringify(value) ?? ''
export const isSame = (one: unknown, other: unknown) => textOf(one) === textOf(other)
const has = (list: unknown[], one: unknown) => list.some(other => isSame(one, other))

/** All records that somebody has asked for, and those of some further collections, as they are now. */
export function recordsNow(further: number[] = []) {
  for (const kind of further) collections[kind]!.all()
  const places = collections.flatMap(({ inUse }, kind) =>
    inUse().map(row => [`${kind}/${row.id}` as Place, textOf(row)] as const),
  )
  return new Map(places)
}
export type Records = ReturnType<typeof recordsNow>

export const kindsIn = (records: Records) => [...new Set([...records.keys()].map(place => Number.parseInt(place, 10)))]

/** A record's fields, and in place of an object its own, as "file.name". People stay whole. */
function flat(row: Row): Row {
  const fields = Object.entries(row).flatMap(([name, value]) =>
    value && typeof value === 'object' && !Array.isArray(value) && !('fullName' in value)
      ? Object.entries(value).map(([inner, part]) => [`${name}.${inner}`, part] as const)
      : [[name, value] as const],
  )
  return Object.fromEntries(fields)
}

function set(row: Row, { field, value }: Pick<Change, 'field' | 'value'>) {
  const [outer = '', inner] = field.split('.')
  row[outer] = JSON.parse(textOf(inner ? { ...(row[outer] as Row), [inner]: value } : value))
}

export const recordAt = (records: Records, place: Place): Row => flat(JSON.parse(records.get(place) ?? '{}'))

const rowsBeside = (place: Place) => {
  const [kind, id] = place.split(/\/(.*)/)
  const rows = collections[Number(kind)]!.all()
  return { row: rows.find(one => String(one.id) === id) as Row | undefined, rows: rows as Row[] }
}

const written = /^(data|value|content|text|reason|note|description)$/i

/** The same with one more word in the first text that somebody has written into it; nothing where there is none. */
function reworded(value: unknown, name = ''): unknown {
  if (typeof value === 'string') return value && written.test(name) ? `${value} (sửa)` : undefined
  if (!value || typeof value !== 'object') return undefined
  for (const [key, inner] of Object.entries(value)) {
    const other = reworded(inner, key)
    if (other === undefined) continue
    return Array.isArray(value) ? value.with(Number(key), other) : { ...value, [key]: other }
  }
}

const holdsLists = (value: unknown) => !!value && Object.values(value).some(Array.isArray)

/** What a field says in another record of the kind; in a list, one more of theirs. */
function otherValue(value: unknown, others: unknown[]) {
  if (Array.isArray(value)) {
    const other = value.some(holdsLists) && reworded(value)
    if (other) return other
    const more = others.flat().find(one => one && !has(value, one))
    return more ? [...value, more] : value.slice(1)
  }
  const other = others.find(one => one !== undefined && one !== null && !isSame(one, value))
  if (other !== undefined) return other
  if (typeof value === 'string') return `${value} (sửa)`
  return typeof value === 'number' ? value + 1 : typeof value === 'boolean' ? !value : value
}

/** For each field of a record a change that somebody else could make. */
export function changesOf(records: Records, place: Place): Change[] {
  const { row, rows } = rowsBeside(place)
  const others = rows.filter(one => one !== row).map(flat)
  return Object.entries(recordAt(records, place)).flatMap(([field, before]) => {
    if (fixed.test(field.replace(/.*\./, ''))) return []
    const inOthers = others.map(one => one[field])
    const value = otherValue(before, inOthers)
    return isSame(before, value) ? [] : { place, field, before, value: JSON.parse(textOf(value)) }
  })
}

export function make(changes: Change[]) {
  for (const change of changes) {
    const { row } = rowsBeside(change.place)
    if (!row) continue
    set(row, change)
    const times = Object.keys(flat(row)).filter(field => /(updated|modified)_?at$/i.test(field))
    for (const field of times) set(row, { field, value: now() })
  }
}

/** The same value, with a change in each copy of the record that it holds. */
export function changedIn(value: unknown, change: Change): unknown {
  if (Array.isArray(value)) return value.map(one => changedIn(one, change))
  if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value
  const copy: Row = Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, changedIn(inner, change)]))
  if (change.place.endsWith(`/${copy.id}`) && change.field in flat(copy)) set(copy, change)
  return copy
}

/** Whether nothing is left of a change. */
export function isUndone({ before, value }: Change, left: unknown) {
  if (!Array.isArray(before) || !Array.isArray(value) || !Array.isArray(left)) return isSame(before, left)
  if (value.length > before.length) return !has(left, value.at(-1))
  const place = value.findIndex((one, index) => !isSame(one, before[index]))
  return has(left, before[Math.max(place, 0)])
}
