import { useEffect, useMemo } from 'react'
import { failureText, ServiceFailure } from '@/core/load/result'
import type { Load } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'

/** For a `PagedList` whose failure has words of its own. Once there are rows, the list says them itself. */
export function useFailureText<Value>(load: Load<Value>, ours: string): Load<Value> {
  const failure = useMemo(
    () => load.failure && { ...load.failure, message: failureText(new ServiceFailure(load.failure.message), ours) },
    [load.failure],
  )
  useEffect(() => {
    if (failure && !load.value) ToastShow('error', failure.message)
  }, [failure])
  return { ...load, failure }
}
