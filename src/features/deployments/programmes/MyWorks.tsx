/*
 * Lists the works the user has to carry out, in tabs by the state of their result, or as one list
 * while searching. Each tab's key is itself the comma-separated list of statuses sent to the
 * service, so `Works` needs no mapping from tab to status. Rows show the state and period, and
 * open the work's details.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { checkStatusDeploymentNew } from '@/services/codes'
import { VelmoraTask } from '@/services/tasks'
import { storeBadge } from '@/services/tasks/deployments/badges'
import { DeployTimeState, type MyDeploymentWork } from '@/services/tasks/deployments/records'
import { resultLook, resultLooks, resultStatuses } from '@/services/tasks/deployments/resultStatus'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { formatCompletionTime } from '../shared/periods'

/** The states of the user's own result that belong to these tabs, as the service takes them. */
const statusesOf = (...tabs: unknown[]) =>
  resultStatuses
    .filter(status => tabs.includes(resultLooks[status].tab))
    .sort((one, other) => one - other)
    .join(',')

/**
 * Statuses are sorted by number and joined, so 3 and 1 would give '1,3'. This value serves both
 * the last tab and the search.
 */
const all = statusesOf('todo', 'done')
/**
 * Keys must differ from one another, since each stands for a tab as well as for its statuses. If a
 * group had no status, its key would be ''.
 */
const tabs = [
  { key: statusesOf('todo'), title: 'Cần thực hiện' },
  { key: statusesOf('done'), title: 'Đã thực hiện' },
  { key: all, title: 'Tất cả' },
]

/** What the user has to carry out in the programmes. */
export default function MyWorks() {
  // Any text replaces the tabs with one list over all statuses, so a search isn't limited to the
  // tab that was open. Clearing it mounts the tabs again.
  const [query, setQuery] = useState('')
  return (
    <Screen
      title="Danh sách công việc của tôi"
      tools={<SearchBox value={query} pause={600} onSearch={setQuery} placeholder="Nhập tên công việc để tìm kiếm" />}
    >
      {query ? (
        <Works status={all} query={query} />
      ) : (
        <TabPages loadsAll tabs={tabs} renderBar={bar => <TopTabs isTight {...bar} />}>
          {(status, setCount) => <Works status={status} onCount={setCount} />}
        </TabPages>
      )}
    </Screen>
  )
}

/**
 * `onCount` is given only under the tabs, where it feeds the tab's count. Search results have no
 * tab to report to.
 */
type WorksProps = { status: string; query?: string; onCount?: (count: number | undefined) => void }

function Works({ status, query, onCount }: WorksProps) {
  // Both the statuses and the text are dependencies, because either one changes which works belong
  // in the list.
  const list = usePagedList(page => VelmoraTask.getMyDeploymentWorks(page, status, query), [status, query])
  // Updates the list when details are reset elsewhere, so a result handed in on the details screen
  // doesn't leave an old state here.
  useSignal(actions.task.resetDetailDeployment, list.update)
  return (
    <PagedList
      list={list}
      keyOf={({ taskId }) => taskId}
      onCount={onCount}
      emptyText={query ? 'Không tìm thấy công việc' : 'Không có công việc nào'}
      emptyHint={query ? 'Hãy thử từ khoá khác.' : 'Công việc được giao cho bạn sẽ hiện ở đây.'}
      emptyIcon="rocket"
      renderItem={work => <WorkRow work={work} />}
    />
  )
}

function WorkRow({ work }: { work: MyDeploymentWork }) {
  const { taskId, deploymentId, taskParentId, name, deploymentName, departmentName, status, startDate, endDate } = work
  // Who works in one place knows which.
  const isNamed = useAppState(({ app }) => !!app.colleague?.actingPositions?.length)
  const badge = storeBadge(status)
  // A status without a look gives undefined here, which counts as not open, so such a row is never
  // marked as expired.
  const isOpen = resultLook(status)?.tab === 'todo'
  // Only a work still to be done can be overdue. One that is done keeps its plain period even
  // after the end date has passed.
  const isOver = isOpen && checkStatusDeploymentNew(startDate, endDate) === DeployTimeState.ended
  // Missing names are dropped before joining: programme A and department B read 'A · B', and just
  // 'A' when the department isn't shown. The row's status travels along to the details with the
  // ids.
  return (
    <Row
      isCard
      title={name}
      text={[deploymentName, isNamed && departmentName].filter(Boolean).join(' · ')}
      note={
        <View style={styles.state}>
          <StatusBadge text={badge.text} color={badge.background} textColor={badge.color} />
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary}>
            {formatCompletionTime(startDate, endDate)}
            {isOver && <Text preset="App/Caption/12 - Semi Bold" color={colors.text.negative} text=" Hết hạn" />}
          </Text>
        </View>
      }
      onPress={() =>
        open('DetailWork_Deploy', { data_props: { fromMyWork: true, taskId, deploymentId, taskParentId, status } })
      }
    />
  )
}

const styles = StyleSheet.create({
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4, paddingTop: 4 },
})
