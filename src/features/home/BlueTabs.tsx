import { ActivityIndicator, StyleSheet } from 'react-native'
import { TabStrip } from '@/kit/page/TabStrip'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type BlueTabsProps<Key> = {
  tabs: readonly { key: Key; title: string }[]
  value: Key | undefined
  onChange: (key: Key) => void
  /** The last tabs have come into view: more may be on their way. */
  onEnd?: () => void
  isLoadingMore?: boolean
}

/** Parts of a blue page side by side; the chosen one is white. What doesn't fit scrolls. */
export function BlueTabs<Key extends string | number>({ onEnd, isLoadingMore, ...tabs }: BlueTabsProps<Key>) {
  return (
    <TabStrip
      {...tabs}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) => {
        if (contentOffset.x + layoutMeasurement.width > contentSize.width - 20) onEnd?.()
      }}
      style={styles.bar}
      contentContainerStyle={styles.tabs}
      tabStyle={isChosen => [styles.tab, isChosen && styles.chosen]}
      renderTab={({ title }, isChosen) => (
        <Text color={isChosen ? settingApp.blue500 : colors.baseWhite} style={styles.title} text={title} />
      )}
    >
      {isLoadingMore && <ActivityIndicator size="small" color={colors.baseWhite} style={styles.tab} />}
    </TabStrip>
  )
}

const styles = StyleSheet.create({
  // Four points more above and below belong to the tabs, too.
  bar: { flexGrow: 0, flexShrink: 0, marginVertical: -4 },
  tabs: { paddingHorizontal: 15, paddingVertical: 4, gap: 4 },
  tab: { ...commonStyle.center, height: 36, paddingHorizontal: 12, borderRadius: 18 },
  chosen: { backgroundColor: colors.baseWhite },
  title: { fontWeight: '500' },
})
