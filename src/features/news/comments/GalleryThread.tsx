/*
 * Loads a pinned post and shows it as the header of its own comment thread, with the reactions on
 * the post between the two. Post holds one useComment, whose parts go to the list, the reaction
 * row and the input, so that these work on the same thread. It is mounted only once the load has
 * given a post.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { VelmoraIc } from '@/services/ic'
import type { ForumThread } from '@/services/ic/thread'
import { FORUM_ROLES } from '@/services/permissions'
import { BoxComment } from './components/BoxComment'
import { ListComment } from './components/ListComment'
import { ReactionFrame } from './components/ReactionFrame'
import { useComment } from './useComment'
import { useShareLink } from './useShareLink'

/** How a screen carries a thread under its own content, shown with the newest pinned post. */
export default function GalleryThread() {
  // Only the first entry is used; a null or empty list gives the note that there is no post.
  const pinned = useLoad(() => VelmoraIc.list_pinhome(1, 1), [])
  return (
    <Screen isWhite title="Bài viết có bình luận">
      <LoadView load={pinned}>
        {({ data }) => (data?.[0] ? <Post post={data[0]} /> : <StateView title="Chưa có bài viết" />)}
      </LoadView>
    </Screen>
  )
}

function Post({ post: { name, content, action, commentToken: token = '' } }: { post: ForumThread }) {
  // The same link for every post: it goes along with the comments, into the notices and to whoever
  // the post is shared with.
  const link = `${serviceOrigin('ic')}/showcase/thread`
  const host = { moduleName: 'IC', module: 1 }
  const comment = useComment(true, { ...host, token, ref_Url: link })
  // Runs on mount and again for another `action` array, even one with equal content, since effects
  // compare by identity.
  useEffect(() => {
    comment.getCountComment()
    comment.getReactionList(action)
  }, [action])
  const share = useShareLink(link, name)
  return (
    <>
      <ListComment
        {...comment.listCommentProps}
        {...host}
        idCommemt={token}
        linkUrl={link}
        listRoles={FORUM_ROLES}
        fromNoti={{ content: name, link, module: host.module }}
        header={
          <>
            <View style={styles.post}>
              <Text preset="App/Heading/H2" text={name} />
              <SafeHtml html={content} />
            </View>
            <ReactionFrame {...comment.reactionFrameProps} isShare onShare={() => share()} />
          </>
        }
      />
      <BoxComment {...comment.boxCommentProps} />
    </>
  )
}

const styles = StyleSheet.create({ post: { padding: 16, gap: 8 } })
