/*
 * Draws the exam cards, the learner cards and the facts of one attempt that the class pages show.
 * These pieces hold no state and load nothing: the exam or entry comes in through props, and
 * presses go back to the parent. An exam's status is worked out from the exam itself, while a
 * learner's status is looked up in a table by the entry's own code.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ClassroomExam } from '@/services/ic/learning/classroom'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import { checkClassExamStatus } from '../../common/classRules'
import { onFormatDateHour } from '../../common/rules'
import { StatusChip } from '../../common/StatusChip'
import { classStudentLearningTurnStatus, statusOf } from '../../common/statuses'
import { LearnerAvatar } from '../parts/LearnerAvatar'
import { ScoreCard } from '../parts/ScoreCard'
import { dashed, nameAndCode, period, positionOf } from '../parts/texts'

export const ItemExam = ({ item, onItemPress }: { item: ClassroomExam; onItemPress: () => void }) => (
  <Row
    isCard
    title={item.exam?.name}
    text={dashed(item.subject?.code, item.subject?.name)}
    note={<ExamState exam={item} />}
    onPress={onItemPress}
  />
)

/**
 * Goes under an exam's title as its chip, with the opening period below where the status has a
 * value.
 */
export function ExamState({ exam }: { exam: ClassroomExam }) {
  // The chip is drawn whatever comes back, but a missing status or one whose value is 0 leaves the
  // period out.
  const status = checkClassExamStatus(exam)
  return (
    <View style={styles.state}>
      <StatusChip status={status} />
      {!!status?.value && (
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.labels.tertiary}
          text={period(exam.startDateTime, exam.endDateTime)}
        />
      )}
    </View>
  )
}

type TurnProps = {
  /**
   * One learner's entry in an exam, the source of score and status in both forms of the card.
   */
  item: LearningTurnExam
  /** In the learner's own list the exam stands in place of the person. */
  examInfo?: Partial<ClassroomExam>
  onItemPress: () => void
  corner?: ReactNode
}

/**
 * The mere presence of `examInfo` picks the form, so an empty object still gives the exam form,
 * with blank texts. The score hangs on the status, not on the points: an entry with status 0 and
 * sumPoint 0 shows '-', one with status 1 and sumPoint 0 shows the rounded 0.
 */
export const ItemStudentLearningTurn = ({ item, examInfo, onItemPress, corner }: TurnProps) => (
  <ScoreCard
    left={
      examInfo ? (
        <Icon name="book_open" size={30} color={colors.blue} />
      ) : (
        <LearnerAvatar person={item.createByStudent} size={30} />
      )
    }
    title={examInfo ? dashed(examInfo.subject?.code, examInfo.subject?.name) : nameAndCode(item.createByStudent)}
    text={examInfo ? examInfo.exam?.name : positionOf(item.createByStudent)}
    score={item.status ? rounded(item.sumPoint) : '-'}
    statusLabel="Trạng thái"
    status={statusOf(classStudentLearningTurnStatus, item.status)}
    onPress={onItemPress}
    corner={corner}
  />
)

/** How one attempt went. */
export const AttemptRows = ({ entry, score }: { entry: LearningTurnExam; score?: number }) => (
  <>
    <Fact icon="arrow_right" label="Giờ vào làm" text={onFormatDateHour(entry.startTime)} />
    <Fact icon="arrow_left" label="Giờ nộp bài" text={onFormatDateHour(entry.timeSubmit)} />
    <Fact icon="award" label="Điểm" text={entry.status ? rounded(score) : '-'} />
    <Fact icon="check_circle" label="Trạng thái">
      <StatusChip status={statusOf(classStudentLearningTurnStatus, entry.status)} />
    </Fact>
  </>
)

const styles = StyleSheet.create({ state: { gap: 4, marginTop: 6 } })
