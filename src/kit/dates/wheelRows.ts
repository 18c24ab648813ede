import { getValue2Digit } from '@/core/time/calendarTexts'
import { colors, dimensions } from '../tokens'

/** The column of a date or a time that a wheel turns. */
export const ECalendarKey = { year: 'year', month: 'month', day: 'day', hour: 'hour', minute: 'minutes' } as const

type WheelItem = { label: string; value: number; index: number; key: string }

/** Counts down from `start`, as the years of a wheel do: `createArrayData(2025)` gives 2025 to 2016. */
export const createArrayData = (start: number, length = 10, key: string = ECalendarKey.year): WheelItem[] =>
  Array.from({ length }, (_, index) => ({
    label: getValue2Digit(index % 100),
    value: start - index,
    index,
    key,
  }))

/** The whole numbers from `start` up to the one before `end`. */
export const arrayRange = (start: number, end: number) =>
  Array.from({ length: Math.max(0, end - start) }, (_, index) => start + index)

export const chunk = <Item>(list: Item[], size: number) =>
  arrayRange(0, Math.ceil(list.length / size)).map(row => list.slice(row * size, (row + 1) * size))

export const formatString = (text: string | number, width: number) => String(text).padStart(width, '0')

export const NUMBER_ITEM_SHOW = 7
export const ITEM_HEIGHT = Math.round(dimensions.scale(36))

/** How row `index` looks, by how far its wheel has been scrolled. */
const fade = <Look extends string | number>(index: number, looks: Look[]) => ({
  inputRange: arrayRange(index - 3, index + 4).map(row => row * ITEM_HEIGHT),
  outputRange: looks,
  extrapolate: 'clamp' as const,
})

export const getConfigOpacity = (index: number) => fade(index, [0.1, 1, 1, 1, 1, 1, 0.1])

const { primary, secondary } = colors.labels
export const getConfigColor = (index: number) =>
  fade(index, [secondary, secondary, secondary, primary, secondary, secondary, secondary])
