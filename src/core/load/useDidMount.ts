import { type DependencyList, type EffectCallback, useEffect, useRef } from 'react'

/** An effect that leaves out the first appearance of its screen. */
export function useDidMount(effect: EffectCallback, deps?: DependencyList) {
  const wasShown = useRef(false)
  useEffect(() => {
    if (wasShown.current) return effect()
    wasShown.current = true
  }, deps)
}
