import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { type DeploymentProgram, workItemTypes } from '@/services/tasks/deployments/records'
import { formatCompletionTime } from '../shared/periods'
import { statusOf } from './programmeStatus'

type ProgrammeRowProps = {
  programme: DeploymentProgram
  /** Its approver wants to know who made it rather than how much work it is. */
  isToApprove?: boolean
  /** It has been opened from this list. */
  isRead?: boolean
  onPress: () => void
}

export function ProgrammeRow({ programme, isToApprove, isRead, onPress }: ProgrammeRowProps) {
  const { name, startDate, endDate, items, typeDeploymentName, creator, is_Confirm } = programme
  const works = (items ?? []).filter(({ type }) => type === workItemTypes.work)
  return (
    <Pressable onPress={onPress} style={[styles.row, is_Confirm && styles.confirmed]}>
      <Text preset="App/Body/16 - Semi Bold" color={isRead ? colors.text.tertiary : undefined} text={name} />
      <Facts>
        <Fact isHalf label="Trạng thái" {...statusOf(programme)} />
        {isToApprove ? (
          <Fact isHalf icon="user" label="Người tạo" text={creator?.userName} />
        ) : (
          <Fact isHalf icon="check_done" label="Công việc triển khai" text={`${works.length} công việc`} />
        )}
        <Fact isHalf icon="calendar" label="Thời gian triển khai" text={formatCompletionTime(startDate, endDate)} />
        {!!typeDeploymentName && <Fact isHalf icon="list" label="Loại chương trình" text={typeDeploymentName} />}
      </Facts>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    gap: 10,
    minHeight: 100,
    paddingHorizontal: 16,
    paddingVertical: 14,
    backgroundColor: colors.background.primary,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  confirmed: { backgroundColor: '#f0f2f4' },
})
