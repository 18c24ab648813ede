import { useRef, useState } from 'react'

/**
 * A state that is known before it is drawn. A busy phone tells of several taps in one go: `latest.current` is what the
 * first of them have made of it when the last one takes it.
 */
export function useAhead<Value>(start: Value) {
  const [drawn, draw] = useState(start)
  const latest = useRef(start)
  const set = (next: Value) => {
    latest.current = next
    draw(next)
  }
  return [drawn, set, latest] as const
}

/** The same for what the parent holds: `onChange` hears of each tap, with what the ones before have made of it. */
export function useParentAhead<Value>(drawn: Value, onChange?: (next: Value) => void) {
  const latest = useRef(drawn)
  latest.current = drawn
  const set = (next: Value) => {
    latest.current = next
    onChange?.(next)
  }
  return [set, latest] as const
}
