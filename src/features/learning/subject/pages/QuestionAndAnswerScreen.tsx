import { serviceOrigin } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import type { ScreenProps } from '@/navigation/routes'
import { useComments } from '@/record/comments/useComments'
import { VelmoraIc } from '@/services/ic'
import type { LearningSubject } from '@/services/ic/learning/subject'
import { DiscussionPage } from '../../common/DiscussionPage'
import { authorIdOf } from '../subjectRules'

export default function QuestionAndAnswerScreen({ route: { params } }: ScreenProps<'SubjectQuestionAndAnswer'>) {
  const { title = 'Hỏi đáp', data: given } = params
  // A notice knows only the id.
  const load = useLoad<{ subject: LearningSubject | null }>(
    async () => (given.name ? { data: { subject: given } } : VelmoraIc.getSubjectDetail({ subjectId: given.id })),
    [given.id],
  )
  const subject = load.value?.subject ?? given
  const { id, name = '' } = subject
  const thread = useComments({
    // Before the subject has come, nobody could be told of a question.
    token: load.value && `lnd-subject-${id}`,
    link: `${serviceOrigin('ic')}/lnd/subject/${id}?tab=discussion`,
    module: 24,
    moduleName: 'lnd',
    about: `môn học ${name}`,
    tell: { to: [Number(authorIdOf(subject)) || null], text: `đã đặt câu hỏi trong môn học ${name}` },
  })
  return (
    <DiscussionPage
      title={title}
      load={load}
      name={name}
      invitation="Có điều chưa rõ? Hãy hỏi người phụ trách và các học viên khác tại đây."
      thread={thread}
    />
  )
}
