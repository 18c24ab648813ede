import { startTransition, useEffect, useState } from 'react'
import { listeners } from '@/core/listeners'

/** Points a millisecond, from which nobody reads along. */
const fast = 1
/** A fling lasts until it is slower than this for `calm` milliseconds. */
const slow = 0.4
const calm = 200

const rested = listeners()
let timer: ReturnType<typeof setTimeout> | undefined

/** A list has moved so many points in so many milliseconds. */
export function noteScroll(distance: number, time: number) {
  if (Math.abs(distance) < (timer ? slow : fast) * time) return
  clearTimeout(timer)
  timer = setTimeout(() => {
    timer = undefined
    rested.tell()
  }, calm)
}

export const isFlying = () => !!timer

/** At once, or when the list that is flying by has slowed down. What it returns calls the work off. */
export function afterFling(work: () => void) {
  if (!timer) return work()
  const stop = rested.add(() => {
    stop()
    work()
  })
  return stop
}

/** False for a row that came in while its list flew by, until that has slowed down: small controls can wait. */
export function useHasLanded() {
  const [hasLanded, setHasLanded] = useState(!timer)
  useEffect(() => {
    if (!hasLanded) return afterFling(() => startTransition(() => setHasLanded(true)))
  }, [])
  return hasLanded
}
