import { createContext, useContext, useEffect, useState } from 'react'
import { onPersonChange } from '@/core/forget'
import { type ApiResult, dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { keyStore } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import type { Birthday } from '@/services/hr/birthday'
import type { Banner } from '@/services/ic/banner'
import type { ForumGroup } from '@/services/ic/group'
import type { HomePoll } from '@/services/ic/poll'
import type { ForumThread } from '@/services/ic/thread'
import type { HomepageEntry } from '@/services/tasks/homepage'
import { type Hidden, loadHidden } from './hidden'

/** What the home screen showed last. */
type Shown = {
  banners?: Banner[]
  quotes?: HomepageEntry[]
  polls?: HomePoll[]
  birthdays?: { day: string; people: Birthday[] }
  groups?: ForumGroup[]
  posts?: ForumThread[]
  /** Of comments, by token. */
  counts?: Record<string, number>
  /** The day on which the lucky wheel was last asked for. */
  wheel?: string
}

type Memory = { shown: Shown; hidden: Hidden; keep: (part: Shown) => void }

let memory: Memory | undefined
let person = 0
onPersonChange(() => {
  memory = undefined
  person++
})

/** A visit begins with what the last one ended with, if it was the same person's in the same company. */
async function recall() {
  const own = person
  // Signing out removes this key.
  const [record, hidden] = await Promise.all([ownRecord<{ shown: Shown }>(keyStore.listNews), loadHidden()])
  const { shown } = record.kept ?? { shown: {} }
  const keep = (part: Shown) => {
    // Nothing of somebody who has left may reach the device any more.
    if (own !== person) return
    Object.assign(shown, part)
    record.keep({ shown })
  }
  const found: Memory = { shown, hidden, keep }
  if (own === person) memory = found
  return found
}

/** Nothing for the moment in which the device is asked. */
export function useMemory() {
  const [found, setFound] = useState(memory)
  useEffect(() => {
    if (!found) recall().then(setFound)
  }, [])
  return found
}

/** `number` counts how often everything has been asked for anew. */
export const Visit = createContext<{ memory: Memory; number: number } | undefined>(undefined)
export const useVisit = () => useContext(Visit)!

/** What a card shows: at first as the last visit left it, then as the service answers. A failure changes nothing. */
export function useKept<Name extends keyof Shown>(
  name: Name,
  ask: () => Promise<ApiResult<{ data: NonNullable<Shown[Name]> }>>,
) {
  const { memory, number } = useVisit()
  const {
    value = memory.shown[name],
    isLoading,
    reload,
  } = useLoad(async () => {
    const data = dataOf(await ask())
    memory.keep({ [name]: data })
    return { data }
  }, [number])
  return { value, isWaiting: isLoading && !value, reload }
}
