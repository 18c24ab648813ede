import { useCallback, useEffect, useRef, useState } from 'react'
import { type ApiResult, dataOf } from './result'
import { useRetryAfterSignIn } from './signedInAgain'
import { type Failure, failureOf } from './useLoad'

type Page<Row> = { data: { data: Row[]; totalCount?: number } }

export type PagedRows<Row> = {
  rows: Row[]
  total: number
  failure?: Failure
  isLoading: boolean
  /** The first page comes again while the old rows stand. */
  isRefreshing: boolean
  isLoadingMore: boolean
  hasMore: boolean
  loadMore: () => void
  reload: () => Promise<void>
}

type State<Row> = { rows: Row[]; total: number; page: number; failure?: Failure; loading?: 'first' | 'again' | 'more' }

/**
 * A list that comes page by page: `usePagedList(page => VelmoraHr.getLeaves(page, query), [query])`. It begins
 * anew when `deps` change, and drops whatever an older question still brings.
 */
export function usePagedList<Row>(
  ask: (page: number) => Promise<ApiResult<Page<Row>>>,
  deps: unknown[],
  pageSize = 20,
): PagedRows<Row> {
  const [state, setState] = useState<State<Row>>({ rows: [], total: 0, page: 0, loading: 'first' })
  const turn = useRef(0)

  const load = useCallback(async (page: number, loading: State<Row>['loading']) => {
    const mine = ++turn.current
    setState(old =>
      loading === 'first' ? { rows: [], total: 0, page: 0, loading } : { ...old, loading, failure: undefined },
    )
    try {
      const { data, totalCount } = dataOf(await ask(page))
      if (mine !== turn.current) return
      const more = Array.isArray(data) ? data : []
      setState(old => {
        const rows = page === 1 ? more : [...old.rows, ...more]
        // Some services never count: then a full page means that another one may follow.
        const total = totalCount ?? rows.length + (more.length >= pageSize ? 1 : 0)
        return { rows, total: more.length ? total : rows.length, page }
      })
    } catch (caught) {
      if (mine === turn.current) setState(old => ({ ...old, loading: undefined, failure: failureOf(caught) }))
    }
  }, deps)

  useEffect(() => {
    load(1, 'first')
    return () => {
      turn.current++
    }
  }, [load])

  const { rows, total, page, failure, loading } = state
  const hasMore = rows.length < total
  const isEmpty = rows.length === 0
  const loadMore = () => {
    if (hasMore && !loading) load(page + 1, 'more')
  }
  // Rows that stand stay; after a failed first page there are none to keep.
  const reload = useCallback(() => load(1, isEmpty ? 'first' : 'again'), [load, isEmpty])
  useRetryAfterSignIn(failure, reload)
  return {
    rows,
    total,
    failure,
    hasMore,
    isLoading: loading === 'first',
    isRefreshing: loading === 'again',
    isLoadingMore: loading === 'more',
    loadMore,
    reload,
  }
}
