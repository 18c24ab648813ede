import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { openPlace } from '@/navigation/openPlace'
import type { RouteName } from '@/navigation/routes'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { type Criteria, countOf, type HandlingFilter } from '../filters/query'
import { useFirm } from '../shared/firms'
import { callMasterData } from '../shared/masterData'
import { ListTicket } from './ListTicket'
import type { Cards } from './PinnableCard'
import type { Sources } from './sources'
import type { Pinnable } from './usePinnedList'

type TicketListsProps<Row> = {
  title: string
  sources: Sources<Row>
  cards: Cards<Row>
  filterRoute: RouteName
  hide_receiver?: boolean
  /** Under an empty tab. */
  emptyHint: string
}

/** Customer tickets by status, or what a search or a filter finds. */
export function TicketLists<Row extends Pinnable>({
  title,
  sources,
  cards,
  filterRoute,
  hide_receiver = false,
  emptyHint,
}: TicketListsProps<Row>) {
  const firm = useFirm()
  const [tab, setTab] = useState(sources.tabs[0]!.key)
  const [query, setQuery] = useState('')
  const [applied, setApplied] = useState<{ filter: HandlingFilter; start: Criteria }>()
  const { filter, start } = applied ?? {}
  const [found, setFound] = useState<number>()
  const [changes, setChanges] = useState(0)
  const showsResults = !!query || !!filter

  useEffect(() => {
    callMasterData(sources.masterDataFlag)
    return () => void boundActions.get_router_active(null)
  }, [])
  // The filter begins with the status of this tab.
  useEffect(() => {
    if (!showsResults) boundActions.get_router_active(tab)
  }, [tab, showsResults])

  const openFilter = () => {
    if (!applied) boundActions.get_router_active(tab)
    const getSubmit = (next: HandlingFilter, start: Criteria) =>
      setApplied(countOf(next, start) ? { filter: next, start } : undefined)
    const clearFill = () => setApplied(undefined)
    openPlace({ route: filterRoute, params: { dataSubmid: filter, start, getSubmit, clearFill, hide_receiver } })
  }
  const closeFill_all = () => {
    setApplied(undefined)
    setQuery('')
  }
  const onChanged = () => setChanges(count => count + 1)
  useSignal(actions.task.reloadTab, onChanged)
  const shared = { cards, changes, onChanged }
  return (
    <Screen
      title={title}
      right={<FilterIcon count={countOf(filter, start)} color={colors.red} onPress={openFilter} />}
      tools={
        <>
          <SearchBox value={query} onSearch={setQuery} placeholder={firm.searchPrompt} />
          {filter && (
            <View style={styles.bar}>
              <Text
                color={colors.text.tertiary}
                style={styles.count}
                text={found === undefined ? '' : `Có ${found} kết quả tìm được`}
              />
              <Pressable onPress={closeFill_all} style={styles.reset}>
                <Icon name="refresh_cw_01" size={16} color={colors.text.accent} />
                <Text color={colors.text.accent} text="Quay về mặc định" />
              </Pressable>
            </View>
          )}
        </>
      }
    >
      {showsResults ? (
        <ListTicket
          {...shared}
          source={sources.ofResults(query, filter ?? {})}
          deps={[query, filter]}
          emptyHint="Hãy thử một mã khác hoặc bỏ bớt điều kiện lọc."
          onCount={setFound}
        />
      ) : (
        <TabPages tabs={sources.tabs} value={tab} onChange={setTab} loadsAll>
          {(key, setCount) => (
            <ListTicket {...shared} source={sources.ofTab(key)} deps={[]} emptyHint={emptyHint} onCount={setCount} />
          )}
        </TabPages>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, gap: 8, paddingHorizontal: 16 },
  count: { flex: 1 },
  reset: { ...commonStyle.rowCenter, gap: 6, minHeight: 44 },
})
