import { useCallback, useEffect, useRef, useState } from 'react'
import { inOneMoment } from './inOneMoment'
import { type ApiResult, dataOf, failureText, failureTexts, ServiceFailure } from './result'
import { useRetryAfterSignIn } from './signedInAgain'
import { useScreenKey } from './underway'
import { isInVain, isRenewal } from './useRenewal'

export type Failure = { message: string; status?: number }
export function failureOf(caught: unknown): Failure {
  const message = failureText(caught)
  if (caught instanceof ServiceFailure) return { message, status: caught.status }
  // To the user a mistake in our own code looks like a service that failed; we want to know where it is.
  if (__DEV__ && caught instanceof TypeError && message === failureTexts.usual) console.error(caught)
  return { message }
}

export type Load<Value> = {
  value?: Value
  failure?: Failure
  /** Something is on its way. With a `value` there is nothing to wait for on the screen. */
  isLoading: boolean
  reload: () => Promise<void>
}

/**
 * Loads when the screen opens and whenever `deps` change: `useLoad(() => VelmoraHr.getLeave(id), [id])`. The
 * value is the answer's `data`. A late answer never replaces a newer one, and a failed reload keeps the value.
 * `isReadByAsking`: the service takes for read what it has given, so that always shows, also under an open question.
 */
export function useLoad<Data>(
  ask: () => Promise<ApiResult<{ data: Data }>>,
  deps: unknown[],
  { isReadByAsking = false } = {},
): Load<Data> {
  const [state, setState] = useState<Omit<Load<Data>, 'reload'>>({ isLoading: true })
  const turn = useRef(0)
  const isAsked = useRef(false)
  const question = useRef<typeof ask>(undefined)
  const screen = useScreenKey()
  // Whoever has kept `reload`, as a slow save does, asks for what the screen shows by then.
  const load = useCallback(async (keep: boolean) => {
    if (!question.current) return
    const mine = ++turn.current
    // A renewal that takes over what somebody has asked for, as after a change, has to bring it.
    const isUnasked = isRenewal() && !isAsked.current
    isAsked.current = !isUnasked
    // The first drawing has said so already.
    if (mine > 1) {
      setState(old => ({ ...(isUnasked && old), value: keep ? old.value : undefined, isLoading: true }))
    }
    const end = (outcome: { value: Data } | { failure: Failure }, caught?: unknown) => {
      if (mine !== turn.current) return
      isAsked.current = false
      const isKept = !(isReadByAsking && 'value' in outcome) && isInVain(isUnasked, screen, caught)
      setState(old => ({
        ...(isKept && old.value !== undefined ? old : { value: old.value, ...outcome }),
        isLoading: false,
      }))
    }
    try {
      end({ value: dataOf(await question.current()) })
    } catch (caught) {
      end({ failure: failureOf(caught) }, caught)
    }
  }, [])
  useEffect(() => {
    question.current = ask
    load(false)
    return () => {
      question.current = undefined
      turn.current++
    }
  }, deps)
  const [reload] = useState(() => inOneMoment(() => load(true)))
  useRetryAfterSignIn(state.failure, reload)
  return { ...state, reload }
}
