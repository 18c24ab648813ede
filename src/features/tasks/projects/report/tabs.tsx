/*
 * Draws three tabs of a task report: a project's tasks, its staff, and the user's own task lists.
 * The tabs each start their own request with `useLoad` and pass the load to the shared `Report`,
 * whose child function turns the loaded value into content. `Report` supplies the scrolling page,
 * the pull to refresh and the reload after a task has changed, so a tab only has to say what to
 * ask for and how to show it.
 */
import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { allOf } from '@/core/load/result'
import { type Load, useLoad } from '@/core/load/useLoad'
import { Refresh } from '@/kit/lists/Refresh'
import { EndSpace } from '@/kit/page/EndSpace'
import { LoadView } from '@/kit/states/LoadView'
import { colors } from '@/kit/tokens'
import { VelmoraTask } from '@/services/tasks'
import type { ReportPeriod } from '@/services/tasks/task'
import { ETaskStatus } from '@/services/tasks/taskRules'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { reportStaffArray } from '../../common/tables'
import { involvedLists } from '../../lists/involvedLists'
import { ChoiceBar } from './ChoiceBar'
import { ListFlat, TaskSummary } from './ReportLists'

type ProjectTabProps = { projectId: string; period: ReportPeriod }

/**
 * The project tab asks for tasks in these four states only.
 */
const statuses = [ETaskStatus.progress, ETaskStatus.completed, ETaskStatus.late, ETaskStatus.new]

export function TabProjectScreen({ projectId, period }: ProjectTabProps) {
  // Tasks and counts are joined into one load, so the summary gets both at once. The period is
  // watched by its two ends, so a new object with the same dates starts no request.
  const report = useLoad(
    () =>
      allOf({
        tasks: VelmoraTask.getTaskInProject({ projectId, statuses, ...period }),
        counting: VelmoraTask.getTaskCounting(projectId, period),
      }),
    [projectId, period.from, period.to],
  )
  return <Report load={report}>{value => <TaskSummary {...value} />}</Report>
}

export function TabStaffScreen({ projectId, period }: ProjectTabProps) {
  const report = useLoad(() => VelmoraTask.getStaffReport(projectId, period), [projectId, period.from, period.to])
  return (
    <Report load={report}>
      {lists =>
        reportStaffArray.map(({ value, key }) => (
          <ListFlat
            key={value}
            title={`${key} nhiều nhất`}
            type={value}
            data={lists.find(({ type }) => type === value)?.rows ?? []}
          />
        ))
      }
    </Report>
  )
}

/**
 * Built once when the module loads. The `id` is the list's `type`, which goes to `getTaskReport`
 * as it is.
 */
const ownLists = Object.values(involvedLists).map(({ type, title }) => ({ id: type, name: title }))

export function TabTaskScreen({ period }: { period: ReportPeriod }) {
  // The `!` relies on `involvedLists` having at least one entry.
  const [list, setList] = useState(ownLists[0]!)
  const report = useLoad(() => VelmoraTask.getTaskReport(list.id, period), [list, period.from, period.to])
  return (
    <>
      <ChoiceBar title="Công việc" items={ownLists} chosen={list} onChoose={setList} />
      <Report load={report}>{value => <TaskSummary {...value} />}</Report>
    </>
  )
}

/** Follows the changes made in tasks that were opened from it. */
function Report<Value>({ load, children }: { load: Load<Value>; children: (value: Value) => ReactNode }) {
  // A signal with a falsy value is ignored; any other asks for the report again.
  useSignal(actions.task.setReload, isDue => isDue && load.reload(), 'taskList')
  // Until there is a value, the page is white and the refresh spinner stays off, even while
  // loading. The spinner is for reloading a report that is already on show.
  const isThere = load.value !== undefined
  return (
    <View style={[styles.page, !isThere && styles.white]}>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<Refresh refreshing={isThere && load.isLoading} onRefresh={load.reload} />}
      >
        <LoadView load={load}>{children}</LoadView>
        <EndSpace />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.secondary },
  white: { backgroundColor: colors.background.primary },
  content: { flexGrow: 1, paddingBottom: 24 },
})
