import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Icon } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { Row, type RowProps } from '@/kit/lists/Row'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatarDefault } from '@/services/avatars'
import type { Task } from '@/services/tasks/task'
import { isLate, TaskStatus } from '@/services/tasks/taskRules'
import { LabelChips } from './LabelChips'
import { StatusIcon } from './StatusIcon'
import { lateColor, statusOf } from './tables'

export const openTask = ({ id, projectId }: Task) =>
  open('TaskDetailScreen', { task_id: id, project_id: projectId ?? undefined })

type TaskRowProps = Omit<RowProps, 'left' | 'title' | 'text' | 'note' | 'children'> & {
  task: Task
  hidesAssignee?: boolean
}

/** A task in a list, on a board or in a report. A press opens it. */
export const TaskRow = memo(function TaskRow({ task, hidesAssignee, ...rest }: TaskRowProps) {
  const { assignTo } = task
  const late = isLate(task)
  const status = late ? TaskStatus.late : task.status
  return (
    <Row
      onPress={() => openTask(task)}
      {...rest}
      left={
        <Labelled aria-label={statusOf(status).label}>
          <StatusIcon status={status} />
        </Labelled>
      }
      title={[task.taskId && `[${task.taskId}]`, task.name].filter(Boolean).join(' ')}
      text={
        <>
          <Text
            preset="App/Caption/12 - Regular"
            color={late ? lateColor : colors.text.tertiary}
            text={[task.planStartAt, task.planEndAt].map(time => formatDate(time, 'DD/MM/YYYY')).join(' - ')}
          />
          <LabelChips labels={task.labels} />
        </>
      }
    >
      <View style={styles.end}>
        {!hidesAssignee && assignTo && (
          <Avatar
            size={24}
            name={assignTo.fullName}
            picture={task.isGroupTask ? undefined : getAvatarDefault(assignTo.zeniId)}
          />
        )}
        <Icon name="chevron_right" color={colors.text.tertiary} />
      </View>
    </Row>
  )
})

const styles = StyleSheet.create({ end: { ...commonStyle.rowCenter, gap: 4 } })
