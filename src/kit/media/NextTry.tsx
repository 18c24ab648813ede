import { useEffect } from 'react'
import { useReturn } from '@/core/device/screen/useReturn'
import { afterSeen } from '@/core/device/screen/whenInSight'

/**
 * Stands beside a picture that didn't come, since the signal may only have been weak: calls for another try when people
 * come back, and after a pause that doubles with each of the `tries` before, up to ten minutes.
 */
export function NextTry({ tries, onDue }: { tries: number; onDue: () => void }) {
  useReturn(onDue)
  useEffect(() => afterSeen(5000 * 2 ** Math.min(tries, 7), onDue), [])
  return null
}
