/*
 * Merges the stored colleague with the role into one memoized object, whose `zeniId` is 0 while no
 * colleague is stored.
 */
import { useMemo } from 'react'
import { useAppState } from '@/store'
import type { Actor } from './records'

/** The signed-in person with their roles. */
export function useActor(): Actor {
  const colleague = useAppState(state => state.app.colleague)
  const role = useAppState(state => state.app.authVelmora?.userInfo?.role)
  return useMemo(() => ({ zeniId: 0, ...colleague, role }), [colleague, role])
}
