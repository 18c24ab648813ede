/*
 * Shows a thread as one scrolling list, with the host's content on top if there is some.
 * `useThread` holds the rows and loads them through the query given here, `useRowSetting` makes
 * the setting shared by the rows along with the sheets, and `ThreadRows` draws them. Replying, or
 * opening the replies, leads to a page of their own, which receives this list's setter and the
 * callbacks for counts and deletions. Deleting runs through the thread first; the count, the event
 * and the next reply follow from its result.
 */
import { type ReactNode, useCallback, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { type Comment, getListUserInfo } from '@/record/comments/core/authors'
import { VelmoraIc } from '@/services/ic'
import { checkRoleWithUserPermission } from '@/services/permissions'
import { sharedGraphqlClient } from '@/services/transport/callApi'
import { GraphQLQuery } from '@/services/transport/graphqlQuery'
import { useAppState } from '@/store'
import { run } from '../commentHelpers'
import type { ThreadHost } from '../thread'
import type { CommentState } from '../useComment'
import { useThread } from '../useThread'
import { ItemComment } from './ItemComment'
import { ThreadRows } from './ThreadRows'
import { useRowSetting } from './useRowSetting'

type ListCommentProps = CommentState['listCommentProps'] &
  ThreadHost & {
    /** The thread's token. */
    idCommemt: string
    /** The host's own content. It scrolls with the comments: the list is the page. */
    header?: ReactNode
    /** The user has pulled the page down. */
    onRefresh?: () => unknown
  }

/**
 * Deletions are announced just for threads whose `module` equals this.
 */
const forum = 12

/** A thread: its comments, each with its newest reply. */
export function ListComment(props: ListCommentProps) {
  const { idCommemt: token, changes, filter, fromNoti, noEditable, header, onReloadCountComment } = props
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  // An entry may name several roles, with commas between them; a permission counts like a role of the same name.
  const moderators = props.listRoles?.flatMap(entry => entry.split(',').map(role => role.trim())) ?? []
  // Either the permission or the role is enough. An entry 'a, b' counts as 'a' and as 'b'; without
  // `listRoles` there are no names to match.
  const isEditAll = useAppState(({ app }) =>
    [app.userPermission, app.authVelmora?.userInfo?.role].some(held => checkRoleWithUserPermission(held, moderators)),
  )
  const thread = useThread({
    ...{ token, changes, filter, fromNoti },
    // `useThread` chooses the page and whether deleted comments come along; this ties both to the
    // token.
    read: (page, isGetDelete) =>
      sharedGraphqlClient.query(GraphQLQuery.getComment({ id: token }, page, true, isGetDelete)),
  })

  // Serves deletions made here and, as `onDeleted`, those made on the replies page. Without a
  // thread id or a known user nothing is sent. A failed send is swallowed, since the deletion
  // itself is already done.
  function handleUpdateThread(commentId: string, countDeleted: number) {
    if (props.module !== forum || !props.threadId || !zeniId) return
    const event = { commentId, countDeleted, sendToUser: zeniId, taggedIds: [], type: 5, userInfo: null }
    VelmoraIc.updateThreadComment(props.threadId, event).catch(() => {})
  }

  /** The reply under a comment has gone: the one before it takes its place. */
  async function showNextReply({ id }: Comment) {
    // When no replies come back, the row stays as it is.
    const replies = (await run(GraphQLQuery.getRepliesComment(token, id, 1, 2, 50, false)))?.replied_comments
    if (!replies) return
    // The authors' details are fetched before the row changes, so the new reply does not appear
    // without them. The total is taken from the answer rather than counted down.
    const { newData: data } = await getListUserInfo(replies.data ?? [])
    thread.change(id, parent => ({ ...parent, replies: { totalCount: replies.totalCount, data } }))
  }

  // The count is reloaded even when the deletion yields nothing; the event and the next reply need
  // a count above zero. A parent with a total of 1 has lost its one reply and needs no fetch,
  // while with 2 another can move up.
  async function onDelete(item: Comment, parent?: Comment) {
    const count = await thread.onDeleteComment(item)
    onReloadCountComment()
    if (!count) return
    handleUpdateThread(item.id, count)
    if (parent?.replies && parent.replies.totalCount > 1 && !thread.isFullList) await showNextReply(parent)
  }

  // With `itemReplyFocus` the page opens in its focusing mode, otherwise plainly. The comment is
  // spread first, so the token and module fields set here win over fields of the same name in it.
  function openReplies(item: Comment, itemReplyFocus?: Comment) {
    const { moduleName = '', linkUrl = '', module } = props
    open('ReplyCommentV3', {
      data: { ...item, tokenID: token, moduleName, linkUrl, module },
      ...{ noEditable, fromNoti, isEditAll, filter, onReloadCountComment, itemReplyFocus },
      type: itemReplyFocus ? 'goReplyPageFocus' : 'goReplyPage',
      onReloadList: thread.list.setRows,
      onDeleted: handleUpdateThread,
    })
  }
  // `openReplies` is a new function at each draw, which would defeat the memo of the rows. The ref
  // keeps the newest one, and the callback below stays the same while reading it at the press, so
  // it does not work with old props.
  const latest = useRef(openReplies)
  latest.current = openReplies
  const onOpenReplies = useCallback((item: Comment) => latest.current(item), [])

  const { setting, sheets } = useRowSetting({
    ...{ noEditable, isEditAll, onDelete },
    isDisable: props.isEdit,
    idReply: props.itemReply?.id,
    typeReply: 'goReplyPageFocus',
    // Answering a reply opens its parent's page with that reply in focus; answering a comment
    // opens the comment's own page, and it is passed as the focus too.
    onReply: (item, parent) => openReplies(parent ?? item, item),
    onReaction: thread.onChangeReaction,
    onEdit: props.onEdit,
  })

  // The invitation to write first is dropped where replying is turned off.
  const [none, hint] = ['Chưa có bình luận nào', noEditable ? '' : 'Hãy là người đầu tiên bình luận.']
  // Under a header the list is not asked to start at its end, so the host's content comes into
  // view first, and an empty thread is a single line below it. Without one, the larger empty state
  // is used.
  return (
    <>
      <ThreadRows
        thread={thread}
        header={header}
        noun="bình luận"
        startsAtEnd={!header}
        onRefresh={() => {
          onReloadCountComment()
          props.onRefresh?.()
        }}
        empty={
          header ? (
            <Text style={styles.none} text={none} />
          ) : (
            <StateView icon="message_text_square" title={none} text={hint} />
          )
        }
        renderRow={item => (
          <ItemComment
            item={item}
            setting={setting}
            hasReply={!!item.replies?.totalCount}
            onOpenReplies={onOpenReplies}
          />
        )}
      />
      {sheets}
    </>
  )
}

const styles = StyleSheet.create({ none: { padding: 24, textAlign: 'center', color: colors.text.tertiary } })
