/*
 * Puts a heading card above a comment thread on one scrolling page. The card and comments wait for
 * `load`, while the comment bar depends on the thread alone. Pulling down reloads both and waits
 * until both are done.
 */
import type { Load } from '@/core/load/useLoad'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { CommentBar } from '@/record/comments/CommentBar'
import { Comments } from '@/record/comments/Comments'
import type { useComments } from '@/record/comments/useComments'

type DiscussionPageProps = {
  title: string
  /** The subject or class that people talk about. */
  load: Load<unknown>
  name: string
  invitation: string
  /**
   * Made by the caller and shared by the scroll view, the comments and the bar, so they must all
   * get the same one.
   */
  thread: ReturnType<typeof useComments>
}

export const DiscussionPage = ({ title, load, name, invitation, thread }: DiscussionPageProps) => (
  <Screen
    title={title}
    scrolls
    scrollRef={thread.scrollRef}
    onRefresh={() => Promise.all([load.reload(), thread.reload()])}
    footer={thread.hasBar && <CommentBar thread={thread} />}
  >
    <LoadView load={load}>
      {() => (
        <>
          <Card title={name}>
            <Text color={colors.labels.tertiary} style={{ paddingBottom: 8 }} text={invitation} />
          </Card>
          <Comments thread={thread} />
        </>
      )}
    </LoadView>
  </Screen>
)
