import { Button } from '@/kit/buttons/Button'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { InfoRow } from '../../common/InfoRow'
import { lessonsOf } from '../../common/lessonRules'
import { onFormatDateHour } from '../../common/rules'
import { LearningTurnLists } from '../LearningTurnLists'

export default function MoreInfoVersion({ route: { params } }: ScreenProps<'MoreInfoVersion'>) {
  const { title = 'Thông tin phiên bản', data: subject, learningTurn, myLearningTurnLists } = params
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
        <InfoRow icon="book_closed" label="Phiên bản" value={subject.version} />
        <InfoRow icon="calendar" label="Ngày phát hành" value={onFormatDateHour(subject.publicationDate)} />
        <InfoRow icon="user" label="Người phụ trách" value={subject.author?.fullName} />
        <InfoRow icon="book_open" label="Số bài học và bài thi" value={lessonsOf(subject).length || undefined} />
        <InfoRow icon="award" label="Điểm cần đạt" value={subject.passingScore} />
      </Card>
      <Card title="Các lượt học của tôi">
        <LearningTurnLists data={myLearningTurnLists} subjectId={subject.id} />
      </Card>
    </Screen>
  )
}
