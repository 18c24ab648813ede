import { useIsFocused } from '@react-navigation/native'
import { useEffect, useSyncExternalStore } from 'react'
import { onPersonChange } from '@/core/forget'
import { listeners } from '@/core/listeners'
import type { MediaItem } from '@/kit/media/mediaItem'
import { useAppState } from '@/store'
import type { Draft } from './mentions'

type Unsent = { draft: Draft; file?: MediaItem; hasFailed?: boolean }

let waiting: { place: string; unsent: Unsent }[] = []
const changed = listeners()
function setWaiting(next: typeof waiting) {
  waiting = next
  changed.tell()
}
onPersonChange(() => setWaiting([]))

/**
 * Comments that failed when their input had gone on, or their page had closed. Each comes back through `takeBack` as
 * soon as an input of its thread is in front and free. `thread` is the token, for replies with their comment's id.
 */
export function useUnsent(thread: string, isFree: boolean, takeBack: (unsent: Unsent) => void) {
  // A failure may come after the next person has signed in.
  const place = `${useAppState(state => state.app.colleague?.zeniId)} ${thread}`
  const own = useSyncExternalStore(changed.add, () => waiting).filter(one => one.place === place)
  const next = useIsFocused() && isFree ? own[0] : undefined
  useEffect(() => {
    if (!next) return
    takeBack(next.unsent)
    setWaiting(waiting.filter(one => one !== next))
  }, [next])
  return { count: own.length, keep: (unsent: Unsent) => setWaiting([...waiting, { place, unsent }]) }
}
