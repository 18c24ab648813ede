import { useEffect } from 'react'
import { isSameId } from '@/core/isSameId'
import { listeners } from '@/core/listeners'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { keyStore, Storage } from '@/core/storage'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { type DocumentItem, mainFolder } from '@/services/ic/documents'
import { store } from '@/store'
import { contentOf } from './useFolder'

/** `openTime` in UTC, ISO 8601. */
export type RecentItem = DocumentItem & { openTime: string }
type Recents = { zeniId: Id; list: RecentItem[] }[]

const aMonth = 30 * 24 * 3_600_000
const changed = listeners()

/** One after the other: everybody who uses the device has a part in the same record. */
let last: Promise<unknown> = Promise.resolve()

/** Changes the list of the signed-in person, newest first, and gives it. */
function changeRecents(change: (list: RecentItem[]) => RecentItem[]): Promise<RecentItem[]> {
  const zeniId = store.getState().app.colleague?.zeniId
  const write = async () => {
    if (!zeniId) return []
    const stored = await Storage.load<Recents>(keyStore.listRecentFile)
    const all = Array.isArray(stored) ? stored : []
    const old = all.find(one => isSameId(one.zeniId, zeniId))
    const list = change(old?.list ?? [])
    const own = { zeniId, list }
    await Storage.save(keyStore.listRecentFile, old ? all.map(one => (one === old ? own : one)) : [...all, own])
    return list
  }
  const written = last.then(write, write)
  last = written
  return written
}

/** The person has opened this file or link. */
export async function storeListRecent(item: DocumentItem) {
  const entry = { ...item, openTime: new Date().toISOString() }
  await changeRecents(list => [entry, ...list.filter(({ id }) => id !== item.id)])
  changed.tell()
}

/** These have another name or place now, or, without `changes`, are gone with what lay in them. */
export async function updateRecents(ids: string[], changes?: Partial<DocumentItem>) {
  await changeRecents(list =>
    changes
      ? list.map(item => (ids.includes(item.id) ? { ...item, ...changes } : item))
      : list.filter(({ id, parentId }) => !ids.includes(id) && !ids.includes(parentId ?? '')),
  )
  changed.tell()
}

/**
 * What stands for it by now. Others may have deleted it since, or a folder far above it: it is looked for in its folder,
 * then everywhere. A file that has replaced it has its name there, and an id of its own.
 */
export async function successorOf(item: DocumentItem) {
  const { id, name, type, parentId } = item
  const holds = (list: DocumentItem[]) => list.some(one => one.id === id)
  const siblings = await dataIfAny(contentOf(parentId ?? mainFolder))
  if (siblings && holds(siblings)) return item
  const found = await dataIfAny(VelmoraIc.searchDocument(name))
  if (!found || holds(found)) return item
  return siblings?.find(one => one.name === name && one.type === type)
}

/** What the person has opened within a month. */
export function useRecents() {
  const load = useLoad(async () => {
    const start = Date.now() - aMonth
    return { data: await changeRecents(list => list.filter(({ openTime }) => Date.parse(openTime) >= start)) }
  }, [])
  useEffect(() => changed.add(load.reload), [load.reload])
  return load
}
