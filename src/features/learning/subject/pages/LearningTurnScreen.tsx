/*
 * Shows the facts of one learning turn: learner, status, form, class, lecturer, version, dates and
 * the score needed. Turn and subject both arrive in the params, so nothing is loaded here. A press
 * on the lecturer opens a panel, from which the lecturer's page can be reached; the footer leads
 * to the latest version of the subject.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { InfoUser } from '@/kit/people/InfoUser'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { onFormatDateHour } from '../../common/rules'
import { StatusChip } from '../../common/StatusChip'
import { GetTextLearningType, learningTurnStatusArray, statusOf } from '../../common/statuses'

/**
 * Rendered only after the lecturer has first been pressed.
 */
const LecturerPanel = lazily(() => import('./LecturerPanel'))

export default function LearningTurnScreen({ route: { params } }: ScreenProps<'SubjectLearningTurn'>) {
  const { title = 'Thông tin lượt học', data: turn, version: subject } = params
  // Has three values: undefined before the first press, when the panel isn't rendered at all, then
  // true or false. Closing sets false, so the panel stays mounted and is told to close instead of
  // vanishing.
  const [isPanelOpen, setIsPanelOpen] = useState<boolean>()
  // A turn taken outside counts as having no classroom, even if it carries one. That one line
  // removes the class, the lecturer and the panel together.
  const classroom = turn.isOutside ? undefined : turn.classroom
  const teaching = classroom?.lecturerBySubject
  // The footer opens the latest version in both cases; only its text depends on whether a newer
  // one exists. A missing learning type is looked up as 0. The turn's own passing score goes
  // before the subject's, and a 0 stands: with 0 on the turn and 80 on the subject, 0 is shown.
  // The learner's id comes from the loaded student or, without one, from the id on the turn.
  return (
    <Screen
      title={title}
      scrolls
      footer={
        <Button
          text={turn.isSubjectNewer ? 'Xem phiên bản mới nhất' : 'Xem phiên bản và các lượt học'}
          onPress={() => open('SubjectDetailVersionScreen', { subject_id: subject.id, isLatestVersion: true })}
        />
      }
    >
      <Card title={subject.name}>
        <Fact icon="user" label="Học viên">
          <InfoUser
            zeniId={turn.createByStudent?.zeniId ?? turn.createByStudentId}
            fullName={turn.createByStudent?.fullName}
            propsStyle={styles.small}
            textStyleProps={{ color: colors.blue }}
          />
        </Fact>
        <Fact icon="check_circle" label="Trạng thái">
          <View style={styles.small}>
            <StatusChip status={statusOf(learningTurnStatusArray, turn.status)} />
          </View>
        </Fact>
        <Fact
          icon="book_open"
          label="Hình thức"
          text={turn.isOutside ? 'Học bên ngoài' : GetTextLearningType[turn.learningType ?? 0]}
        />
        {classroom && (
          <Fact
            icon="presentation_chart"
            label="Lớp học"
            text={classroom.name}
            color={colors.blue}
            onPress={() => open('ClassDetailScreen', { class_id: classroom.id })}
          />
        )}
        {teaching && (
          <Fact icon="graduation_hat" label="Giảng viên">
            <Pressable reach={32} onPress={() => setIsPanelOpen(true)} style={styles.small}>
              <Text color={colors.blue} text={teaching.lecturerName || '-'} />
            </Pressable>
          </Fact>
        )}
        <Fact icon="book_closed" label="Phiên bản" text={subject.version}>
          {turn.isSubjectNewer && (
            <View style={styles.small}>
              <StatusBadge text="Đã có phiên bản mới hơn" color={colors.green10} textColor={colors.green80} />
            </View>
          )}
        </Fact>
        <Fact icon="calendar" label="Ngày bắt đầu" text={onFormatDateHour(turn.createdAt)} />
        <Fact icon="alarm_clock" label="Hạn hoàn thành" text={onFormatDateHour(turn.expiredDate)} />
        <Fact icon="calendar_check" label="Ngày hoàn thành" text={onFormatDateHour(turn.completeDate)} />
        <Fact icon="award" label="Điểm cần đạt" text={turn.passingScore ?? subject.passingScore} />
      </Card>
      {teaching && isPanelOpen !== undefined && (
        <LecturerPanel
          isOpen={isPanelOpen}
          onClose={() => setIsPanelOpen(false)}
          teaching={teaching}
          onRatings={() => open('LecturerInfoScreen', { data: teaching, version: subject, class_id: classroom?.id })}
        />
      )}
    </Screen>
  )
}

/**
 * Keeps a fact's content at its own width, so it doesn't stretch across the row and, for the
 * lecturer, the pressable part ends with the name.
 */
const styles = StyleSheet.create({ small: { alignSelf: 'flex-start' } })
