/*
 * Lays out two levels of tabs: whose tickets on the outside, and their state inside. Each pair of
 * the two becomes one paged list, whose conditions join the tab's own filter with the type and the
 * statuses of the sub-tab. The list reports its count back to the inner pages, which show it in
 * the bar. A raised `created` rebuilds the inner level, so that it starts anew.
 */
import { StyleSheet, View } from 'react-native'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { TabPages } from '@/kit/page/TabPages'
import { TopTabs, type TopTabsProps } from '@/kit/page/TopTabs'
import { colors } from '@/kit/tokens'
import { subTabs, type TicketFill } from '../shared/listRules'
import { type PageLook, TabTaskContent } from './TabTaskContent'
import type { TicketTab } from './tabs'

/**
 * Made once for the module, since the sub-tabs are the same for each type.
 */
const fills = subTabs.map(({ fill, title }) => ({ key: fill, title }))

type Props = PageLook & {
  type: number
  tabs: TicketTab[]
  /** Begins with this part of all tickets. */
  fill?: TicketFill
  /**
   * Turns a sub-tab into the joined statuses the request takes, such as '0,1,2,3'.
   */
  statusesOf: (fill: number) => string
  /** How many tickets were opened meanwhile. After each, the open ones are in front. */
  created?: number
}

/** Whose tickets above, and under each tab the open, the completed and the refused ones. */
export const TicketTabs = ({ type, tabs, fill: first, statusesOf, created = 0, ...look }: Props) => (
  <TabPages tabs={tabs} initial={first && 'all'} renderBar={bar => <TopTabs {...bar} isEven />}>
    {key => {
      // The keys come from the same `tabs`, so the search finds one. `whose` goes into the
      // conditions, while `more` is handed on as a function, to be called when a first page is
      // asked for.
      const { whose, more, hint } = tabs.find(tab => tab.key === key)!
      return (
        <TabPages
          key={created}
          tabs={fills}
          initial={created ? undefined : first}
          renderBar={bar => <TicketStatusSubTabs {...bar} />}
        >
          {(fill, handleCheckCount) => (
            <TabTaskContent
              {...look}
              conditions={{ ...whose, task_Type: type, campaign_Filter_Status: statusesOf(fill) }}
              more={more}
              emptyHint={hint}
              onCount={handleCheckCount}
            />
          )}
        </TabPages>
      )
    }}
  </TabPages>
)

/**
 * A count that is not known yet leaves the title bare, while a known zero is shown: 'Hoàn tất'
 * becomes 'Hoàn tất (0)'.
 */
const TicketStatusSubTabs = <Key extends number>({ tabs, value, onChange }: TopTabsProps<Key>) => (
  <View style={styles.bar}>
    <SegmentedBar
      tabs={tabs.map(({ key, title, count }) => ({ key, title: count === undefined ? title : `${title} (${count})` }))}
      value={value}
      onChange={onChange}
    />
  </View>
)

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: colors.background.primary },
})
