import { useEffect, useRef, useState } from 'react'

/**
 * The text of a field whose owner hears of it only after it has stood still for `pause` milliseconds. Leaving the
 * field or the page reports at once, so the last letters are never lost.
 */
export function useTypedText(value: string | undefined, onChangeText?: (text: string) => void, pause = 0) {
  const [typed, setTyped] = useState<string>()
  const owner = useRef({ value, onChangeText })
  owner.current = { value, onChangeText }
  const waiting = useRef<{ text: string; timer: ReturnType<typeof setTimeout> }>(undefined)

  const flush = () => {
    const last = waiting.current
    if (!last) return
    clearTimeout(last.timer)
    waiting.current = undefined
    owner.current.onChangeText?.(last.text)
    if (owner.current.value !== undefined) setTyped(undefined)
  }
  const type = (text: string) => {
    clearTimeout(waiting.current?.timer)
    waiting.current = { text, timer: setTimeout(flush, pause) }
    setTyped(text)
    if (!pause) flush()
  }
  useEffect(() => flush, [])
  return { text: typed ?? value ?? '', type, flush }
}
