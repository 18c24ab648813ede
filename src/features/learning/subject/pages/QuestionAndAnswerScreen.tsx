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
import type { LearningSubject } from '@/services/ic/learning/subject'

export default function QuestionAndAnswerScreen({ route: { params } }: ScreenProps<'SubjectQuestionAndAnswer'>) {
  const { title = 'Hỏi đáp', data: given } = params
  // A notice knows only the id.
  const load = useLoad<{ subject: LearningSubject | null }>(
    async () => (given.name ? { data: { subject: given } } : VelmoraIc.getSubjectDetail({ subjectId: given.id })),
    [given.id],
  )
  const { id, name = '', authorZeniId } = load.value?.subject ?? given
  const thread = useComments({
    // Before the subject has come, nobody could be told of a question.
    token: load.value && `lnd-subject-${id}`,
    link: `${serviceOrigin('ic')}/lnd/subject/${id}?tab=discussion`,
    module: 24,
    moduleName: 'lnd',
    about: `môn học ${name}`,
    tell: { to: [Number(authorZeniId) || null], text: `đã đặt câu hỏi trong môn học ${name}` },
  })
  return (
    <Screen
      title={title}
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
                text="Có điều chưa rõ? Hãy hỏi người phụ trách và các học viên khác tại đây."
              />
            </Card>
            <Comments thread={thread} />
          </>
        )}
      </LoadView>
    </Screen>
  )
}
