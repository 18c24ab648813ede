import { secrets } from '@/core/device/security/secrets'
import { isSameId } from '@/core/isSameId'
import { randomId } from '@/core/randomId'
import type { Id } from '@/services/hr/employee'

/** A code as the secure store holds it, with whose it is. The lock record only knows its name there. */
type Kept = { code: string; misses: number; missedAt: number; zeniId?: Id }

const read = async (passCode: string): Promise<Kept | null> => JSON.parse((await secrets.get(passCode)) ?? 'null')
const write = (passCode: string, kept: Kept) => secrets.set(passCode, JSON.stringify(kept))

/** Puts a code away; the answer is the `passCode` of its lock record. */
export async function keepCode(code: string, zeniId?: Id) {
  const passCode = `lockCode.${randomId()}`
  await write(passCode, { code, misses: 0, missedAt: 0, zeniId })
  return passCode
}

/** Whether this device has the code, and that person has set it. */
export async function isCodeOf(passCode: string, zeniId?: Id) {
  const kept = await read(passCode)
  return !!kept && (!kept.zeniId || isSameId(kept.zeniId, zeniId))
}

/** Five wrong codes in a row are free; from then on each one costs twice the time of the one before. */
export const waitAfter = (misses: number) => (misses < 5 ? 0 : 30_000 * 2 ** (misses - 5))

/** Milliseconds until the next try. */
export function waitLeft({ misses, missedAt }: Pick<Kept, 'misses' | 'missedAt'>, now: number) {
  return Math.max(0, missedAt + waitAfter(misses) - now)
}

/** Where the clock was turned back, the wait begins anew once, instead of lasting until the clock has caught up. */
async function readByNow(passCode: string) {
  const kept = await read(passCode)
  if (!kept || kept.missedAt <= Date.now()) return kept
  const corrected = { ...kept, missedAt: Date.now() }
  await write(passCode, corrected)
  return corrected
}

export async function timeToWait(passCode: string) {
  const kept = await readByNow(passCode)
  return kept ? waitLeft(kept, Date.now()) : 0
}

/** One try, at the lock or to change it. While people have to wait, even the right code doesn't open it. */
export async function tryCode(passCode: string, typed: string) {
  const kept = await readByNow(passCode)
  if (!kept || waitLeft(kept, Date.now())) return false
  const isRight = kept.code === typed
  if (!isRight) await write(passCode, { ...kept, misses: kept.misses + 1, missedAt: Date.now() })
  else if (kept.misses) await write(passCode, { ...kept, misses: 0 })
  return isRight
}
