import { useSyncExternalStore } from 'react'
import { listeners } from '@/core/listeners'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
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
  return {
    read: () => now,
    progress: () => progress,
    item: (code: string): CheckListItem | undefined => byCode.get(code),
    subscribe: changed.add,
    mark(mark: Mark) {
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
