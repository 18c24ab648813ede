import { useEffect, useMemo, useRef, useState } from 'react'
import { type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { sayNotLoaded } from '@/kit/messages/shownToast'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { navigation } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { type CommentAuthor, VelmoraGraphQL } from '@/services/comment'
import { useAppState } from '@/store'
import { BoxComment, useAskAboutComment } from './BoxComment'
import { CommentRow } from './CommentRow'
import type { Comment } from './core/authors'
import { EFilterComment } from './core/filter'
import { changeComment, newestOf } from './core/order'
import { markDeleted } from './core/records'
import { KeepPlace } from './KeepPlace'
import { openFormLink, useCommentLink } from './links'
import { MoreComments } from './MoreComments'
import type { Change } from './UC'
import { useCommentPages } from './useCommentPages'
import { useDrafts } from './useDrafts'
import { sayNotSent, tellOfReply, type Written, writeComment } from './writeComment'

/** One comment with all its replies. Whatever changes here also reaches the list beneath. */
export default function ReplyComment({ route: { params } }: ScreenProps<'ReplyComment'>) {
  const { data, changeItem, isFocus, type, ...given } = params
  const { tokenID, moduleName, linkUrl, ...atFirst } = data
  const thread = { ...given, tokenID, moduleName, linkUrl }
  const withDeleted = thread.filter === EFilterComment.fullList
  const me = useAppState(state => state.app.colleague)
  const [comment, setComment] = useState<Comment>(atFirst)
  const replies = useCommentPages(async page => {
    const found = (await VelmoraGraphQL.getRepliesComment(tokenID, comment.id, page, withDeleted)).data
      ?.replied_comments
    return found ? { data: found } : { error: true }
  }, [])
  useEffect(() => {
    if (replies.failure) sayNotLoaded('Có lỗi xảy ra. Vui lòng thử lại sau.')
  }, [replies.failure])

  // Answers come late, also after the user has gone back: each builds on what is there by then.
  const latest = useRef({ comment, replies })
  latest.current.replies = replies
  const change = (id: string, how: Change) => {
    const changed = changeComment([latest.current.comment], id, how)[0]!
    latest.current.comment = changed
    setComment(changed)
    changeItem?.(changed)
    replies.change(id, how)
  }
  const showInList = (newest: Comment | undefined, by: number) => {
    const { pages, total } = latest.current.replies
    change(comment.id, held => {
      const totalCount = Math.max(0, (pages ? total : (held.replies?.totalCount ?? 0)) + by)
      return { ...held, replies: { data: newest ? [newest] : [], totalCount } }
    })
  }
  const onDeleted = ({ id }: Comment) => {
    if (withDeleted) change(id, markDeleted)
    else
      showInList(
        latest.current.replies.rows.findLast(reply => reply.id !== id),
        -1,
      )
    replies.remove(id, withDeleted)
  }

  const scrollRef = useRef<ScrollViewInstance>(null)
  const pushComment = useAction((written: Written) => writeComment(written, me!, thread, comment.id), {
    onFailed: sayNotSent,
    onLost: replies.update,
    onSaved(posted) {
      // After a lost answer it has come with the others already.
      const isThere = latest.current.replies.rows.some(({ id }) => id === posted.comment.id)
      showInList(posted.comment, isThere ? 0 : 1)
      tellOfReply(posted, comment, me!, thread)
    },
    onDone(posted) {
      replies.add(posted.comment)
      setTimeout(() => scrollRef.current?.scrollToEnd({ animated: true }), 100)
    },
  })
  const { drafts, hasUnsent } = useDrafts()
  useAskAboutComment(hasUnsent && !pushComment.isBusy)
  const toAnswer = (reply?: Comment) => ({ who: [reply?.created_By].find(one => !isSameId(one?.id, me?.zeniId)) })
  const [answering, setAnswering] = useState<{ who?: CommentAuthor } | undefined>(() =>
    isFocus ? toAnswer(type === 'replies_chill' ? newestOf(comment.replies?.data) : undefined) : undefined,
  )

  const openLink = useCommentLink()
  const { tavroLink } = thread
  // The same at every drawing, so that a change draws one row anew.
  const row = useMemo(
    () => ({
      // The service takes no replies to a deleted comment.
      thread: {
        ...thread,
        parentId: comment.id,
        noEditable: thread.noEditable || data.isDelete,
        update() {
          replies.update()
          thread.update?.()
        },
      },
      onChange: change,
      onDeleted,
      onPressLink: tavroLink ? openFormLink : openLink,
      goReply: (_: unknown, reply: Comment) => setAnswering(toAnswer(reply)),
    }),
    [params],
  )
  return (
    <Screen
      title="Trả lời bình luận"
      scrolls
      isWhite
      scrollRef={scrollRef}
      onRefresh={replies.update}
      footer={
        !row.thread.noEditable && (
          <BoxComment
            thread={`${tokenID} ${comment.id}`}
            pushComment={pushComment}
            drafts={drafts}
            placeholder="Viết phản hồi..."
            isFocus={!!answering}
            answered={answering?.who}
            resetIsFocus={() => setAnswering(undefined)}
          />
        )
      }
    >
      <View style={styles.page}>
        <CommentRow
          thread={row.thread}
          onChange={change}
          comment={comment}
          onPressLink={tavroLink ? link => tavroLink(link, navigation) : openLink}
          goReply={() => setAnswering({})}
        >
          <MoreComments list={replies} />
          <KeepPlace pages={replies.pages} scrollRef={scrollRef}>
            {replies.rows.map(reply => (
              <CommentRow key={reply.id} {...row} comment={reply} isReply />
            ))}
          </KeepPlace>
        </CommentRow>
      </View>
      {openLink.isBusy && <Loading />}
    </Screen>
  )
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 16 } })
