import { useEffect } from 'react'
import { listeners } from '../listeners'

/** Told when the same person has signed in again over an open screen. */
export const signedInAgain = listeners()

/** What failed only because the session had ended loads again by itself. */
export function useRetryAfterSignIn(failure: { status?: number } | undefined, reload: () => unknown) {
  const isEnded = failure?.status === 401
  useEffect(() => (isEnded ? signedInAgain.add(() => reload()) : undefined), [isEnded, reload])
}
