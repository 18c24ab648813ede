import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny, dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Chip } from '@/kit/labels/Chip'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import { goBack, open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraTavro } from '@/services/tavro'
import { loadFlows } from './FlowList'
import { ItemFlowSearch, SearchPlaceholders } from './ItemFlowSearch'

const mostChips = 4

/** Whichever of the three can be had. */
async function loadShortcuts() {
  const askedRecent = VelmoraTavro.getFlowSequenceSearched()
  const [recent, groups, units] = await Promise.all([
    dataIfAny(askedRecent),
    dataIfAny(VelmoraTavro.getAllFlowGroup()),
    dataIfAny(VelmoraTavro.getAllowDepartments()),
  ])
  return {
    data: {
      recent: groups || units ? (recent ?? []) : dataOf(await askedRecent),
      groups: (groups ?? [])
        .filter(({ parentId }) => !parentId)
        .map(({ id, name, dependentFlows }) => ({ flowGroupId: id, count: dependentFlows, title: name })),
      units: (units ?? []).map(({ id, name }) => ({ departmentId: id, count: -1, title: name })),
    },
  }
}

export default function FlowSearchingScreen() {
  const [searchText, setSearchText] = useState('')
  const shortcuts = useLoad(loadShortcuts, [])
  return (
    <Screen
      bar={
        <SearchHeader
          value={searchText}
          onSearch={setSearchText}
          onCancel={goBack}
          pause={300}
          placeholder="Tìm kiếm theo tên quy trình"
        />
      }
      isWhite={!searchText && !shortcuts.value && !!shortcuts.failure}
      scrolls={!searchText}
      onRefresh={shortcuts.reload}
    >
      {searchText ? (
        <Results searchTerm={searchText} />
      ) : (
        <LoadView load={shortcuts} waiting={<Waiting />}>
          {({ recent, groups, units }) => (
            <>
              {recent.length > 0 && (
                <Section title="Tìm kiếm gần đây">
                  {recent.map(flow => (
                    <ItemFlowSearch key={flow.id} data={flow} />
                  ))}
                </Section>
              )}
              <Chips title="Nhóm quy trình" entries={groups} />
              <Chips title="Đơn vị phụ trách" entries={units} />
            </>
          )}
        </LoadView>
      )}
    </Screen>
  )
}

function Results({ searchTerm }: { searchTerm: string }) {
  const flows = useLoad(() => loadFlows({ searchTerm }), [searchTerm])
  return (
    <PagedList
      list={flows}
      waiting={
        <View style={styles.waiting}>
          <SearchPlaceholders count={15} />
        </View>
      }
      emptyIcon="search"
      emptyText="Không tìm thấy quy trình"
      renderItem={flow => <ItemFlowSearch data={flow} />}
    />
  )
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text
      role="heading"
      preset="App/Caption/12 - Semi Bold"
      color={colors.labels.tertiary}
      style={styles.title}
      text={title}
    />
    {children}
  </View>
)

const Chips = ({ title, entries }: { title: string; entries: Routes['FlowListByConditionScreen'][] }) =>
  entries.length > 0 && (
    <Section title={title}>
      <View style={styles.chips}>
        {entries.slice(0, mostChips).map(entry => (
          <Chip
            key={entry.flowGroupId ?? entry.departmentId}
            text={entry.title}
            count={entry.title ? Math.max(0, entry.count ?? 0) : 0}
            longest={Infinity}
            onPress={() => open('FlowListByConditionScreen', entry)}
            style={styles.chip}
          />
        ))}
      </View>
    </Section>
  )

const Waiting = () => (
  <>
    <Section title="Tìm kiếm gần đây">
      <SearchPlaceholders count={5} />
    </Section>
    {['Nhóm quy trình', 'Đơn vị phụ trách'].map(title => (
      <Section key={title} title={title}>
        <View style={styles.chips}>
          {[0.3, 0.5, 0.2].map(share => (
            <Skeleton key={share} w={dimensions.width * share} h={12} rounded={6} />
          ))}
        </View>
      </Section>
    ))}
  </>
)

const styles = StyleSheet.create({
  waiting: { paddingTop: 12 },
  section: { marginBottom: 16 },
  title: { marginHorizontal: 16, marginBottom: 8 },
  chips: { alignItems: 'flex-start', gap: 10, marginHorizontal: 16 },
  chip: { maxWidth: '100%' },
})
