import { useInsertionEffect, useRef, useState } from 'react'
import { lastToast, type Toast, ToastHide, ToastShow } from '../messages/toast'
import {
  type ApiResult,
  answerOf,
  failureText,
  failureTexts,
  isLost,
  isRefused,
  type Refusal,
  ServiceFailure,
} from './result'
import { beginSaving, onBehalfOf, useScreenKey } from './underway'

type Outcome<Args extends unknown[], Answer> = {
  /** The toast after it worked. */
  success?: string
  /** Said in place of the service's words. A lost connection and an ended session keep theirs. */
  failure?: string
  /** Milliseconds that a failure stays, where it takes longer to read. */
  failureTime?: number
  /** Shows a failure in its own way, in place of the toast. */
  onFailed?: (caught: unknown, ...args: Args) => unknown
  /** Shows what holds by now, mostly `load.reload` or `list.update`: a colleague was quicker. Beside the message. */
  onRefused?: (...args: Args) => unknown
  /**
   * For whatever would be there twice if it were sent again: loads the list anew in which it may have arrived. The
   * message says so.
   */
  onLost?: (...args: Args) => unknown
  /** One function as both of these. */
  onRefusedOrLost?: (...args: Args) => unknown
  /** Tells other screens. Runs also when the user has left meanwhile. */
  onSaved?: (answer: Answer, ...args: Args) => unknown
  /** Changes or leaves this screen. Runs only while it is open. */
  onDone?: (answer: Answer, ...args: Args) => unknown
}

type AnswerIn<Result> = Exclude<Result, Refusal | false | undefined>

/** No answer means that the session has ended, so an action without one would always say that. */
// biome-ignore lint/suspicious/noConfusingVoidType: it is what a function without `return` gives
type Answering<Result> = [Result] extends [void] ? 'An action returns its last answer' : unknown

/**
 * Something that the user does: `const save = useAction(VelmoraHr.saveLeave, finish)`, then `save(leave)`
 * and `save.isBusy`. A second press while it runs does nothing. A failure is always shown and changes nothing
 * else, so whatever was typed is still there. Resolves to whether it worked. An action of several steps puts
 * `answerOf` round each and returns the last.
 */
export function useAction<Args extends unknown[], Result>(
  act: ((...args: Args) => Promise<Result>) & NoInfer<Answering<Result>>,
  outcome: Outcome<Args, AnswerIn<Result>> | Outcome<Args, AnswerIn<Result>>['onDone'] = {},
) {
  const {
    success,
    failure,
    failureTime,
    onFailed,
    onRefusedOrLost,
    onRefused = onRefusedOrLost,
    onLost = onRefusedOrLost,
    onSaved,
    onDone,
  } = typeof outcome === 'function' ? { onDone: outcome } : outcome
  const [isBusy, setIsBusy] = useState(false)
  const running = useRef(false)
  const hasLost = useRef(false)
  const complaint = useRef<Toast>(undefined)
  const isShown = useRef(true)
  const screen = useScreenKey()
  // Other effects end also while a sheet stands aside, as beneath the lock.
  useInsertionEffect(() => {
    isShown.current = true
    return () => {
      isShown.current = false
    }
  }, [])
  const run = async (...args: Args) => {
    if (running.current) return false
    running.current = true
    const wasLost = hasLost.current
    hasLost.current = false
    // Beside what comes of this attempt, the former one's failure would mislead.
    if (complaint.current && complaint.current === lastToast()) ToastHide()
    complaint.current = undefined
    setIsBusy(true)
    const endSaving = beginSaving(screen)
    let isSaved = false
    try {
      const answer = answerOf((await act(...args)) as ApiResult<AnswerIn<Result>>)
      isSaved = true
      ToastShow('success', success)
      onSaved?.(answer, ...args)
      if (isShown.current) await onBehalfOf(screen, () => onDone?.(answer, ...args))
    } catch (caught) {
      const isUnsure = !!onLost && !isSaved && isLost(caught)
      // What has changed is most likely what an earlier press has done, whose answer got lost.
      const isOwn = wasLost && failureText(caught) === failureTexts.quicker
      hasLost.current = !isSaved && (wasLost || isLost(caught))
      const failed = isUnsure || isOwn ? new ServiceFailure(failureTexts.unsure) : caught
      // What goes wrong afterwards must not read as a failed save: the user would send it again.
      if (onFailed && !isSaved) onFailed(failed, ...args)
      else {
        ToastShow('error', failureText(failed, isSaved ? undefined : failure), undefined, failureTime)
        complaint.current = lastToast()
      }
      if (isUnsure) onLost(...args)
      else if (!isSaved && isRefused(caught) && isShown.current) onRefused?.(...args)
    } finally {
      endSaving()
      running.current = false
      setIsBusy(false)
    }
    return isSaved
  }
  return Object.assign(run, { isBusy })
}
