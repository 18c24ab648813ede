import { useEffect, useMemo, useRef, useState } from 'react'
import { type ApiResult, dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { useRenewal } from '@/core/load/useRenewal'
import type { CommentPage } from '@/services/comment'
import { type Comment, getListUserInfo } from './core/authors'
import { changeComment, mergePage } from './core/order'
import { markDeleted } from './core/records'
import type { Change } from './UC'

const pageSize = 10
const none: Comment[] = []

/** Comments or replies, ten a page, as they are read: from old to new, with what the user has just written at the end. */
export function useCommentPages(
  ask: (page: number) => Promise<ApiResult<{ data: CommentPage }>>,
  deps: unknown[],
  isNewestFirst = true,
) {
  // Apart from the pages, whose length says where the service goes on.
  const [written, setWritten] = useState(none)
  const latest = useRef(written)
  latest.current = written
  const list = usePagedList(
    async page => {
      const before = latest.current
      const { data, totalCount } = dataOf(await ask(page))
      const rows = (await getListUserInfo(Array.isArray(data) ? data : [])).newData
      const isNewest = isNewestFirst ? page === 1 : page * pageSize >= totalCount
      const isGone = ({ id }: Comment) => before.some(one => one.id === id) && !rows.some(row => row.id === id)
      // It was there when the newest page was asked for: somebody has deleted it.
      if (isNewest && before.some(isGone)) setWritten(held => held.filter(one => !isGone(one)))
      return { data: { data: rows, totalCount } }
    },
    deps,
    pageSize,
  )
  const { update } = list
  useRenewal(update)
  useEffect(() => setWritten(none), deps)
  const rows = useMemo(
    () => mergePage(mergePage([], list.rows, isNewestFirst), written, false),
    [list.rows, written, isNewestFirst],
  )
  const total = list.total + rows.length - list.rows.length

  const [ways] = useState(() => {
    const inBoth = (change: (rows: Comment[]) => Comment[]) => {
      list.setRows(change)
      setWritten(change)
    }
    const change = (id: string, how: Change) => inBoth(held => changeComment(held, id, how))
    return {
      change,
      add: (comment: Comment) => setWritten(held => [...held, comment]),
      /** `isKept`: the view lists deleted comments too. */
      remove(id: string, isKept: boolean) {
        if (isKept) change(id, markDeleted)
        else inBoth(held => held.filter(row => row.id !== id))
        update()
      },
    }
  })
  return { ...list, ...ways, rows, total, hasMore: list.hasMore && rows.length < total }
}

export type CommentPages = ReturnType<typeof useCommentPages>
