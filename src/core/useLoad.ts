import { useCallback, useEffect, useRef, useState } from 'react'
import { type ApiResult, answerOf, dataOf, failureText, ServiceFailure } from './result'

export type Failure = { message: string; status?: number }
export const failureOf = (caught: unknown): Failure => ({
  message: failureText(caught),
  status: caught instanceof ServiceFailure ? caught.status : undefined,
})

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
 */
export function useLoad<Data>(ask: () => Promise<ApiResult<{ data: Data }>>, deps: unknown[]): Load<Data> {
  return useAnswer(async () => dataOf(await ask()), deps)
}

/** `useLoad` for the few answers without `data` around them: the value is the whole answer. */
export function useWholeLoad<Answer>(ask: () => Promise<ApiResult<Answer>>, deps: unknown[]): Load<Answer> {
  return useAnswer(async () => answerOf(await ask()), deps)
}

function useAnswer<Value>(ask: () => Promise<Value>, deps: unknown[]): Load<Value> {
  const [state, setState] = useState<Omit<Load<Value>, 'reload'>>({ isLoading: true })
  const turn = useRef(0)
  const load = useCallback(async (keep: boolean) => {
    const mine = ++turn.current
    setState(({ value }) => ({ value: keep ? value : undefined, isLoading: true }))
    try {
      const value = await ask()
      if (mine === turn.current) setState({ value, isLoading: false })
    } catch (caught) {
      if (mine === turn.current) setState(({ value }) => ({ value, failure: failureOf(caught), isLoading: false }))
    }
  }, deps)
  useEffect(() => {
    load(false)
    return () => {
      turn.current++
    }
  }, [load])
  const reload = useCallback(() => load(true), [load])
  return { ...state, reload }
}
