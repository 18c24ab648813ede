/*
 * Offers the ways to start a form: from a draft, from a flow used often, or from the list of
 * flows. Three loads run side by side, and the often used flows are worked out from two of them.
 * Placeholders stand in until each load has either brought a value or ended. After that the tabs
 * appear if there is something to show beside the full list, and a reload from one page renews all
 * three loads.
 */
import { useMemo, useReducer, useState } from 'react'
import { StyleSheet } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { Screen } from '@/kit/page/Screen'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { TabPages } from '@/kit/page/TabPages'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraTavro } from '@/services/tavro'
import { EFormListType } from '@/services/tavro/enums'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { FlowList, loadFlows, mostRows } from './FlowList'
import { FlowPlaceholders, ItemFormInList } from './ItemFlow'

/**
 * "all" has to stay last: without tabs, slice(-1) keeps just that page.
 */
const tabs = [
  { key: 'draft', title: 'Nháp' },
  { key: 'sequence', title: 'Thường dùng' },
  { key: 'all', title: 'Tất cả' },
] as const

const loadDrafts = async () => ({
  data: (dataOf(await VelmoraTavro.getFormList(EFormListType.draft)).data ?? []).slice(0, mostRows),
})

export default function FlowListScreen() {
  const flows = useLoad(() => loadFlows(), [])
  const usage = useLoad(() => VelmoraTavro.getFlowSequence(), [])
  // A draft that was sent or deleted must not stay on offer while the list comes again.
  const [changes, onDraftsChanged] = useReducer((count: number) => count + 1, 0)
  // The counter is a dependency, so each signal for "formDraftList" raises it and loads the drafts
  // anew, without touching the flows or their usage.
  const drafts = useLoad(loadDrafts, [changes])
  useSignal(actions.tavro.setReload, onDraftsChanged, 'formDraftList')
  // Undefined until both loads have a value, which is not the same as an empty list. Filtering the
  // flows keeps their order, and a used flow that is no longer among them drops out.
  const often = useMemo(
    () => usage.value && flows.value?.filter(flow => usage.value?.usedFlows?.some(({ id }) => isSameId(id, flow.id))),
    [flows.value, usage.value],
  )
  // Starts on the page that exists with or without tabs.
  const [tab, setTab] = useState<(typeof tabs)[number]['key']>('all')

  const loads = [flows, usage, drafts]
  // Usage and flows have to be renewed together, because "sequence" is drawn from both. The caller
  // can wait for the whole, but gets no value.
  const reload = async () => void (await Promise.all(loads.map(load => load.reload())))
  // A load that has a value doesn't bring the placeholders back when it runs again, and one that
  // ended without a value doesn't hold up the others.
  const isWaiting = loads.some(({ value, isLoading }) => isLoading && !value)
  // A failure of the drafts opens the tabs too, so that it can be seen on its own page, but just
  // when there are flows beside it. If both fail, the single page shows the failure of the flows.
  const hasTabs = !!(often?.length || drafts.value?.length || (drafts.failure && flows.value))
  const allFlows = (
    <FlowList
      list={{ ...flows, reload }}
      emptyText="Chưa có quy trình nào"
      emptyHint="Những quy trình mà bạn được tạo phiếu sẽ hiện ở đây."
    />
  )
  // For "sequence" a failure of the usage comes first. That of the flows counts only while no list
  // could be worked out, so an older list isn't replaced by an error.
  const pages = {
    all: allFlows,
    sequence: (
      <FlowList
        list={{
          value: often,
          failure: usage.failure ?? (often ? undefined : flows.failure),
          isLoading: usage.isLoading,
          reload,
        }}
        emptyText="Chưa có quy trình thường dùng"
        emptyHint="Những quy trình mà bạn hay tạo phiếu sẽ hiện ở đây."
      />
    ),
    draft: (
      <PagedList
        list={{ ...drafts, reload }}
        emptyIcon="file"
        emptyText="Chưa có bản nháp nào"
        emptyHint="Phiếu mà bạn lưu nháp sẽ hiện ở đây."
        renderItem={form => <ItemFormInList data={form} />}
      />
    ),
  }
  return (
    <Screen
      title="Tạo phiếu"
      backIcon="x_close"
      tools={
        <>
          <Pressable onPress={() => open('FlowSearchingScreen')} style={styles.search}>
            <Icon name="search" size={20} color={colors.labels.tertiary} />
            <Text preset="App/Body/16 - Regular" color={colors.labels.placeholder} text="Tìm kiếm" />
          </Pressable>
          {hasTabs && !isWaiting && <SegmentedBar tabs={tabs} value={tab} onChange={setTab} style={styles.tabs} />}
        </>
      }
    >
      {isWaiting ? (
        <FlowPlaceholders />
      ) : (
        <TabPages tabs={hasTabs ? tabs : tabs.slice(-1)} value={tab} renderBar={() => null}>
          {key => pages[key]}
        </TabPages>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  search: {
    ...commonStyle.rowCenter,
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 14,
    marginHorizontal: 16,
    marginTop: 8,
    marginBottom: 12,
    borderRadius: borderRadius.input,
    backgroundColor: colors.background.secondary,
  },
  tabs: { marginHorizontal: 16, marginBottom: 12 },
})
