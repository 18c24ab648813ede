import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { type DeploymentProgram, workItemTypes } from '@/services/tasks/deployments/records'
import { formatCompletionTime } from '../shared/periods'
import { type ProgrammeTab, statusOf } from './programmeStatus'

type ProgrammeRowProps = {
  programme: DeploymentProgram
  tab?: ProgrammeTab
  /** Its approver wants to know who made it rather than how much work it is. */
  isToApprove?: boolean
  /** It has been opened from this list. */
  isRead?: boolean
  onPress: () => void
}

export function ProgrammeRow({ programme, tab, isToApprove, isRead, onPress }: ProgrammeRowProps) {
  const { name, startDate, endDate, items, typeDeploymentName, creator, is_Confirm } = programme
  const works = (items ?? []).filter(({ type }) => type === workItemTypes.work)
  return (
    <Pressable onPress={onPress} style={[styles.row, is_Confirm && styles.confirmed]}>
      <Text preset="App/Body/16 - Semi Bold" color={isRead ? colors.text.tertiary : undefined} text={name} />
      <View style={styles.cells}>
        <Cell label="Trạng thái" {...statusOf(programme, tab)} />
        {isToApprove ? (
          <Cell icon="user" label="Người tạo" text={creator?.userName} />
        ) : (
          <Cell icon="check_done" label="Công việc triển khai" text={`${works.length} công việc`} />
        )}
      </View>
      <View style={styles.cells}>
        <Cell icon="calendar" label="Thời gian triển khai" period={formatCompletionTime(startDate, endDate)} />
        {!!typeDeploymentName && <Cell icon="list" label="Loại chương trình" text={typeDeploymentName} />}
      </View>
    </Pressable>
  )
}

type CellProps = { icon: IconName; label: string; text?: string; color?: string; period?: string }

const Cell = ({ icon, label, text, color, period }: CellProps) => (
  <View style={styles.cell}>
    <Icon name={icon} size={20} color={colors.labels.tertiary} />
    <View style={styles.fact}>
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={label} />
      {period === undefined ? (
        <Text preset="App/Body/14 - Semi Bold" color={color} numberOfLines={1} text={text || '--'} />
      ) : (
        <Text numberOfLines={2} text={period} />
      )}
    </View>
  </View>
)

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
  cells: { flexDirection: 'row', gap: 12 },
  cell: { flex: 1, flexDirection: 'row', gap: 8 },
  fact: { flex: 1 },
})
