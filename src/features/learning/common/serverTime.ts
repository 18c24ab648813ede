import { readUtc } from '@/core/time/formatTime'
import { pause } from '@/core/time/pause'
import { VelmoraHr } from '@/services/hr'

/** No exam waits longer for it. */
const patience = 10_000

/** What the service's clock shows, in milliseconds; nothing when it doesn't tell. */
export async function serverTime() {
  const text = await Promise.race([VelmoraHr.getDateTimeServer().catch(() => undefined), pause(patience)])
  return (typeof text === 'string' && readUtc(text).valueOf()) || undefined
}
