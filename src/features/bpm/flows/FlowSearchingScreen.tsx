/*
 * Searches flows by name and, while the field is empty, offers recent searches and shortcuts to
 * groups and units. The search text decides which of the two is mounted. Each has its own load:
 * the shortcuts belong to the screen, the results to the part that exists only during a search.
 * The screen scrolls just for the shortcuts, since the results come in a list of their own.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny, dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { goBack, open } from '@/navigation/navigate'
import { VelmoraTavro } from '@/services/tavro'
import { loadFlows } from './FlowList'
import { ItemFlowSearch, SearchPlaceholders } from './ItemFlowSearch'
import { groupShortcut, Section, ShortcutPlaceholders, Shortcuts, unitShortcut } from './Shortcuts'

const mostChips = 4

/** Whichever of the three can be had. */
async function loadShortcuts() {
  // The promise is kept because its answer may be read twice, without a second request.
  const askedRecent = VelmoraTavro.getFlowSequenceSearched()
  const [recent, groups, units] = await Promise.all([
    dataIfAny(askedRecent),
    dataIfAny(VelmoraTavro.getAllFlowGroup()),
    dataIfAny(VelmoraTavro.getAllowDepartments()),
  ])
  // Only groups without a parent become chips, and the filter runs before the cut, so child groups
  // don't use up the four places.
  const topGroups = (groups ?? []).filter(({ parentId }) => !parentId).slice(0, mostChips)
  // When neither groups nor units could be had, the recent answer goes through dataOf instead of
  // being replaced by an empty list. hasMore compares with all groups, children included: 6 groups
  // of which 3 are at the top give 6 > 3, so the button appears although no chip was cut. Units
  // need more than four.
  return {
    data: {
      recent: groups || units ? (recent ?? []) : dataOf(await askedRecent),
      groups: topGroups.map(groupShortcut),
      units: (units ?? []).slice(0, mostChips).map(unitShortcut),
      hasMore: (groups?.length ?? 0) > topGroups.length || (units?.length ?? 0) > mostChips,
    },
  }
}

export default function FlowSearchingScreen() {
  const [searchText, setSearchText] = useState('')
  // Held here and not in the branch that draws it, so clearing the text brings the shortcuts back
  // without another load.
  const shortcuts = useLoad(loadShortcuts, [])
  return (
    <Screen
      bar={
        <SearchHeader
          value={searchText}
          onSearch={setSearchText}
          onCancel={goBack}
          leaves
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
          {({ recent, groups, units, hasMore }) => (
            <>
              {recent.length > 0 && (
                <Section title="Tìm kiếm gần đây">
                  {recent.map(flow => (
                    <ItemFlowSearch key={flow.id} data={flow} />
                  ))}
                </Section>
              )}
              <Shortcuts groups={groups} units={units} />
              {hasMore && (
                <Button
                  text="Tất cả nhóm và đơn vị"
                  hierarchy="secondary-color"
                  size="40"
                  onPress={() => open('SearchScreen')}
                  style={styles.more}
                />
              )}
            </>
          )}
        </LoadView>
      )}
    </Screen>
  )
}

function Results({ searchTerm }: { searchTerm: string }) {
  // Each new term starts a new load. The header's pause of 300 is meant to keep this from
  // happening at every key.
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

/**
 * Uses the same section title as the loaded page, so the heading stays in place when the rows
 * arrive.
 */
const Waiting = () => (
  <>
    <Section title="Tìm kiếm gần đây">
      <SearchPlaceholders count={5} />
    </Section>
    <ShortcutPlaceholders />
  </>
)

const styles = StyleSheet.create({
  waiting: { paddingTop: 12 },
  more: { alignSelf: 'flex-start', marginHorizontal: 16 },
})
