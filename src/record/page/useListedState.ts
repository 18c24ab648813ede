import { useEffect } from 'react'

/**
 * Tells the list beneath when a record that was opened from it stands otherwise by now than its row says:
 * `useListedState(params.listed, load.value?.status, tellScreens)`.
 */
export function useListedState<State>(listed: State | undefined, now: State | undefined, tell: () => unknown) {
  const hasCome = now !== undefined
  useEffect(() => {
    if (hasCome && listed !== undefined && now !== listed) tell()
  }, [hasCome])
}
