import { useEffect, useRef } from 'react'

/**
 * Tells the list beneath whenever a record stands otherwise than its row says, or than the page has shown it before:
 * `useListedState(params.listed, load.value?.status, tellScreens)`. Gives the way to tell it at once of a step that was
 * taken here, after which the next load says nothing new.
 */
export function useListedState<State>(listed: State | undefined, now: State | undefined, tell: () => unknown) {
  const known = useRef(listed)
  useEffect(() => {
    if (now === undefined) return
    if (known.current !== undefined && now !== known.current) tell()
    known.current = now
  }, [now])
  return () => {
    known.current = undefined
    tell()
  }
}
