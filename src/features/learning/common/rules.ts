import { isSameId } from '@/core/isSameId'
import { type ApiResult, noRecord, type Refusal } from '@/core/load/result'
import { rounded } from '@/core/text/rounded'
import type { DateValue } from '@/core/time/day'
import { formatDate } from '@/core/time/formatTime'
import { DELETED, ERoleString, type LearningRole } from '@/services/ic/learning/codes'
import { type LndRatingSummary, ratingStringToValue } from '@/services/ic/learning/rating'

const ranks = [ERoleString.admin, ERoleString.class_lecturer, ERoleString.lecturer, ERoleString.student]

/** The highest role that a role text holds. */
export const getRoleString = (text?: string | null): LearningRole =>
  ranks.find(role => text?.includes(role)) ?? ERoleString.visitor

/** With one decimal: "4.3". */
export function calculateAverageRate(summary?: LndRatingSummary | null) {
  const stars = ratingStringToValue.reduce((sum, { label }, index) => sum + (summary?.[label] ?? 0) * (index + 1), 0)
  return (summary?.totalRating ? stars / summary.totalRating : 0).toFixed(1)
}

export const pointsText = (earned: number | undefined, most: number | undefined) =>
  `${rounded(earned)}/${rounded(most)}`

/** Empty without a time. */
export const onFormatDateHour = (time: DateValue) => formatDate(time, 'DD/MM/YYYY HH:mm')

/** Whether the service itself said no, which some checks ask for. A gateway or a missing sign-in says nothing about it. */
export const isOwnRefusal = (result: ApiResult<unknown>): result is Refusal =>
  !!result && !!result.error && result.message !== noRecord.message && ((result as Refusal).status ?? 0) < 500

/** Whether a result of an operation says that the subject, lesson or exam has been deleted. */
export const isDeleted = (result: unknown) => (result as { error_code?: unknown } | undefined)?.error_code === DELETED

/** One item for each value, at the place where the value first stands: its first item or, with "mixed", its last. */
export function uniqueItemList<Item extends object>(
  list: Item[],
  { field, preserve_order }: { field: keyof Item; preserve_order?: string } = { field: 'id' as keyof Item },
) {
  const kept = new Map<unknown, Item>()
  for (const item of list) if (preserve_order === 'mixed' || !kept.has(item[field])) kept.set(item[field], item)
  return [...kept.values()]
}

export function checkFirstOrLastItem<Item extends object>(
  list: Item[],
  item: Item | null | undefined,
  key = 'id' as keyof Item,
) {
  if (!item) return undefined
  const index = item[key] ? list.findIndex(one => isSameId(one[key], item[key])) : -1
  return { isFirst: index === 0, isLast: index >= 0 && index === list.length - 1 }
}
