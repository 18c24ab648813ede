import { Storage } from '@/core/storage'
import { GetAuthInfo } from './identity/session'

/** Two hours, in milliseconds. */
export const CACHE_TIME = 7_200_000

/** Whether something was kept a short while ago. A time still to come means that the clock had run ahead. */
export const isFresh = (keptAt: number) => Math.abs(Date.now() - keptAt) <= CACHE_TIME

/** A storage key for what belongs to the signed-in person in the company chosen, and to nobody else. */
async function personalKey(name: string, isForEveryCompany = false) {
  const user = (await GetAuthInfo())?.userInfo
  return [name, user?.orgid, user?.sub, isForEveryCompany ? 'every' : user?.subCompanyId].join('_')
}

/**
 * What the device keeps under a key for that person in that company; anybody else's counts as nothing. `keep` writes
 * for the same person, however late. `isForEveryCompany`: it goes along when they switch.
 */
export async function ownRecord<Value extends object>(key: string, { isForEveryCompany = false } = {}) {
  const owner = await personalKey(key, isForEveryCompany)
  const stored = await Storage.load<Value & { owner: string }>(key)
  return {
    kept: stored?.owner === owner ? stored : undefined,
    keep: (value: Value) => Storage.save(key, { ...value, owner }),
  }
}

type Entry = { expired: number; dataValue: unknown }

/** With a value, keeps it for two hours; without, gives what is kept, or null. */
export async function baseGetOrCache(name: string, value?: unknown): Promise<unknown> {
  const key = await personalKey(name)
  if (name && value) {
    await Storage.save(key, { expired: Date.now() + CACHE_TIME, dataValue: value } satisfies Entry)
    return undefined
  }
  const entry = await Storage.load<Entry>(key)
  if (entry && entry.expired >= Date.now()) return entry.dataValue
  if (entry) await Storage.remove(key)
  return null
}

const gradingTab = 'typeTabApplyTo'

/** The tab that the user last chose in service-point grading: stores or employees. */
export const setTypeTabApplyToDefault = async (tab: number | string) =>
  Storage.saveString(await personalKey(gradingTab), String(tab))
export const getTypeTabApplyToDefault = async () => Storage.loadString(await personalKey(gradingTab))
