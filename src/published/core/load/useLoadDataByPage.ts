import { type SetStateAction, useEffect, useState } from 'react'
import type { ApiResult } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { SerializeParam } from '@/core/text/query'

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

/** `usePagedList` for screens that write their own query text and draw their own list. */
export function useLoadDataByPage<Row>({
  initialParam = {},
  prefixApi = '',
  pageParams = { page: 1, page_size: 20 },
  callApiFunc,
  isManual = false,
  inititalLoading = true,
}: Wanted<Row>) {
  const [isLoading, setIsLoading] = useState(inititalLoading)
  const [filterParams, setFilterParams] = useState(initialParam)
  const [question, setQuestion] = useState(isManual ? undefined : { filter: initialParam, from: pageParams.page })
  const pagingAt = (page: number) => ({ ...pageParams, page: (question?.from ?? pageParams.page) + page - 1 })
  const list = usePagedList<Row>(
    async page =>
      question
        ? callApiFunc(prefixApi + SerializeParam({ ...question.filter, ...pagingAt(page) }))
        : { data: { data: [] } },
    [question],
    pageParams.pageSize ?? pageParams.page_size,
  )
  useEffect(() => {
    if (question && !list.isLoading) setIsLoading(false)
  }, [list.isLoading, list.rows, list.failure])
  useEffect(() => ToastShow('error', list.failure?.message), [list.failure])

  return {
    isLoading,
    isLoadMore: list.isLoadingMore,
    listData: list.rows,
    pageParamState: pagingAt(list.pages || 1),
    filterParams,
    getLoadMore: list.loadMore,
    getFilterList(filter: Filter) {
      setIsLoading(true)
      setFilterParams(filter)
      setQuestion({ filter, from: 1 })
    },
    setIsLoading,
    setListData: (next: SetStateAction<Row[]>) => list.setRows(typeof next === 'function' ? next : () => next),
    setFilterParams,
  }
}
