import { serviceOrigin } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { CommentBar } from '@/record/comments/CommentBar'
import { Comments } from '@/record/comments/Comments'
import { useComments } from '@/record/comments/useComments'
import { VelmoraIc } from '@/services/ic'

export default function DiscussionScreen({ route }: ScreenProps<'ClassDiscussionScreen'>) {
  const given = route.params.class_detail
  // A notice knows only the id.
  const load = useLoad(async () => (given.name ? { data: given } : VelmoraIc.getClassDetail(given.id)), [given.id])
  const { id, name = '', lecturerId } = load.value ?? given
  const thread = useComments({
    // Before the class has come, its lecturer couldn't be told.
    token: load.value && `lnd-class-${id}`,
    link: `${serviceOrigin('ic')}/lnd/class/${id}?tab=discussion`,
    module: 24,
    moduleName: 'lnd',
    about: `lớp ${name}`,
    tell: { to: [Number(lecturerId)], text: `đã bình luận trong lớp ${name}` },
  })
  return (
    <Screen
      title="Thảo luận"
      scrolls
      scrollRef={thread.scrollRef}
      onRefresh={thread.reload}
      footer={thread.hasBar && <CommentBar thread={thread} />}
    >
      <LoadView load={load}>
        {() => (
          <>
            <Card title={name}>
              <Text
                color={colors.labels.tertiary}
                style={{ paddingBottom: 8 }}
                text="Trao đổi với giảng viên và các học viên của lớp tại đây."
              />
            </Card>
            <Comments thread={thread} />
          </>
        )}
      </LoadView>
    </Screen>
  )
}
