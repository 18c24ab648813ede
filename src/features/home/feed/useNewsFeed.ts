/*
 * Supplies the posts of one tab together with their numbers of comments. Each page is asked from
 * the service that fits the tab and handed on at once; the numbers come by a second request and
 * are merged in by token when they arrive. The first page of the pinned tab and its numbers are
 * also kept for the next visit.
 */
import { useEffect, useState } from 'react'
import { dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { sayNotLoaded } from '@/kit/messages/shownToast'
import { VelmoraGraphQL } from '@/services/comment'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { ForumThread } from '@/services/ic/thread'
import { rootOf } from '@/services/transport/graphqlResult'
import { GetBody } from '@/services/viewerContext'
import { store } from '@/store'
import { useVisit } from './memory'

/** The tabs that every company has. Any other tab is a group of the forum. */
export const fixedTabs = [
  { id: 'main', name: 'Nổi bật' },
  { id: 'cares', name: 'Quan tâm' },
  { id: 'discovery', name: 'Khám phá' },
] as const

/**
 * Goes into the request and into the paged list alike, so that both reckon with the same length of
 * page.
 */
const pinnedPageSize = 10

async function ask(tab: Id, page: number) {
  if (tab === 'main') return VelmoraIc.list_pinhome(page, pinnedPageSize)
  if (tab !== 'cares' && tab !== 'discovery') return VelmoraIc.GetListThread(tab, 'list_all', page)
  return VelmoraIc.GetListTopicCare(tab, true, await GetBody(store.getState().app.colleague), page)
}

async function countComments(posts: ForumThread[]) {
  // Posts without a token drop out here, and if none has one, nothing is asked.
  const tokens = posts.flatMap(({ commentToken }) => commentToken ?? [])
  if (!tokens.length) return {}
  const found = dataOf(await rootOf(VelmoraGraphQL.countCommentByTokens(tokens)))
  return Object.fromEntries(found.map(({ token, countAllComment }) => [token, countAllComment]))
}

/** The posts of a tab, page by page. The pinned ones begin as the last visit left them. */
export function useNewsFeed(tab: Id) {
  const { shown, keep } = useVisit().memory
  const [counts, setCounts] = useState(shown.counts ?? {})
  const list = usePagedList(
    async page => {
      const found = dataOf(await ask(tab, page))
      const isKept = tab === 'main' && page === 1
      if (isKept) {
        keep({ posts: found.data })
        // A post that is opened needs it first.
        GetBody(store.getState().app.colleague)
      }
      countComments(found.data)
        .then(fresh => {
          setCounts(old => ({ ...old, ...fresh }))
          if (isKept) keep({ counts: fresh })
        })
        // A post stands without its number.
        .catch(() => {})
      return { data: found }
    },
    [tab],
    tab === 'main' ? pinnedPageSize : 20,
  )
  // An answer counts even when it is empty, so it replaces the kept posts; a failure doesn't. With
  // five posts kept, the pinned tab shows five while loading and after a failure, but none after
  // an empty answer.
  const hasOwn = list.rows.length > 0 || !(list.isLoading || list.failure)
  const posts = hasOwn || tab !== 'main' ? list.rows : (shown.posts ?? [])
  useEffect(() => {
    if (list.failure && posts.length) sayNotLoaded(list.failure.message)
  }, [list.failure])
  return { ...list, posts, counts }
}
