import { useEffect, useState } from 'react'
import { timeToWait } from './code'

/** Seconds until the next try, counting down; the second value looks again after a wrong code. */
export function useWait(passCode: string) {
  const [wait, setWait] = useState(0)
  const look = () => timeToWait(passCode).then(setWait, () => setWait(0))
  useEffect(() => {
    const next = setTimeout(look, wait && 1000)
    return () => clearTimeout(next)
  }, [wait])
  return [Math.ceil(wait / 1000), look] as const
}
