import { startTransition, useEffect, useRef, useState } from 'react'
import { inOneMoment } from './inOneMoment'
import { type ApiResult, dataOf } from './result'
import { useRetryAfterSignIn } from './signedInAgain'
import { useScreenKey } from './underway'
import { type Failure, failureOf } from './useLoad'
import { isInVain, isRenewal } from './useRenewal'

type Ask<Row> = (
  page: number,
  last?: NoInfer<Row>,
) => Promise<ApiResult<{ data: { data: Row[]; totalCount?: number } }>>

export type PagedRows<Row> = {
  rows: Row[]
  total: number
  /** How many pages are there. */
  pages: number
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
  /** Changes or drops rows at once, without asking. For after the service has agreed. */
  setRows(change: (rows: Row[]) => Row[]): void
}

type Loading = 'first' | 'again' | 'more' | 'quietly'
type State<Row> = Pick<PagedRows<Row>, 'rows' | 'total' | 'pages' | 'failure'> & { loading?: Loading }

/** Who scrolls on within this time is spared the question whether the last page still holds. */
const soon = 10_000

const atFirst: State<never> = { rows: [], total: 0, pages: 0, loading: 'first' }

/** A service that doesn't know where the next page begins gives the last one again, which would never end. */
const isRepeated = (page: unknown[], rows: unknown[]) =>
  JSON.stringify(page) === JSON.stringify(rows.slice(-page.length))

/** The pages of one question. One load runs at a time: a newer one takes over what the older was to bring. */
function pagesOf<Row>(ask: Ask<Row>, pageSize: number, screen: string | undefined, show: (state: State<Row>) => void) {
  let state: State<Row> = atFirst
  let turn = 0
  let isAsked = false
  /** The last page that the running load brings. */
  let wanted = 1
  /** Rows may have moved between the pages that are there, so the next one alone would skip some. */
  let isStale = true
  /** What the last page gave, and when, where the service doesn't count. */
  let uncounted: { data: string; since: number } | undefined
  /** Whether colleagues have taken rows out since, or put some in: by the count, or by the last page asked once more. */
  async function hasMoved(page: number, totalCount: number | undefined) {
    if (typeof totalCount === 'number') return totalCount !== state.total
    if (!uncounted || ask.length > 1 || Date.now() - uncounted.since < soon) return false
    return JSON.stringify(dataOf(await ask(page - 1)).data) !== uncounted.data
  }
  const set = (part: Partial<State<Row>>, canWait = false) => {
    // The same state again draws nothing: the first drawing has said already that the list loads.
    if (Object.entries(part).some(([name, value]) => state[name as keyof State<Row>] !== value)) {
      state = { ...state, ...part }
    }
    if (canWait) startTransition(() => show(state))
    else show(state)
  }

  async function load(loading: Loading) {
    const mine = ++turn
    // A renewal that takes over what somebody has asked for, as after a change, has to bring it.
    const isUnasked = isRenewal() && !(isAsked && state.loading)
    isAsked = !isUnasked
    const isKept = (caught?: unknown) => isInVain(isUnasked, screen, caught) && state.loading === 'quietly'
    const kept = () => (isStale ? [] : state.rows)
    let page = isStale ? 0 : state.pages
    // A further page comes while somebody scrolls, and must not hold that up.
    const canWait = loading === 'more'
    set({ loading, failure: isUnasked ? state.failure : undefined }, canWait)
    try {
      const fresh: Row[] = []
      let total: number
      do {
        const [before, last] = [undefined, ...kept(), ...fresh].slice(-2)
        let { data, totalCount } = dataOf(await ask(++page, last))
        // The row from which it was to go on may have left the list meanwhile: that isn't its end.
        if (ask.length > 1 && before && !data?.length) ({ data, totalCount } = dataOf(await ask(page, before)))
        const isMoved = !isStale && (await hasMoved(page, totalCount))
        if (mine !== turn) return
        if (isMoved) {
          isStale = true
          wanted = page
          return load(loading)
        }
        uncounted = typeof totalCount === 'number' ? undefined : { data: JSON.stringify(data), since: Date.now() }
        const given = Array.isArray(data) ? data : []
        const more = isRepeated(given, [...kept(), ...fresh]) ? [] : given
        fresh.push(...more)
        const count = kept().length + fresh.length
        // Some services never count: then a full page means that another one may follow. Lost records have been
        // taken out of it.
        total = more.length ? (totalCount ?? count + (more.length > pageSize / 2 ? 1 : 0)) : count
      } while (page < wanted && kept().length + fresh.length < total)
      if (isKept()) return set({ loading: undefined })
      const rows = [...kept(), ...fresh]
      isStale = false
      set({ rows, total, pages: page, loading: undefined, failure: undefined }, canWait)
    } catch (caught) {
      if (mine === turn) set({ loading: undefined, failure: isKept(caught) ? state.failure : failureOf(caught) })
    }
  }

  return {
    reload() {
      isStale = true
      wanted = 1
      return load(state.rows.length ? 'again' : 'first')
    },
    update() {
      isStale = true
      wanted = Math.max(state.loading ? wanted : 1, state.pages)
      return load(state.loading ?? (state.pages ? 'quietly' : 'first'))
    },
    loadMore() {
      const { rows, total, pages, loading } = state
      if (rows.length >= total || loading === 'first' || loading === 'more') return
      // A list that begins anew may come back just as high, and a phone tells only once for each height that its end is
      // near.
      wanted = loading === 'again' ? 2 : pages + 1
      if (!loading) load('more')
      else if (loading === 'quietly') set({ loading: 'more' })
    },
    setRows(change: (rows: Row[]) => Row[]) {
      const rows = change(state.rows)
      const gone = state.rows.length - rows.length
      if (gone) isStale = true
      set({ rows, total: state.total - gone })
      // What is on its way was asked before the change, and would undo it.
      if (state.loading && isStale) load(state.loading)
    },
    stop: () => turn++,
  }
}

/**
 * A list that comes page by page: `usePagedList(page => VelmoraHr.getLeaves(page, query), [query])`. It begins
 * anew when `deps` change, and drops whatever an older question still brings. Where the service goes on from a row
 * instead of a number, `ask` takes the last row that is there.
 */
export function usePagedList<Row>(ask: Ask<Row>, deps: unknown[], pageSize = 20): PagedRows<Row> {
  const [{ loading, ...state }, setState] = useState<State<Row>>(atFirst)
  const asked = useRef<ReturnType<typeof pagesOf<Row>>>(undefined)
  const screen = useScreenKey()
  useEffect(() => {
    const pages = pagesOf(ask, pageSize, screen, setState)
    asked.current = pages
    pages.reload()
    return () => {
      pages.stop()
      asked.current = undefined
    }
  }, deps)
  // Whoever has kept one of these, as a slow save does, reaches the list as it is by then.
  const [ways] = useState(() => {
    const update = inOneMoment(async () => asked.current?.update())
    return {
      loadMore: () => asked.current?.loadMore(),
      // Whoever only comes back hasn't pulled, and keeps all pages.
      reload: async () => (isRenewal() ? update() : asked.current?.reload()),
      update,
      setRows: (change: (rows: Row[]) => Row[]) => asked.current?.setRows(change),
    }
  })
  useRetryAfterSignIn(state.failure, ways.update)
  return {
    ...state,
    ...ways,
    hasMore: state.rows.length < state.total,
    isLoading: loading === 'first',
    isRefreshing: loading === 'again',
    isLoadingMore: loading === 'more',
  }
}
