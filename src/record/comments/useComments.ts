import { useMemo, useRef, useState } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { VelmoraGraphQL } from '@/services/comment'
import { rootOf } from '@/services/transport/graphqlResult'
import { useAppState } from '@/store'
import { useAskAboutComment } from './BoxComment'
import { EFilterComment } from './core/filter'
import { sendNotice } from './core/notices'
import type { ThreadSetting } from './thread'
import { useCommentPages } from './useCommentPages'
import { useDrafts } from './useDrafts'
import { type Posted, sayNotSent, type Written, writeComment } from './writeComment'

type People = (number | null | undefined)[]

export type CommentOptions = {
  /** Nothing while the item loads, or when it has no thread: then nothing is asked or drawn. */
  token: string | null | undefined
  /** The item's web link: notices lead there. */
  link: string
  /** Where replies, edits and reactions lead to another one. */
  replyLink?: string
  /** Where not every reader of a notice is led to `link`. Keep the function the same from one drawing to the next. */
  linkFor?: (reader: number) => string
  /** The feature's number in notifications. */
  module: number
  /** Under which the comment service files what is written: "task". */
  moduleName: string
  /** Where replies and edits are filed under another one. */
  replyModuleName?: string
  /** Names the item in the notices of replies and reactions: "phiếu bảo trì BT-12". Without it there are none. */
  about?: string
  /** What those mentioned read, where it isn't the usual text; `null` leaves them to `onPosted`. */
  mentionText?: string | ((writerName: string) => string) | null
  /** Who else hears of each new comment. Missing ids are left out; a function is asked after the write. */
  tell?: { to: People | (() => Promise<People>); text: string }
  /** For notices of the feature's own. Runs last, also when the user has left. */
  onPosted?: (posted: Posted) => unknown
  /** The item is closed: its thread is read and reacted to, but not answered. */
  noEditable?: boolean
  /** The input comes only after "Viết bình luận": for screens that have buttons in its place. */
  isFolded?: boolean
  /** The page doesn't scroll to its end after a new comment. */
  staysPut?: boolean
  /** Brings a new comment into sight where the page goes on below the thread. */
  showNew?: () => void
  /** Instead of opening what a link in the list leads to. */
  handlePressLink?: (link: string) => void
}

export const ESortComment = { newest: 1, oldest: 2 } as const

async function tellOfComment(posted: Posted, options: CommentOptions) {
  const { link, linkFor, module, mentionText = 'đã nhắc đến bạn trong 1 bình luận', tell, onPosted } = options
  const content = typeof mentionText === 'function' ? mentionText(posted.comment.created_By.name) : mentionText
  if (content) await sendNotice({ sendToUser: posted.mentioned, content, link, linkFor, module })
  if (tell) {
    const people = typeof tell.to === 'function' ? await tell.to() : tell.to
    await sendNotice({ sendToUser: people.flatMap(id => id || []), content: tell.text, link, linkFor, module })
  }
  await onPosted?.(posted)
}

/**
 * The whole thread of an item, for its screen. `CommentsPage` is an example.
 *
 *     const thread = useComments({ token, link, module: 15, moduleName: 'task', about, tell: { to, text } })
 *     <Screen scrolls scrollRef={thread.scrollRef} footer={thread.hasBar && <CommentBar thread={thread} />}>
 *       <Comments thread={thread} />
 */
export function useComments(options: CommentOptions) {
  const { link, linkFor, module, moduleName, about, noEditable = false, isFolded = false, handlePressLink } = options
  const { replyModuleName = moduleName, replyLink = link } = options
  const token = options.token ?? ''
  const me = useAppState(state => state.app.colleague)
  const [sort, setSort] = useState<number>(ESortComment.newest)
  const [filter, setFilter] = useState<EFilterComment>(EFilterComment.shortList)
  const [isOpen, setIsOpen] = useState(false)
  const isNewestFirst = sort === ESortComment.newest
  const list = useCommentPages(
    async page =>
      token
        ? rootOf(VelmoraGraphQL.getComment({ id: token }, page, isNewestFirst, filter === EFilterComment.fullList))
        : { data: { data: [], totalCount: 0 } },
    [token, sort, filter],
    isNewestFirst,
  )
  const setting = useMemo((): ThreadSetting => {
    const fromNoti =
      about === undefined ? undefined : { sendToUser: [], content: about, link: replyLink, linkFor, module }
    const { update } = list
    return { tokenID: token, linkUrl: replyLink, moduleName: replyModuleName, fromNoti, noEditable, filter, update }
  }, [token, replyLink, linkFor, module, replyModuleName, about, noEditable, filter])

  const scrollRef = useRef<ScrollViewInstance>(null)
  // A screen with several threads may have gone on to another while a comment was on its way.
  const shownToken = useRef(token)
  shownToken.current = token
  const { drafts, hasUnsent } = useDrafts()
  const pushComment = useAction(
    (written: Written) => writeComment(written, me!, { ...setting, moduleName, linkUrl: link }),
    {
      onFailed: sayNotSent,
      onLost: list.update,
      // The comment is saved: what goes wrong with its notices is nothing to tell its writer.
      onSaved: posted => tellOfComment(posted, options).catch(() => {}),
      onDone({ comment }) {
        if (shownToken.current !== token) return
        list.add(comment)
        const showNew = options.showNew ?? (() => scrollRef.current?.scrollToEnd({ animated: true }))
        if (!options.staysPut) setTimeout(showNew, 100)
      },
    },
  )

  // Here, since the input may be folded away.
  useAskAboutComment(hasUnsent && !pushComment.isBusy)
  const canWrite = !!token && !noEditable
  return {
    /** For the screen: brings a new comment into sight, and keeps the place when earlier ones come. */
    scrollRef,
    /** For the screen's `onRefresh`. */
    reload: list.update,
    /** Whether the footer is the input's. */
    hasBar: canWrite && (isOpen || !isFolded),
    list,
    setting,
    sort,
    setSort,
    setFilter,
    handlePressLink,
    fold: canWrite && isFolded ? { isOpen, setIsOpen } : undefined,
    pushComment,
    drafts,
    /** The thread itself asks before that is left behind. */
    hasUnsent,
  }
}

export type Thread = ReturnType<typeof useComments>
