import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { type Tab, TopTabs } from '@/kit/page/TopTabs'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { CardPlaceholders } from '@/record/page/TicketCard'
import { VelmoraTask } from '@/services/tasks'
import type { RMCondition, RMFollowingCondition, RMTicket } from '@/services/tasks/risk/records'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { type Condition, type Criterion, countOf } from './conditions'
import { ItemContent, type ItemContentProps } from './ItemContent'

type Asked = Partial<RMCondition & RMFollowingCondition>

type TicketListsProps<Given> = {
  title: string
  tabs: Tab<number>[]
  /** What a tab shows. Its filter begins with this. */
  ofTab: (status: number) => Given
  /** Belongs to every question: whose list it is. */
  ofList: Asked
  criteria: Criterion[]
  /** What the filter has handed back. */
  params: { conditionProps?: Given; isFilter?: boolean } | undefined
  onFilter: (filtering: { conditionProps: Given; start: Given }) => void
  emptyHint: string
} & Pick<ItemContentProps, 'pairs'>

/** Risk tickets by status, or what a search or a filter finds. */
export function TicketLists<Given extends Condition & Asked>({
  title,
  tabs,
  ofTab,
  ofList,
  criteria,
  params,
  onFilter,
  emptyHint,
  ...card
}: TicketListsProps<Given>) {
  const [query, setQuery] = useState('')
  const [tab, setTab] = useState(tabs[0]!.key)
  const start = ofTab(tab)
  const [held, setHeld] = useState<{ from?: object; condition?: Given }>({})
  // The filter comes back with new parameters; until then the user may have taken it off here.
  if (params?.isFilter && held.from !== params) {
    const { conditionProps: given } = params
    setHeld({ from: params, condition: given && countOf(criteria, given, start) ? given : undefined })
  }
  const { condition = start } = held
  const count = countOf(criteria, condition, start)
  const [found, setFound] = useState<number>()
  const closeFilter = () => {
    setHeld({ from: held.from })
    setQuery('')
  }
  return (
    <Screen
      title={title}
      right={<FilterIcon count={count} onPress={() => onFilter({ conditionProps: { ...condition, query }, start })} />}
      tools={
        <>
          <SearchBox value={query} onSearch={setQuery} placeholder="Tìm theo mã phiếu, mã đơn hàng" />
          {count > 0 && (
            <View style={styles.bar}>
              <Text
                color={colors.text.tertiary}
                style={styles.count}
                text={found === undefined ? '' : `Có ${found} phiếu phù hợp`}
              />
              <Pressable onPress={closeFilter} style={styles.reset}>
                <Icon name="refresh_cw_01" size={16} color={colors.text.accent} />
                <Text color={colors.text.accent} text="Bỏ lọc" />
              </Pressable>
            </View>
          )}
        </>
      }
    >
      {query || count ? (
        <TicketList
          {...card}
          // A search alone spans the tabs.
          asked={{ ...(count > 0 && condition), ...ofList, query }}
          emptyText="Không tìm thấy phiếu nào"
          emptyHint="Hãy thử một mã khác hoặc bỏ bớt điều kiện lọc."
          onCount={setFound}
        />
      ) : (
        <TabPages tabs={tabs} value={tab} onChange={setTab} loadsAll renderBar={bar => <TopTabs {...bar} isTight />}>
          {(status, setCount) => (
            <TicketList
              {...card}
              asked={{ ...ofTab(status), ...ofList }}
              emptyText="Chưa có phiếu nào"
              emptyHint={emptyHint}
              onCount={setCount}
            />
          )}
        </TabPages>
      )}
    </Screen>
  )
}

type TicketListProps = {
  asked: Asked
  emptyText: string
  emptyHint: string
  onCount: (count: number | undefined) => void
} & Pick<ItemContentProps, 'pairs'>

function TicketList({ asked, emptyText, emptyHint, onCount, ...card }: TicketListProps) {
  const list = usePagedList(page => VelmoraTask.get_rm_tickets({ ...asked, page }), [JSON.stringify(asked)])
  useSignal(actions.task.setRmReloadTab, list.update)
  return (
    <PagedList
      list={list}
      keyOf={({ id }: RMTicket) => id}
      onCount={onCount}
      waiting={<CardPlaceholders />}
      firstCount={5}
      emptyText={emptyText}
      emptyHint={emptyHint}
      emptyIcon="ticket"
      renderItem={ticket => <ItemContent {...card} ticket={ticket} statuses={asked.status_Handling_Department} />}
    />
  )
}

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, gap: 8, paddingHorizontal: 16 },
  count: { flex: 1 },
  reset: { ...commonStyle.rowCenter, gap: 6, minHeight: 44 },
})
