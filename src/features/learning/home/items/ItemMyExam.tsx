import { memo } from 'react'
import { View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { ERoleString, type LearningRole } from '@/services/ic/learning/codes'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import { StatusChip } from '../../common/StatusChip'
import { classStudentLearningTurnStatus, statusOf } from '../../common/statuses'
import { cardLook, cardOf } from './cardLook'

type ItemMyExamProps = {
  item: LearningTurnExam
  width?: number
  role?: LearningRole
  onItemPress: (item: LearningTurnExam) => void
}

const Moment = ({ time }: { time: string }) => (
  <>
    {formatDate(time, 'DD/MM/YYYY')}
    <Text color={colors.labels.tertiary} text={`\u00A0${formatDate(time, 'HH:mm')}`} />
  </>
)

export const ItemMyExam = memo(({ item, width, role, onItemPress }: ItemMyExamProps) => (
  <Pressable
    disabled={role === ERoleString.visitor}
    onPress={() => onItemPress(item)}
    style={[cardLook.body, cardOf(width)]}
  >
    <StatusChip status={statusOf(classStudentLearningTurnStatus, item.status)} />
    <Text numberOfLines={1} style={cardLook.name} text={item.classroomExamName} />
    <View>
      <Text style={cardLook.note} text="Thời gian mở thi" />
      {!!item.examStartTime && (
        <Text>
          <Moment time={item.examStartTime} />
          {!!item.examEndTime && ' - '}
          {!!item.examEndTime && <Moment time={item.examEndTime} />}
        </Text>
      )}
    </View>
  </Pressable>
))
