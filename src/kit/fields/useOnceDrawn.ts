import { useEffect, useEffectEvent, useRef, useState } from 'react'

/**
 * For whatever saves a text as its field is left: `onBlur={useOnceDrawn(save)}`. An iPhone corrects the last word at that
 * moment, and tells of both before anything is drawn, so `save` itself would still see the former text.
 */
export function useOnceDrawn<Args extends unknown[]>(act: (...args: Args) => unknown) {
  const [call, setCall] = useState<Args>()
  const run = useEffectEvent(act)
  // A sheet that comes back from under the lock runs its effects again.
  const done = useRef<Args>(undefined)
  useEffect(() => {
    if (!call || call === done.current) return
    done.current = call
    run(...call)
  }, [call])
  return (...args: Args) => setCall(args)
}
