/*
 * Draws the quality report of one store. The choices load first; if they hold no store the screen
 * ends in an empty state, otherwise `Report` mounts and takes its first filter from them. The
 * filter card stays outside the inner `LoadView`, so it can be used while the figures are loading.
 * A change there loads the figures again for the overview, the rank line and the issue chart. The
 * same filter is packed into `toList`, so the lists behind the figures get the store and period
 * that the figures were asked for.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { Refresh } from '@/kit/lists/Refresh'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { ItemLoads } from '../shared/ItemLoad'
import { IssueChart } from './IssueChart'
import { Overview } from './Overview'
import { RankLine } from './RankLine'
import { ReportFilterCard } from './ReportFilterCard'
import { idsIn } from './reportRules'
import { type ReportChoices, useCheckPointReport, useReportChoices } from './useCheckPointReport'

export default function QualityReport() {
  // The hook in `Report` needs loaded choices and sets its first filter once, on mounting. That is
  // why it sits in a component below the `LoadView` and isn't called here, where there are no
  // stores yet.
  const choices = useReportChoices()
  return (
    <Screen title="Báo cáo theo cửa hàng">
      <LoadView load={choices} waiting={<ItemLoads />}>
        {found =>
          found.listDepart.length ? (
            <Report choices={found} />
          ) : (
            <StateView
              title="Bạn chưa có cửa hàng nào để xem"
              text="Báo cáo dành cho người làm việc tại cửa hàng và người phụ trách chấm điểm."
              icon="building_05"
            />
          )
        }
      </LoadView>
    </Screen>
  )
}

/** How one store does: its points, its place in the country and what became of its failed checks. */
function Report({ choices }: { choices: ReportChoices }) {
  const { filter, onChangeFilter, figures } = useCheckPointReport(choices)
  // All parts of the filter are text. For the list, templates 'a,b' become [{ id: 'a' }, { id: 'b'
  // }], and an empty text becomes [].
  const { departmentIds, from, to, templateIds } = filter
  // The filter keeps the store id as text, so the ids are compared as text: 211 matches '211'.
  const store = choices.listDepart.find(({ department_Id }) => String(department_Id) === departmentIds)
  const name = store?.department_Name ?? '-'
  // True only when figures are already there and load again. During the first load `value` is
  // empty, and the waiting view stands in for the spinner.
  const isRefreshing = figures.isLoading && !!figures.value
  return (
    <ScrollView
      refreshControl={<Refresh refreshing={isRefreshing} onRefresh={figures.reload} />}
      contentContainerStyle={styles.page}
    >
      <ReportFilterCard choices={choices} filter={filter} storeName={name} onChange={onChangeFilter} />
      <LoadView load={figures} waiting={<ItemLoads />}>
        {({ listOverView, listRank, issues }) => (
          <>
            <Title text="Báo cáo về điểm dịch vụ" />
            <Overview
              listOverView={listOverView}
              toList={{
                listDepartCheck: [{ department_Id: Number(departmentIds), name }],
                timeLine: { timeFrom: from, timeTo: to },
                listTypeCheck: idsIn(templateIds).map(id => ({ id })),
                listUserCheck: [],
                listZoneCheck: [],
                listStatusPoint: [{ statusPoint: 2, name: 'Đã chấm' }],
                listExpCheck: [],
              }}
            />
            <RankLine listRank={listRank} departmentIds={departmentIds} />
            <Title text="Thống kê phiếu không đạt" />
            <IssueChart
              issues={issues}
              toList={{ stores: [{ id: departmentIds, name }], dateTime: { fromDate: from, toDate: to } }}
            />
          </>
        )}
      </LoadView>
    </ScrollView>
  )
}

const Title = ({ text }: { text: string }) => (
  <Text role="heading" preset="App/Heading/H3" style={styles.title} text={text} />
)

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: 12, paddingBottom: 80 },
  title: { marginHorizontal: 16, marginTop: 12, marginBottom: 12 },
})
