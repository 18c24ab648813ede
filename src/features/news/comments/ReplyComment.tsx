/*
 * Shows a comment as the header over its replies and carries what happens here to the list
 * beneath, through callbacks in the route's parameters. useComment serves the input and the row
 * actions, useThread the replies, and both work on the same `changes`. Sending and deleting are
 * wrapped here, because their answers may come after the user has gone back.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useDidMount } from '@/core/load/useDidMount'
import { Screen } from '@/kit/page/Screen'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { Comment } from '@/record/comments/core/authors'
import { changeComment } from '@/record/comments/core/order'
import { markDeleted } from '@/record/comments/core/records'
import { sharedGraphqlClient } from '@/services/transport/callApi'
import { GraphQLQuery } from '@/services/transport/graphqlQuery'
import { afterDeleting, sayNoComments } from './commentHelpers'
import { BoxComment } from './components/BoxComment'
import { ItemComment, ItemReply } from './components/ItemComment'
import { ThreadRows } from './components/ThreadRows'
import { useRowSetting } from './components/useRowSetting'
import type { Written } from './thread'
import { useComment } from './useComment'
import { useThread } from './useThread'

/** One comment with all its replies. The thread beneath is kept up with whatever happens here. */
export default function ReplyComment({ route: { params } }: ScreenProps<'ReplyCommentV3'>) {
  const { data, noEditable, isEditAll, fromNoti, filter, onReloadList, onReloadCountComment } = params
  const { tokenID: token, linkUrl: ref_Url, moduleName, module, ...given } = data
  const navigation = useNavigation()
  // Starts as the comment that was handed over, without the thread's own fields; after that only
  // onChange alters it.
  const [parent, setParent] = useState<Comment>(given)
  const { boxCommentProps, listCommentProps } = useComment(false, {
    token,
    parentId: data.id,
    ref_Url,
    moduleName,
    module,
  })
  const { changes, itemReply, isEdit, onReply, onResetReply, onEdit } = listCommentProps

  // Changes the parent's row in the list beneath, and does nothing where no list was handed over.
  const changeAbove = (change: (comment: Comment) => Comment) =>
    onReloadList?.(rows => changeComment(rows, data.id, change))
  const thread = useThread({
    ...{ token, parentId: data.id, changes, filter, fromNoti },
    read: (page, isGetDelete) =>
      sharedGraphqlClient.query(
        GraphQLQuery.getRepliesComment(token, data.id, page, data.replies?.totalCount ?? 0, 50, isGetDelete),
      ),
    // Told directly, so that a refusal also reaches the thread when the user has gone back to it.
    onChange(id, change) {
      // The parent is drawn from its own state and not from the thread's rows, so a change to it
      // has to be applied here as well.
      if (id === data.id) setParent(change)
      onReloadList?.(rows => changeComment(rows, id, change))
    },
  })
  const { list, saved, rows, isFullList, myName } = thread

  useDidMount(() => {
    // Waits for a loaded page, as an unloaded list could wipe the preview beneath. That shows just
    // the last reply: with five loaded, totalCount is 5 and `data` holds the fifth.
    if (list.pages) changeAbove(old => ({ ...old, replies: { totalCount: list.total, data: saved.slice(-1) } }))
  }, [saved])
  useEffect(() => {
    if (params.type === 'goReplyPageFocus' && params.itemReplyFocus) onReply(params.itemReplyFocus)
  }, [])
  useEffect(() => {
    // With replies already on screen, a failed load is not announced here.
    if (list.failure && !rows.length) sayNoComments(list.failure)
  }, [list.failure])

  async function pushComment(written: Written) {
    // A reply that is confirmed after the user has gone back still belongs under its comment.
    const stop = changes.add(({ kind, comment }) => {
      // With the page in front, the effect on `saved` reports the reply. Adding one here too could
      // turn 3 replies into 4.
      if (kind !== 'confirmed' || navigation.isFocused()) return
      // The marks of a comment on its way come off, since the row beneath shows it as sent.
      const data = [{ ...comment, localId: undefined, isWriting: undefined }]
      changeAbove(old => ({ ...old, replies: { totalCount: (old.replies?.totalCount ?? 0) + 1, data } }))
      stop()
    })
    // The listener goes whatever the outcome, so that a later reply isn't counted by an old one.
    const posted = await boxCommentProps.pushComment(written).finally(stop)
    if (posted) onReloadCountComment?.()
    return posted
  }

  async function onDelete(item: Comment) {
    // Done before the request, so the answer being written loses its target even if the deletion
    // then fails.
    if (item.id === itemReply?.id) onResetReply()
    const count = await thread.onDeleteComment(item)
    // No count means that nothing was deleted, so nobody is told.
    if (!count) return
    onReloadCountComment?.()
    params.onDeleted?.(item.id, count)
    // A reply deleted with the page in front is left to the effect on `saved`. The parent, or
    // anything deleted after going back, is taken out of the list beneath here.
    if (item.id !== data.id && navigation.isFocused()) return
    onReloadList?.(above => afterDeleting(above, item.id, isFullList, myName))
    // Only the parent gets here with the page in front. Without the check, a late answer could
    // close whichever screen the user has moved on to.
    if (navigation.isFocused()) finish()
  }

  const { setting, sheets } = useRowSetting({
    ...{ isEditAll, onReply, onEdit, onDelete },
    noEditable: noEditable || parent.isDelete,
    isDisable: isEdit,
    idReply: itemReply?.id,
    typeReply: 'reply',
    onReaction: thread.onChangeReaction,
  })

  // The parent looks deleted while the request runs, but its state is untouched, so a refusal
  // needs no undoing.
  const shownParent = thread.deleting.includes(parent.id) ? markDeleted(parent, myName) : parent
  return (
    <Screen isWhite title="Phản hồi">
      <ThreadRows
        thread={thread}
        noun="phản hồi"
        header={<ItemComment item={shownParent} setting={setting} hasReply={rows.length > 0} />}
        renderRow={(item, index) => (
          <ItemReply item={item} setting={setting} isLastComment={index === rows.length - 1} />
        )}
      />
      {(!setting.noEditable || isEdit) && <BoxComment {...boxCommentProps} pushComment={pushComment} />}
      {sheets}
    </Screen>
  )
}
