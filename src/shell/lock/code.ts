import { secrets } from '@/core/device/security/secrets'
import { randomId } from '@/core/randomId'

/** A code as the secure store holds it. The lock record only knows its name there. */
type Kept = { code: string; misses: number; missedAt: number }

const read = async (passCode: string): Promise<Kept | null> => JSON.parse((await secrets.get(passCode)) ?? 'null')
const write = (passCode: string, kept: Kept) => secrets.set(passCode, JSON.stringify(kept))

/** Puts a code away; the answer is the `passCode` of its lock record. */
export async function keepCode(code: string) {
  const passCode = `lockCode.${randomId()}`
  await write(passCode, { code, misses: 0, missedAt: 0 })
  return passCode
}

/** Five wrong codes in a row are free; from then on each one costs twice the time of the one before. */
export const waitAfter = (misses: number) => (misses < 5 ? 0 : 30_000 * 2 ** (misses - 5))

/** Milliseconds until the next try. Turning the clock back makes nobody wait longer than at first. */
export function waitLeft({ misses, missedAt }: Omit<Kept, 'code'>, now: number) {
  const wait = waitAfter(misses)
  return Math.min(wait, Math.max(0, missedAt + wait - now))
}

export async function timeToWait(passCode: string) {
  const kept = await read(passCode)
  return kept ? waitLeft(kept, Date.now()) : 0
}

/** One try, at the lock or to change it. While people have to wait, even the right code doesn't open it. */
export async function tryCode(passCode: string, typed: string) {
  const kept = await read(passCode)
  if (!kept || waitLeft(kept, Date.now())) return false
  const isRight = kept.code === typed
  if (!isRight) await write(passCode, { ...kept, misses: kept.misses + 1, missedAt: Date.now() })
  else if (kept.misses) await write(passCode, { ...kept, misses: 0 })
  return isRight
}
