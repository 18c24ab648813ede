import { useEffect, useState } from 'react'
import { timeToWait } from './code'

/** Seconds until the next try, counting down; the second value looks again after a wrong code. */
export function useWait(passCode: string) {
  const [wait, setWait] = useState(0)
  const look = () => timeToWait(passCode).then(setWait, () => setWait(0))
  const isWaiting = wait > 0
  useEffect(() => {
    look()
    if (!isWaiting) return
    const ticks = setInterval(look, 1000)
    return () => clearInterval(ticks)
  }, [isWaiting])
  return [Math.ceil(wait / 1000), look] as const
}
