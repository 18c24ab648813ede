/*
 * Shows the user's on-demand grading in three tabs: finished check lists, failed issues and a
 * report. The tabs wait until both the user's id and the chosen kind are known, because the two
 * lists put them into their queries. Another kind makes another query text, on which both lists
 * depend. The create button appears once there are templates, and the tabs then get extra space at
 * their end.
 */
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { CornerButton, cornerSpace } from '@/kit/buttons/CornerButton'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs } from '@/kit/page/TopTabs'
import { colors, topShadow } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { EAssignerType, EStatusPoint } from '@/services/tasks/servicePoints/codes'
import type { ServicePointIssue } from '@/services/tasks/servicePoints/issue'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { ApplyToSwitch, useApplyTo } from '../shared/ApplyToSwitch'
import { CheckLists } from '../shared/CheckLists'
import { ItemIssue } from '../shared/ItemIssue'
import { ItemLoads } from '../shared/ItemLoad'
import { ReportIssues } from './ReportIssues'

/**
 * The keys steer which content is drawn below, so they must change together with the comparisons
 * there.
 */
const tabs = [
  { key: 'listPoint', title: 'Danh sách phiếu' },
  { key: 'listIssue', title: 'Phiếu không đạt' },
  { key: 'report', title: 'Thống kê' },
]

/** What somebody grades without being told to. */
export default function ActiveGrading() {
  const me = useAppState(({ app }) => app.colleague?.zeniId)
  const [applyTo, setApplyTo] = useApplyTo()
  // Until templates arrive the list is empty, which means neither a button nor space for it.
  const { value: templates = [] } = useLoad(VelmoraTask.getTemplateCreate, [])
  const endSpace = templates.length ? cornerSpace : 0
  return (
    <Screen title="Chấm điểm chủ động" tools={<ApplyToSwitch value={applyTo} onChange={setApplyTo} />}>
      {me && applyTo ? (
        <TabPages loadsAll tabs={tabs} renderBar={bar => <TopTabs isTight {...bar} />}>
          {(tab, onCount) => {
            if (tab === 'report') return <ReportIssues endSpace={endSpace} />
            // Whatever is neither the report nor listPoint gets the issues, so a new tab needs a
            // branch of its own.
            const List = tab === 'listPoint' ? Scored : Issues
            return <List {...{ me, applyTo, endSpace, onCount }} />
          }}
        </TabPages>
      ) : (
        <ItemLoads />
      )}
      {templates.length > 0 && (
        <CornerButton label="Tạo phiếu chấm điểm" onPress={() => open('CreatePointScreen')}>
          <View style={styles.create}>
            <Svg_v2.iconCreateServicePoint />
          </View>
        </CornerButton>
      )}
    </Screen>
  )
}

/**
 * Both lists use up me and applyTo for the query and pass endSpace and onCount on untouched.
 */
type ListProps = { me: Id; applyTo: number; endSpace: number; onCount: (count: number | undefined) => void }

function Scored({ me, applyTo, ...rest }: ListProps) {
  // Built as text so that the same user and kind give an equal dependency on each render, though
  // the ask function is new each time.
  const query = [
    'query=',
    `typeApplyTo=${applyTo}`,
    `statusPoint=${EStatusPoint.scored}`,
    `assignToId=${me}`,
    `AssignerType=${EAssignerType.ServicePointOnDemand}`,
  ].join('&')
  return (
    <CheckLists
      ask={page => VelmoraTask.getListCheckPoint(page, query)}
      deps={[query]}
      kind="onDemand"
      emptyHint="Phiếu bạn tự tạo và chấm xong sẽ hiện ở đây."
      {...rest}
    />
  )
}

/**
 * Kept outside the component so that the list gets the same function on every render.
 */
const renderIssue = (item: ServicePointIssue) => <ItemIssue item={item} />

/**
 * Asks by creator, where the check lists ask by assignToId: the handler of an issue may be
 * somebody else.
 */
function Issues({ me, applyTo, ...rest }: ListProps) {
  const query = `creator=${me}&AssignerType=${EAssignerType.ServicePointOnDemand}&typeApplyTo=${applyTo}`
  const list = usePagedList(page => VelmoraTask.getListIssusePoint(page, query), [query])
  // A signal without an id is ignored.
  useSignal(actions.task.goBackDetailAcceptPoint, ({ id }) => id && list.update())
  // tellIssueScreens sends true here after a step on an issue; setting the flag back to false must
  // not load the list again.
  useSignal(actions.task.setRmReloadTab, isWanted => isWanted && list.update())
  return (
    <PagedList
      list={list}
      renderItem={renderIssue}
      waiting={<ItemLoads />}
      firstCount={4}
      emptyText="Danh sách đang trống"
      emptyHint="Tiêu chí không đạt trong các phiếu của bạn sẽ hiện ở đây."
      emptyIcon="clipboard_check"
      {...rest}
    />
  )
}

const styles = StyleSheet.create({ create: { borderRadius: 30, backgroundColor: colors.blue, ...topShadow.lg } })
