import { useEffect } from 'react'
import { Platform } from 'react-native'
import { listeners } from '../../listeners'
import { onVisibilityChange } from './appVisibility'

/*
 * Android says that people have left the application while a question of the system, or a video on the full screen,
 * lies over it. Whoever brings one up says here that they are still there.
 */

const changes = listeners()
const stays = new Set<{ until: number; longest: number }>()

/** Until the call of what it gives. Nobody says when people leave from there, so a stay may have a `longest` time. */
export function stay(longest = Number.POSITIVE_INFINITY) {
  if (Platform.OS !== 'android') return () => {}
  const own = { until: Date.now() + longest, longest }
  stays.add(own)
  changes.tell()
  return () => {
    stays.delete(own)
    changes.tell()
  }
}

export const useStay = (isThere: boolean) => useEffect(() => (isThere ? stay() : undefined), [isThere])

/** Tells when people leave and when they come back, each time with the moment at which they left. */
export function onAbsence(listener: (isAway: boolean, leftAt: number) => void) {
  let hiddenAt: number | undefined
  let leftAt: number | undefined
  const look = () => {
    const now = Date.now()
    // Somebody may have turned the clock back.
    const isThere = [...stays].some(({ until, longest }) => until > now && until - now <= longest)
    const isAway = hiddenAt !== undefined && !isThere
    if (isAway && leftAt === undefined) {
      // The end of a stay that ran out may lie before this absence.
      leftAt = stays.size ? Math.max(hiddenAt!, ...[...stays].map(({ until }) => until)) : now
      listener(true, leftAt)
    } else if (!isAway && leftAt !== undefined) {
      listener(false, leftAt)
      leftAt = undefined
    }
  }
  const stops = [
    changes.add(look),
    onVisibilityChange(isShown => {
      // A stay may have run out meanwhile.
      look()
      hiddenAt = isShown ? undefined : Date.now()
      look()
    }),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}
