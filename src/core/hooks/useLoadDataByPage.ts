import { useEffect, useRef, useState } from 'react'
import { SerializeParam } from '../query'
import { type ApiResult, dataOf, failureText } from '../result'
import { ToastShow } from '../toast'

type Filter = Record<string, unknown>
type Paging = { page: number; page_size?: number; pageSize?: number }

type Wanted<Row> = {
  initialParam?: Filter
  prefixApi?: string
  pageParams?: Paging
  callApiFunc: (query: string) => Promise<ApiResult<{ data: { data: Row[]; totalCount?: number } }>>
  /** Nothing is loaded before `getFilterList`. */
  isManual?: boolean
  inititalLoading?: boolean
}

/** For screens that write their own query text and change rows themselves; others take `usePagedList`. */
export function useLoadDataByPage<Row>({
  initialParam = {},
  prefixApi = '',
  pageParams = { page: 1, page_size: 20 },
  callApiFunc,
  isManual = false,
  inititalLoading = true,
}: Wanted<Row>) {
  const [isLoading, setIsLoading] = useState(inititalLoading)
  const [isLoadMore, setIsLoadMore] = useState(false)
  const [listData, setListData] = useState<Row[]>([])
  const [pageParamState, setPageParamState] = useState(pageParams)
  const [filterParams, setFilterParams] = useState(initialParam)
  const loaded = useRef({ rows: [] as Row[], nextPage: pageParams.page, isComplete: false })
  const turn = useRef(0)

  const load = async (filter: Filter) => {
    const mine = ++turn.current
    const { rows, nextPage: page } = loaded.current
    const paging = { ...pageParamState, page }
    try {
      const { data, totalCount } = dataOf(await callApiFunc(prefixApi + SerializeParam({ ...filter, ...paging })))
      if (mine !== turn.current) return
      const pageSize = paging.pageSize ?? paging.page_size ?? 20
      // Some services never count: their list ends with an empty page.
      const isComplete = !data.length || page * pageSize >= (totalCount ?? Number.POSITIVE_INFINITY)
      loaded.current = { rows: [...rows, ...data], nextPage: page + 1, isComplete }
      setListData(loaded.current.rows)
      setPageParamState(paging)
    } catch (failure) {
      if (mine === turn.current) ToastShow('error', failureText(failure))
    } finally {
      if (mine === turn.current) {
        setIsLoading(false)
        setIsLoadMore(false)
      }
    }
  }

  useEffect(() => {
    if (!isManual) load(initialParam)
    return () => {
      turn.current++
    }
  }, [])
  useEffect(() => {
    if (isLoadMore) load(filterParams)
  }, [isLoadMore])

  const getLoadMore = () => {
    const { rows, isComplete } = loaded.current
    if (rows.length && !isComplete) setIsLoadMore(true)
  }
  const getFilterList = (filter: Filter) => {
    loaded.current = { rows: [], nextPage: 1, isComplete: false }
    setIsLoading(true)
    setListData([])
    setFilterParams(filter)
    return load(filter)
  }
  return {
    isLoading,
    isLoadMore,
    listData,
    pageParamState,
    filterParams,
    getLoadMore,
    getFilterList,
    setIsLoading,
    setListData,
    setFilterParams,
  }
}
