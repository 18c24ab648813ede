import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { type Move, ReorderRows } from '@/kit/lists/ReorderList'
import { Row } from '@/kit/lists/Row'
import { Card } from '@/kit/page/Cards'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { Task } from '@/services/tasks/task'
import { hasEnded } from '@/services/tasks/taskRules'
import { StatusIcon } from '../common/StatusIcon'
import { lateColor, statusOf } from '../common/tables'

type ChildTasksProps<Child> = {
  rows: Child[]
  onOpen: (child: Child) => void
  onMove: (move: Move<Child>) => unknown
  onAdd: () => void
}

/** The children of a task, saved ones or drafts. */
export function ChildTasks<Child extends Pick<Task, 'id' | 'name' | 'status' | 'planEndAt' | 'assignTo'>>({
  rows,
  onOpen,
  onMove,
  onAdd,
}: ChildTasksProps<Child>) {
  return (
    <Card title="Công việc con">
      <View style={styles.rows}>
        <ReorderRows
          rows={rows}
          nameOf={({ name }) => name}
          onMove={onMove}
          renderItem={(child, grip) => (
            <Row
              {...grip}
              onPress={() => onOpen(child)}
              left={
                <Labelled aria-label={statusOf(child.status).label}>
                  <StatusIcon status={child.status} />
                </Labelled>
              }
              title={<Text color={hasEnded(child.planEndAt) ? lateColor : undefined} text={child.name} />}
            >
              <View style={styles.end}>
                {child.assignTo && (
                  <Avatar size={24} name={child.assignTo.fullName} picture={getAvatarDefault(child.assignTo.zeniId)} />
                )}
                <Icon name="chevron_right" color={colors.text.tertiary} />
              </View>
            </Row>
          )}
        />
        <Row
          isLast
          onPress={onAdd}
          left={<Icon name="plus" size={30} color={colors.blue} />}
          title={<Text preset="App/Body/14 - Semi Bold" color={colors.blue} text="Tạo công việc con" />}
          text={<Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text="Thêm công việc con" />}
        />
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({ rows: { marginHorizontal: -16 }, end: { ...commonStyle.rowCenter, gap: 4 } })
