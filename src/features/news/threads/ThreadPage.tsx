/*
 * Shows a loaded thread with its polls, questions and files, followed by reactions and comments.
 * `useComment` holds the state of the last two and hands out ready props for the reaction frame,
 * the list and the input. The comment token decides the layout: with one, the thread scrolls as
 * the header of the comment list; without one, it scrolls alone and there is no input.
 */
import { memo, useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { TableHint } from '@/kit/html/TableHint'
import { Attachment } from '@/kit/media/Attachment'
import { EndSpace } from '@/kit/page/EndSpace'
import { Text } from '@/kit/text/Text'
import { VelmoraIc } from '@/services/ic'
import type { ForumThread } from '@/services/ic/thread'
import { useAppState } from '@/store'
import { BoxComment } from '../comments/components/BoxComment'
import { ListComment } from '../comments/components/ListComment'
import { ReactionFrame } from '../comments/components/ReactionFrame'
import type { Written } from '../comments/thread'
import { useComment } from '../comments/useComment'
import { useShareLink } from '../comments/useShareLink'
import { ListActions } from './ListActions'
import { Quests } from './polls/Quests'
import { VotePoll } from './polls/VotePoll'
import { ThreadHead } from './ThreadHead'

/**
 * Tells the comment parts which module they serve; the hook and the list must get the same values.
 */
const host = { moduleName: 'IC', module: 12 }
const moderators = ['ic_api.forum.admin', 'ic_api.admin']

/** What scrolls: the thread and its comments. Under them stands the input. */
export function ThreadPage({ thread, onRefresh }: { thread: ForumThread; onRefresh: () => unknown }) {
  const { id, name, action, commentToken: token = '' } = thread
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  // The comments' reference, the shared link and the link given to the list are all this one
  // address.
  const link = `${serviceOrigin('ic')}/forum/${id}/detail`
  const comment = useComment(true, { ...host, token, ref_Url: link })
  // Depends on the thread object, not its id: when a refresh brings a new object, the count and
  // the reactions are renewed too. The count needs a token, whereas the reactions come from the
  // thread's `action`.
  useEffect(() => {
    if (token) comment.getCountComment()
    comment.getReactionList(action)
  }, [thread])

  // Stands in for the input's own `pushComment`. The comment is posted first, because the second
  // call needs the id from its answer; without an id or a known user that call is skipped.
  async function handleCreateComment(input: Written) {
    const posted = await comment.boxCommentProps.pushComment(input)
    const commentId = posted?.id
    if (commentId && zeniId) {
      const update = { commentId, countDeleted: 0, sendToUser: zeniId, taggedIds: [], type: 1, userInfo: null }
      // It only tells the followers: the comment stands without it.
      VelmoraIc.updateThreadComment(id, update).catch(() => {})
    }
    // The input gets the same answer as from the original function, and does not wait for the
    // followers to be told.
    return posted
  }
  const share = useShareLink(link, name)

  // Built once for both layouts below.
  const header = (
    <>
      <Content thread={thread} />
      <ReactionFrame {...comment.reactionFrameProps} isShare onShare={() => share()} />
      <ListActions data={comment.reactionFrameProps.reactionItem} />
    </>
  )
  if (!token)
    return (
      <ScrollView scrollsChildToFocus={false}>
        {header}
        <EndSpace />
      </ScrollView>
    )
  // `pushComment` has to come after the spread, or the one from the hook would replace the
  // wrapper.
  return (
    <>
      <ListComment
        {...comment.listCommentProps}
        {...host}
        idCommemt={token}
        linkUrl={link}
        threadId={id}
        listRoles={moderators}
        fromNoti={{ content: name, link, module: host.module }}
        header={header}
        onRefresh={onRefresh}
      />
      <BoxComment {...comment.boxCommentProps} pushComment={handleCreateComment} />
    </>
  )
}

/**
 * Memoised because comment state redraws the page: while the thread stays the same object, its
 * HTML, polls and files are not drawn again.
 */
const Content = memo(({ thread }: { thread: ForumThread }) => (
  <>
    <ThreadHead thread={thread} />
    <View style={styles.content}>
      <View style={styles.text}>
        <TableHint html={thread.content} />
        <SafeHtml html={thread.content || '<p></p>'} />
      </View>
      {thread.polls?.map(poll => (
        <VotePoll key={poll.id} data={poll} dataId={thread.id} />
      ))}
      <Quests data={thread.questions} threadId={thread.id} />
      {!!thread.attachments?.length && (
        <View style={styles.files}>
          <Text preset="App/Body/14 - Semi Bold" text="File đính kèm" />
          <Attachment attachments={thread.attachments} editor={false} hideTitle padding={0} />
        </View>
      )}
    </View>
  </>
))

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingTop: 8 },
  text: { gap: 8 },
  files: { gap: 8 },
})
