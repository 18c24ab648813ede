import { dayText } from '@/core/time/formatTime'
import type { Choices } from '../fields/ChoiceField'
import type { Choice } from '../fields/ChoiceRow'

/** Two days, "YYYY-MM-DD", both included. */
export type Period = { from?: string; to?: string }

/** Told apart by `id`. Other fields travel along, for whoever makes a query of the filter. */
export type FilterChoice = Choice & { zeniId?: string | number; picture?: string }

/** How the line looks in a filter. */
type Look = {
  /** Stands there while nothing is chosen. */
  emptyText?: string
  /** A chip for each chosen value, which a press takes out. */
  hasChips?: boolean
}

/** What only a filter with a `FilterPicker` reads. */
type OnPages = {
  /** By this number the picker's route finds the line. */
  code?: number
  /** The row's text. Without this: the names, or the two days. */
  summary?: (chosen: FilterChoice[]) => string | undefined
  /** The service searches; an empty text shows what was loaded again. */
  find?: (text: string) => Promise<FilterChoice[]>
  /** What was loaded is searched here. */
  isSearchable?: boolean
  searchPlaceholder?: string
  /** A word beside the search that empties it. */
  cancelText?: string
  hasAvatars?: boolean
  /** "Xong" waits for a value instead of a change. */
  needsValue?: boolean
  /** What stays of the ticked values, the newest last, where some exclude others. */
  settle?: (ticked: FilterChoice[]) => FilterChoice[]
  /** For picking a few out of very many: a tick ends the search, and the list shows what is ticked. */
  listsChosen?: boolean
  /** A start after the end becomes today, where that is possible, instead of the end. */
  fallsBackToToday?: boolean
  /** "Xong" doesn't take an end without a start. */
  needsStart?: boolean
}

export type FilterLine = { title: string } & Look &
  OnPages &
  ((Choices<FilterChoice> & { isPeriod?: undefined; isSingle?: boolean }) | { isPeriod: true })

export type FilterLines = Record<string, FilterLine>

type ChoiceOf<Line> = Line extends { items: (infer Item)[] } | { load: () => Promise<(infer Item)[]> }
  ? Item
  : FilterChoice

/** What is chosen in each line; a line that filters nothing is missing. */
export type Filter<Lines> = {
  [Name in keyof Lines]?: Lines[Name] extends { isPeriod: true } ? Period : ChoiceOf<Lines[Name]>[]
}

export type FilterValue = FilterChoice[] | Period

export const isSet = (value: unknown) =>
  typeof value === 'object' && value ? Object.values(value).some(Boolean) : !!value

/** The values behind a choice, whatever order they were ticked in. */
const contentOf = (value: unknown) =>
  Array.isArray(value) ? value.map(one => String(one.id ?? one.zeniId ?? one)).sort() : value

const isSame = (one: unknown, other: unknown) =>
  isSet(one) && isSet(other)
    ? JSON.stringify(contentOf(one)) === JSON.stringify(contentOf(other))
    : isSet(one) === isSet(other)

type Names = Record<string, unknown>
type Values<Lines> = { [Name in keyof Lines]?: unknown }

/**
 * How many lines narrow a list, without those that are as in `start`: what it shows by itself, such as the status of
 * the tab in front. The filter begins with that. Where lines were only emptied, that is one change.
 */
export function countOfFilter<Lines extends Names>(lines: Lines, filter: Values<Lines>, start: Values<Lines> = {}) {
  const changed = Object.keys(lines).filter(name => !isSame(filter[name], start[name]))
  return changed.filter(name => isSet(filter[name])).length || Math.min(changed.length, 1)
}

export const lineOfCode = (lines: FilterLines, code: number) => Object.values(lines).find(line => line.code === code)

export function summaryOf(line: FilterLine, value: FilterValue | undefined) {
  if (!value || !isSet(value)) return undefined
  if (Array.isArray(value)) return line.summary?.(value) ?? value.map(({ name }) => name).join(', ')
  const { from, to } = value
  if (from && to) return `${dayText(from)} - ${dayText(to)}`
  return from ? `Từ ${dayText(from)}` : `Đến ${dayText(to!)}`
}

/** The period after a day was picked for one of its ends, and what to say if that day was refused. */
export function withDay(
  { from, to }: Period,
  end: keyof Period,
  day: string | undefined,
  fallback?: string,
): { period: Period; warning?: string } {
  if (end === 'to') {
    if (!day || !from || day >= from) return { period: { from, to: day } }
    return { period: { from, to: from }, warning: 'Ngày kết thúc phải lớn hơn hoặc bằng ngày bắt đầu' }
  }
  if (!day || !to || day <= to) return { period: { from: day, to } }
  return {
    period: { from: fallback && fallback < to ? fallback : to, to },
    warning: 'Ngày bắt đầu phải bé hơn hoặc bằng ngày kết thúc',
  }
}

/** What a picker's route is opened with. */
export type FilterPick = {
  title: string
  /** The `code` of the line. */
  type: number
  /** What the picker loaded the last time. */
  listData?: FilterChoice[]
  listCheck?: FilterChoice[]
  dataTime?: Period
  setParams?: (choice: { type: number; listFill: FilterChoice[]; list: FilterChoice[]; dataTime?: Period }) => void
}
