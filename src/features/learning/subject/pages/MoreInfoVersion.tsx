/*
 * Shows the facts of one version of a subject and the learner's turns in all versions. The footer
 * leads to the detail screen, on the given turn if there is one. Everything shown comes from the
 * params.
 */
import { Button } from '@/kit/buttons/Button'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { lessonsOf } from '../../common/lessonRules'
import { onFormatDateHour } from '../../common/rules'
import { LearningTurnLists } from '../LearningTurnLists'

export default function MoreInfoVersion({ route: { params } }: ScreenProps<'MoreInfoVersion'>) {
  const { title = 'Thông tin phiên bản', data: subject, learningTurn, myLearningTurnLists } = params
  // Without a turn its id is passed as undefined, and the detail screen has only the subject's id
  // to go by. The number of lessons turns 0 into undefined, so that a version without lessons
  // shows no count instead of a zero.
  return (
    <Screen
      title={title}
      scrolls
      footer={
        <Button
          text={learningTurn ? 'Mở lượt học của phiên bản này' : 'Học phiên bản này'}
          onPress={() => open('SubjectDetailScreen', { subject_id: subject.id, learning_turn_id: learningTurn?.id })}
        />
      }
    >
      <Card title={subject.name}>
        <Fact icon="book_closed" label="Phiên bản" text={subject.version} />
        <Fact icon="calendar" label="Ngày phát hành" text={onFormatDateHour(subject.publicationDate)} />
        <Fact icon="user" label="Người phụ trách" text={subject.author?.fullName} />
        <Fact icon="book_open" label="Số bài học và bài thi" text={lessonsOf(subject).length || undefined} />
        <Fact icon="award" label="Điểm cần đạt" text={subject.passingScore} />
      </Card>
      <Card title="Các lượt học của tôi">
        <LearningTurnLists data={myLearningTurnLists} subjectId={subject.id} />
      </Card>
    </Screen>
  )
}
