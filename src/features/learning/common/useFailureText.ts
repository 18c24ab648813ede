import { useEffect, useMemo } from 'react'
import type { Load } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'

/** For a `PagedList` whose failure has words of its own. Once there are rows, the list says them itself. */
export function useFailureText<Value>(load: Load<Value>, message: string): Load<Value> {
  const failure = useMemo(() => load.failure && { ...load.failure, message }, [load.failure])
  useEffect(() => {
    if (failure && !load.value) ToastShow('error', message)
  }, [failure])
  return { ...load, failure }
}
