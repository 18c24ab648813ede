import type { RankedUser, RankingEntry } from '@/services/ic/thread'

/** Of several entries of one kind, the last counts. */
export const readRanking = (entries: RankingEntry[]) => ({
  users: entries.findLast(({ list }) => list?.length)?.list?.slice(0, 10) ?? [],
  own: entries.findLast(({ userId }) => userId),
})

export function pointText(point: RankedUser['point']) {
  const value = Number.parseFloat(String(point))
  return Number.isNaN(value) ? '' : value.toFixed(1)
}
