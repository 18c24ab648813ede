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
  /** From the first page: the user has pulled, or tries again. */
  reload: () => Promise<void>
  /** All pages that are there come again, so the list stays where it is. For after a change. */
  update: () => Promise<void>
  /** Changes or drops rows at once, without asking. */
  setRows: (change: (rows: Row[]) => Row[]) => void
}

type Loading = 'first' | 'again' | 'more' | 'quietly'
type State<Row> = {
  rows: Row[]
  total: number
  page: number
  failure?: Failure
  loading?: Loading
  isShifted?: boolean
}

/**
 * A list that comes page by page: `usePagedList(page => VelmoraHr.getLeaves(page, query), [query])`. It begins
 * anew when `deps` change, and drops whatever an older question still brings. Where the service goes on from a row
 * instead of a number, `ask` takes the last row that is there.
 */
export function usePagedList<Row>(
  ask: (page: number, last?: NoInfer<Row>) => Promise<ApiResult<Page<Row>>>,
  deps: unknown[],
  pageSize = 20,
): PagedRows<Row> {
  const [state, setState] = useState<State<Row>>({ rows: [], total: 0, page: 0, loading: 'first' })
  const turn = useRef(0)

  const load = useCallback(async (loading: Loading, from = 1, to = from, before: Row[] = []) => {
    const mine = ++turn.current
    setState(old =>
      loading === 'first' ? { rows: [], total: 0, page: 0, loading } : { ...old, loading, failure: undefined },
    )
    try {
      const fresh: Row[] = []
      let [page, count, size] = [from - 1, undefined as number | undefined, 0]
      do {
        const { data, totalCount } = dataOf(await ask(++page, fresh.at(-1) ?? before.at(-1)))
        if (mine !== turn.current) return
        const more = Array.isArray(data) ? data : []
        fresh.push(...more)
        count = totalCount
        size = more.length
      } while (page < to && size)
      setState(old => {
        const rows = from === 1 ? fresh : [...old.rows, ...fresh]
        // Some services never count: then a full page means that another one may follow.
        const total = count ?? rows.length + (size >= pageSize ? 1 : 0)
        return { rows, total: size ? total : rows.length, page }
      })
    } catch (caught) {
      if (mine === turn.current) setState(old => ({ ...old, loading: undefined, failure: failureOf(caught) }))
    }
  }, deps)

  useEffect(() => {
    load('first')
    return () => {
      turn.current++
    }
  }, [load])

  const { rows, total, page, failure, loading, isShifted } = state
  const hasMore = rows.length < total
  const isEmpty = rows.length === 0
  const loadMore = () => {
    // When rows have left, those of the next page have moved up into pages that are there already.
    if (hasMore && !loading) load('more', isShifted ? 1 : page + 1, page + 1, isShifted ? [] : rows)
  }
  const setRows = (change: (rows: Row[]) => Row[]) =>
    setState(old => {
      const rows = change(old.rows)
      const gone = old.rows.length - rows.length
      return { ...old, rows, total: old.total - gone, isShifted: old.isShifted || gone > 0 }
    })
  // Rows that stand stay; after a failed first page there are none to keep.
  const reload = useCallback(() => load(isEmpty ? 'first' : 'again'), [load, isEmpty])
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
    update: () => (page ? load('quietly', 1, page) : reload()),
    setRows,
  }
}
