import type { DocumentItem } from '@/services/ic/documents'

export type SortKey = 'name' | 'time' | 'size'
/** "down" runs from Z to A, but from the oldest and smallest upwards. */
export type SortDirection = 'up' | 'down'

/** Made once: a comparison by `localeCompare` looks the language up each time. */
const collator = new Intl.Collator()
export const sortName = (direction: SortDirection, a: string, b: string) =>
  direction === 'down' ? collator.compare(b, a) : collator.compare(a, b)

/** What has no readable date and no size, as a folder, comes last either way. */
export function sortNumber(direction: SortDirection, a: number, b: number) {
  if (Number.isNaN(a) || Number.isNaN(b)) return Number(Number.isNaN(a)) - Number(Number.isNaN(b))
  return direction === 'down' ? a - b : b - a
}

export const getValueSort = (item: DocumentItem, key: SortKey) =>
  key === 'name' ? item.name : key === 'time' ? Date.parse(item.updatedAt ?? '') : Number(item.size ?? Number.NaN)

/** A sorted copy. Each value is read once, since a folder may hold thousands. */
export function sortListData<Item extends DocumentItem>(list: Item[], key: SortKey, direction: SortDirection): Item[] {
  const compare = (key === 'name' ? sortName : sortNumber) as (way: SortDirection, a: unknown, b: unknown) => number
  return list
    .map(item => ({ item, value: getValueSort(item, key) }))
    .sort((a, b) => compare(direction, a.value, b.value))
    .map(({ item }) => item)
}

export const sortOptions = [
  { id: 'name-up', name: 'Tên từ A đến Z', key: 'name', direction: 'up' },
  { id: 'name-down', name: 'Tên từ Z đến A', key: 'name', direction: 'down' },
  { id: 'time-up', name: 'Mới nhất trước', key: 'time', direction: 'up' },
  { id: 'time-down', name: 'Cũ nhất trước', key: 'time', direction: 'down' },
  { id: 'size-up', name: 'Lớn nhất trước', key: 'size', direction: 'up' },
  { id: 'size-down', name: 'Nhỏ nhất trước', key: 'size', direction: 'down' },
] as const
export type SortOption = (typeof sortOptions)[number]
