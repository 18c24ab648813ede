import { useSyncExternalStore } from 'react'
import { listeners } from '@/core/listeners'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { resultOf } from './results'
import { type Mark, progressOf, type Scoring, takeResult } from './scoring'

/**
 * The one scoring that the list and the page of a single criterion share. Each part listens for what it shows, so a
 * mark draws its own row and the score, however long the check-list is.
 */
export function scoringSession(
  scoring: Scoring,
  { onChange, onSubmit }: { onChange: (scoring: Scoring) => void; onSubmit: () => void },
) {
  const changed = listeners()
  let now = scoring
  let progress = progressOf(now)
  let byCode = new Map(now.items.map(item => [item.code, item]))
  /** Criteria as they were with a result that another has replaced: a slip of the finger costs no photos. */
  const replaced = new Map<string, CheckListItem>()
  const nameOf = (code: string, result: number) => `${result} ${code}`
  return {
    read: () => now,
    progress: () => progress,
    item: (code: string): CheckListItem | undefined => byCode.get(code),
    /** The criterion as it last was with this result. */
    itemWith: (code: string, result: number) => replaced.get(nameOf(code, result)),
    subscribe: changed.add,
    mark(mark: Mark) {
      const before = byCode.get(mark.item.code)
      if (before) replaced.set(nameOf(before.code, resultOf(before)), before)
      now = takeResult(now, mark)
      progress = progressOf(now)
      byCode = new Map(now.items.map(item => [item.code, item]))
      changed.tell()
      onChange(now)
    },
    submit: onSubmit,
  }
}
export type ScoringSession = ReturnType<typeof scoringSession>

export const useProgress = ({ subscribe, progress }: ScoringSession) => useSyncExternalStore(subscribe, progress)
export const useItem = ({ subscribe, item }: ScoringSession, code: string) =>
  useSyncExternalStore(subscribe, () => item(code))
/** All elements: for what shows every one of them. */
export const useItems = ({ subscribe, read }: ScoringSession) => useSyncExternalStore(subscribe, () => read().items)
