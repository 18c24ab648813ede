import { useEffect, useRef, useState } from 'react'
import { type ApiResult, answerOf, failureText } from './result'
import { ToastShow } from './toast'

/**
 * Something that the user does: `const save = useAction(VelmoraHr.saveLeave, () => goBack())`, then `save(leave)`
 * and `save.isBusy`. A second press while it runs does nothing. A failure is always shown and changes nothing
 * else, so whatever was typed is still there. Resolves to whether it worked.
 */
export function useAction<Args extends unknown[], Answer>(
  act: (...args: Args) => Promise<ApiResult<Answer>>,
  onDone?: (answer: Answer, ...args: Args) => unknown,
) {
  const [isBusy, setIsBusy] = useState(false)
  const running = useRef(false)
  const isShown = useRef(true)
  useEffect(() => {
    isShown.current = true
    return () => {
      isShown.current = false
    }
  }, [])
  const run = async (...args: Args) => {
    if (running.current) return false
    running.current = true
    setIsBusy(true)
    try {
      const answer = answerOf(await act(...args))
      if (isShown.current) await onDone?.(answer, ...args)
      return true
    } catch (caught) {
      ToastShow('error', failureText(caught))
      return false
    } finally {
      running.current = false
      setIsBusy(false)
    }
  }
  return Object.assign(run, { isBusy })
}
