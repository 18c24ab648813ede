import { useEffect, useRef, useState } from 'react'
import { type ApiResult, answerOf, failureText } from './result'
import { ToastShow } from './toast'

type Outcome<Args extends unknown[], Answer> = {
  /** The toast after it worked. */
  success?: string
  /** Said in place of the service's words. */
  failure?: string
  /** Tells other screens. Runs also when the user has left meanwhile. */
  onSaved?: (answer: Answer, ...args: Args) => unknown
  /** Changes or leaves this screen. Runs only while it is open. */
  onDone?: (answer: Answer, ...args: Args) => unknown
}

/**
 * Something that the user does: `const save = useAction(VelmoraHr.saveLeave, () => goBack())`, then `save(leave)`
 * and `save.isBusy`. A second press while it runs does nothing. A failure is always shown and changes nothing
 * else, so whatever was typed is still there. Resolves to whether it worked.
 */
export function useAction<Args extends unknown[], Answer>(
  act: (...args: Args) => Promise<ApiResult<Answer>>,
  outcome: Outcome<Args, Answer> | Outcome<Args, Answer>['onDone'] = {},
) {
  const { success, failure, onSaved, onDone } = typeof outcome === 'function' ? { onDone: outcome } : outcome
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
      ToastShow('success', success)
      onSaved?.(answer, ...args)
      if (isShown.current) await onDone?.(answer, ...args)
      return true
    } catch (caught) {
      ToastShow('error', failure ?? failureText(caught))
      return false
    } finally {
      running.current = false
      setIsBusy(false)
    }
  }
  return Object.assign(run, { isBusy })
}
