import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { type Comment, getListUserInfo } from '@/record/comments/core/authors'
import { EFilterComment } from '@/record/comments/core/filter'
import { changeComment, mergePage } from '@/record/comments/core/order'
import {
  getInfoUserComment,
  getMyReaction,
  recheckReactionCommentItem,
  withReactionsOf,
} from '@/record/comments/core/reactions'
import { readComment } from '@/record/comments/core/readComment'
import type { CommentPage } from '@/services/comment'
import { GraphQLQuery } from '@/services/transport/graphqlQuery'
import { rootOf } from '@/services/transport/graphqlResult'
import { useAppState } from '@/store'
import { afterDeleting, callApiCheckAction, runOr, sayOverInput } from './commentHelpers'
import type { ShownComment, ThreadChange, ThreadHost } from './thread'
import type { CommentState } from './useComment'

type Thread = Pick<ThreadHost, 'fromNoti' | 'filter'> & {
  token: string
  /** The rows are replies to that comment. */
  parentId?: string
  changes: CommentState['listCommentProps']['changes']
  read: (page: number, isGetDelete: boolean) => Promise<{ data?: Record<string, CommentPage> | null }>
  /** For a comment that shows outside the rows: the one above its replies. */
  onChange?: (id: string, change: (comment: Comment) => Comment) => void
}

const pageSize = 50

/** The rows of a thread or of one comment's replies, the oldest first, and what changes them. */
export function useThread({ token, parentId, changes, read, filter, fromNoti, onChange }: Thread) {
  const colleague = useAppState(state => state.app.colleague)
  const myName = colleague?.fullName ?? ''
  const isFullList = filter === EFilterComment.fullList
  const list = usePagedList<Comment>(
    async page => {
      const { data, totalCount } = dataOf(
        await rootOf(read(page, isFullList).then(({ data }) => ({ data: data ?? {} }))),
      )
      return { data: { totalCount, data: (await getListUserInfo(data ?? [])).newData } }
    },
    [token, isFullList],
    pageSize,
  )
  // What the service hasn't confirmed is laid over the rows, so a failure takes back that one thing alone.
  const [pending, setPending] = useState<ShownComment[]>([])
  const [deleting, setDeleting] = useState<string[]>([])
  const [posts, setPosts] = useState(0)
  const saved = useMemo(() => mergePage([], list.rows), [list.rows])
  const rows = useMemo(
    (): ShownComment[] => [
      ...deleting.reduce((left, id) => afterDeleting(left, id, isFullList, myName), saved),
      ...pending,
    ],
    [saved, pending, deleting],
  )

  const change = (id: string, to: (comment: Comment) => Comment) => {
    list.setRows(held => changeComment(held, id, to))
    onChange?.(id, to)
  }

  const take = useEffectEvent(({ kind, comment }: ThreadChange) => {
    if (kind === 'edited') return change(comment.id, old => ({ ...old, ...comment }))
    if (kind === 'pending') {
      setPosts(count => count + 1)
      return setPending(held => [...held, comment])
    }
    const { localId, isWriting: _, ...confirmed } = comment
    setPending(held => held.filter(one => one.localId !== localId))
    // It may have arrived although its answer got lost.
    if (kind === 'failed') return void list.update()
    list.setRows(held => [confirmed, ...held.filter(({ id }) => id !== confirmed.id)])
    if (list.failure) list.update()
  })
  useEffect(() => changes.add(change => take(change)), [changes])

  // The service toggles, so two quick taps must reach it in their order.
  const lastReaction = useRef<Promise<unknown>>(Promise.resolve())
  const turns = useRef({ reactions: 0 }).current
  /** By comment, what the user has chosen last. */
  const chosen = useRef<Record<string, string | undefined>>({}).current
  function onChangeReaction(type: string | undefined, previous: string | undefined, item: Comment) {
    const value = type ?? previous
    if (!colleague || !value) return
    const user = getInfoUserComment(colleague)
    chosen[item.id] = type
    const show = () => change(item.id, old => recheckReactionCommentItem(user, old, chosen[item.id]))
    show()
    const callbackError = (isStale: boolean) => {
      change(item.id, old =>
        getMyReaction(old, user.id) === type ? recheckReactionCommentItem(user, old, previous) : old,
      )
      if (isStale) list.update()
    }
    const about = { tokenID: token, commentId: item.id, sendToUserZeniId: item.created_By.id, fromNoti }
    const mine = ++turns.reactions
    lastReaction.current = lastReaction.current.then(async () => {
      // Rows that were asked for before the service knew of it may have come since.
      await callApiCheckAction({ ...about, value, isTakenBack: !type, colleague, onSaved: show, callbackError })
      // The same reaction may have been given on another device: then this one has taken it back.
      const now = mine === turns.reactions ? await readComment(token, item.id, parentId) : undefined
      if (mine === turns.reactions) change(item.id, old => withReactionsOf(now, old))
    })
  }

  /** Gives what the service answered, the number of comments that went; nothing when it failed. */
  async function onDeleteComment({ id }: Comment) {
    setDeleting(ids => [...ids, id])
    const { data, reason, isStale } = await runOr(GraphQLQuery.deleteComment({ token, id }), 'Xóa bình luận thất bại')
    const gone = data?.deleteComment
    if (gone) {
      list.setRows(held => afterDeleting(held, id, isFullList, myName))
      sayOverInput('info', 'Đã xóa bình luận', 'trash')
    } else {
      sayOverInput('error', reason)
      if (isStale) list.update()
    }
    setDeleting(ids => ids.filter(one => one !== id))
    return Number(gone) || undefined
  }

  return { list, saved, rows, posts, deleting, isFullList, myName, change, onChangeReaction, onDeleteComment }
}
