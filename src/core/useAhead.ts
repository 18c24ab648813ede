import { useRef, useState } from 'react'

/**
 * What the parent holds, known before it is drawn. A busy phone tells of several taps in one go: `latest.current` is what
 * the first of them have made of it when the last one takes it.
 */
export function useParentAhead<Value>(drawn: Value, onChange?: (next: Value) => void) {
  const latest = useRef(drawn)
  latest.current = drawn
  const set = (next: Value) => {
    latest.current = next
    onChange?.(next)
  }
  return [set, latest] as const
}

/** The same for a state of its own. */
export function useAhead<Value>(start: Value) {
  const [drawn, draw] = useState(start)
  return [drawn, ...useParentAhead(drawn, draw)] as const
}
