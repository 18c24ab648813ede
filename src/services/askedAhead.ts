import { onPersonChange } from '@/core/forget'
import { dataOf } from '@/core/load/result'
import { keyStore } from '@/core/storage'
import { isFresh, ownRecord } from './cache'
import { VelmoraHr } from './hr'
import { GetAuthInfo } from './identity/session'
import { VelmoraTask } from './tasks'
import { EHomepageKind, type HomepageEntry } from './tasks/homepage'

/** What a tap has to know at once: asked for ahead. What doesn't come changes nothing. */
export function askedAhead<Value>(unknown: Value, ask: () => Promise<Value>) {
  let value = unknown
  let person = 0
  onPersonChange(() => {
    value = unknown
    person++
  })
  return {
    get: () => value,
    async load() {
      const own = person
      const answer = await ask().catch(() => value)
      if (own === person) value = answer
    },
  }
}

/** Whether the company arranges its shifts in the application. The device keeps the answer for a while. */
export const isRPZK = askedAhead(false, async () => {
  const { kept, keep } = await ownRecord<{ isRPZK: boolean; timeStamp: number }>(keyStore.isRPZK)
  if (kept && isFresh(kept.timeStamp)) return kept.isRPZK
  const { data } = dataOf(await VelmoraHr.getIsRPZK())
  await keep({ isRPZK: data, timeStamp: Date.now() })
  return data
})

/** The organisation's own payslip page, when it has one. */
export const payslip = askedAhead<HomepageEntry | undefined>(undefined, async () => {
  const orgid = (await GetAuthInfo())?.userInfo?.orgid
  if (!orgid) return undefined
  const [entry] = dataOf(await VelmoraTask.get_homepage(orgid, EHomepageKind.payslip))
  return entry?.status === 1 ? entry : undefined
})
