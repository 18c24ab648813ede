import { useEffect, useState } from 'react'
import { usePagedList } from '@/core/load/usePagedList'
import { VelmoraIc } from '@/services/ic'
import type { TopicFilter } from '@/services/ic/thread'
import { forumBody } from '../shared/forumBody'

type Filter = { id: string; name: string; only?: TopicFilter }

export const topicFilters: Filter[] = [
  { id: 'all', name: 'Tất cả chủ đề' },
  { id: 'unread', name: 'Chủ đề chưa đọc', only: 'unread' },
  { id: 'mine', name: 'Chủ đề tôi viết', only: 'mine' },
]

/** One list of topics, with the filter that its reader has chosen. */
export function useTopics(kind: 'cares' | 'discovery') {
  const [filter, setFilter] = useState(topicFilters[0]!)
  const list = usePagedList(
    async page => VelmoraIc.GetListTopicCare(kind, true, await forumBody(), page, filter.only),
    [filter],
  )
  // The service's list no longer holds what has been read. Dropping it here too keeps the next page from skipping any.
  const hasRead = filter.only === 'unread' && list.rows.some(({ isReaded }) => isReaded)
  useEffect(() => {
    if (hasRead) list.setRows(rows => rows.filter(({ isReaded }) => !isReaded))
  }, [hasRead])
  return { ...list, filter, setFilter }
}
