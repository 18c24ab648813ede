/*
 * Shows the forms that the user has to handle or has handled, in four tabs that share one filter
 * and one header. The counts come from a single report, which is loaded again whenever
 * lists.changes has a new value. Under a filter they are dropped, and each list reports its own
 * through setCount.
 */
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import { VelmoraEform } from '@/services/eform'
import { ListData } from './ListData'
import { useListTools } from './useListTools'

export default function Tab_Wait_Approve() {
  const { header, lists } = useListTools()
  const report = useLoad(() => VelmoraEform.getReportDashboard(), [lists.changes])
  // The report knows no filter: with one, a tab has its count once it was opened.
  const counts = lists.tail ? undefined : report.value
  // The keys double as the list kinds for ListData, and "as const" keeps them as exact strings so
  // that the types match.
  const tabs = [
    { key: 'waiting_approve', title: 'Chờ duyệt', count: counts?.waitForApproval },
    { key: 'rejected_or_approved', title: 'Đã duyệt', count: counts?.approved },
    { key: 'waiting_complete', title: 'Chờ hoàn tất', count: counts?.waitForComplete },
    { key: 'rejected_or_completed', title: 'Hoàn tất', count: counts?.completed },
  ] as const
  return (
    <Screen title="Phiếu cần xử lý" {...header}>
      <TabPages tabs={tabs} renderBar={bar => <TopTabs isTight {...bar} />}>
        {(type, setCount) => <ListData type={type} onCount={setCount} {...lists} />}
      </TabPages>
    </Screen>
  )
}
