import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { pictures } from '@/kit/icons/sets/Svg_v2Pictures'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { StaffReportRow, Task, TaskCounting } from '@/services/tasks/task'
import { TaskRow } from '../../common/TaskRow'
import { lateColor, reportStaffArray } from '../../common/tables'
import { ReportingArea } from './ReportingArea'
import { groupsOf } from './reportRules'

/** The chart, and the tasks behind three of its slices. */
export function TaskSummary({ counting, tasks }: { counting: TaskCounting | null; tasks: Task[] | null }) {
  const { late, progress, completed } = groupsOf(tasks ?? [])
  return (
    <>
      {counting && <ReportingArea counting={counting} />}
      <ListCollapse title="Trễ hạn" data={late} lateMode />
      <ListCollapse title="Đang làm" data={progress} />
      <ListCollapse title="Hoàn thành" data={completed} />
    </>
  )
}

const atFirst = 4

function ListCollapse({ title, data, lateMode }: { title: string; data: Task[]; lateMode?: boolean }) {
  const [isOpen, setIsOpen] = useState(true)
  const [showsAll, setShowsAll] = useState(false)
  const shown = showsAll ? data : data.slice(0, atFirst)
  return (
    <View style={styles.block}>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.top}>
        <Text
          preset="App/Body/16 - Semi Bold"
          color={lateMode ? lateColor : undefined}
          text={`${title} (${data.length})`}
        />
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={20} color={colors.text.tertiary} />
      </Pressable>
      {isOpen && (
        <>
          {!data.length && <Text color={colors.text.tertiary} style={styles.none} text="Chưa có công việc" />}
          {shown.map(task => (
            <TaskRow key={task.id} task={task} isLast={task === data.at(-1)} />
          ))}
          {shown.length < data.length && (
            <Button
              text={`Xem tất cả ${data.length} việc`}
              hierarchy="tertiary-color"
              onPress={() => setShowsAll(true)}
              style={styles.all}
            />
          )}
        </>
      )}
    </View>
  )
}

/** Who has how many tasks of one kind, out of all theirs. */
export function ListFlat({ title, type, data }: { title: string; type: number; data: StaffReportRow[] }) {
  const kind = reportStaffArray.find(({ value }) => value === type)
  return (
    <View style={[styles.block, styles.people]}>
      <Text preset="App/Body/16 - Semi Bold" text={title} />
      {data.map(({ zeniId, name, totalCountByStatus, totalCountTask }) => (
        <View key={zeniId} style={commonStyle.rowCenter}>
          <View style={styles.person}>
            <Avatar size={36} name={name} picture={getAvatarDefault(zeniId)} />
            <Text style={styles.name} text={name} />
          </View>
          <Text
            color={kind?.color}
            style={styles.count}
            text={`${kind?.key} ${totalCountByStatus ?? 0}/${totalCountTask ?? 0}`}
          />
        </View>
      ))}
      {!data.length && (
        <View style={commonStyle.center}>
          {pictures.icon_empty_task()}
          <Text color={colors.text.tertiary} text="Danh sách trống" />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginTop: 8, backgroundColor: colors.background.primary },
  top: { ...commonStyle.rowCenter, justifyContent: 'space-between', minHeight: 48, paddingHorizontal: 16 },
  none: { paddingHorizontal: 16, paddingBottom: 12 },
  all: { alignSelf: 'center' },
  people: { gap: 12, padding: 16 },
  person: { ...commonStyle.rowCenter, flex: 6, gap: 8 },
  name: { flex: 1 },
  count: { flex: 4, textAlign: 'right' },
})
