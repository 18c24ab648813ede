import { useEffect, useEffectEvent } from 'react'
import { onVisibilityChange } from './appVisibility'

/** Whenever people come back to the application: for the navigator they have been on the same screen all the time. */
export function useReturn(comeBack: () => unknown) {
  const act = useEffectEvent(comeBack)
  useEffect(() => onVisibilityChange(isVisible => isVisible && act()), [])
}
