import { startTransition, useEffect, useState } from 'react'
import { Avatar, type AvatarProps, hasLoaded } from './Avatar'

const waiting = new Set<() => void>()
let rest: ReturnType<typeof setTimeout>

/**
 * An `Avatar` for lists of hundreds of different people. Its picture is asked for once no more rows are coming:
 * fetching those of rows that only fly past costs more frames than drawing the rows.
 */
export function PassingAvatar({ picture, ...props }: AvatarProps) {
  const [isWanted, setIsWanted] = useState(() => !picture || hasLoaded(picture))
  useEffect(() => {
    if (isWanted) return
    const want = () => startTransition(() => setIsWanted(true))
    waiting.add(want)
    clearTimeout(rest)
    rest = setTimeout(() => {
      for (const each of waiting) each()
    }, 300)
    return () => void waiting.delete(want)
  }, [isWanted])
  return <Avatar {...props} picture={isWanted ? picture : undefined} />
}
