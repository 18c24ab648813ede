import { StyleSheet, View } from 'react-native'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { TabStrip } from './TabStrip'

export type Tab<Key> = {
  key: Key
  title: string
  /** Left out while nobody knows it. */
  count?: number
}

export type TopTabsProps<Key> = { tabs: readonly Tab<Key>[]; value: Key; onChange: (key: Key) => void }

type Fit = {
  isEven?: boolean
  /** Smaller and closer, so that three long titles and their counts are all in sight on a narrow phone. */
  isTight?: boolean
}

/** Parts of a page side by side, for the `tools` of a `Screen`. What doesn't fit scrolls; a few that are `isEven` share the width. */
export function TopTabs<Key extends string | number>({ isEven, isTight, ...props }: TopTabsProps<Key> & Fit) {
  return (
    <TabStrip
      {...props}
      style={styles.bar}
      contentContainerStyle={isEven ? styles.evenTabs : isTight ? styles.tightTabs : styles.tabs}
      tabStyle={() => [styles.tab, isEven && styles.evenTab, isTight && styles.tightTab]}
      renderTab={({ title, count }, isChosen) => (
        <>
          <Text
            style={[
              styles.title,
              isEven && styles.evenTitle,
              isTight && styles.tightTitle,
              isChosen && styles.chosenTitle,
            ]}
            text={title}
          />
          {typeof count === 'number' && (
            <View style={[styles.count, isTight && styles.tightCount, isChosen && styles.chosenCount]}>
              <Text
                preset="App/Caption/12 - Semi Bold"
                color={isChosen ? colors.blue70 : colors.text.tertiary}
                text={String(count)}
              />
            </View>
          )}
          {isChosen && <View style={styles.mark} />}
        </>
      )}
    />
  )
}

const styles = StyleSheet.create({
  bar: {
    flexGrow: 0,
    flexShrink: 0,
    backgroundColor: colors.background.primary,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  tabs: { paddingHorizontal: 16, gap: 24 },
  tab: { ...commonStyle.rowCenter, gap: 6, minHeight: 46 },
  evenTabs: { width: '100%', gap: 8 },
  evenTab: { flex: 1, justifyContent: 'center' },
  evenTitle: { flexShrink: 1, textAlign: 'center' },
  tightTabs: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 16, gap: 8 },
  tightTab: { gap: 3 },
  tightTitle: { fontSize: 13 },
  tightCount: { paddingHorizontal: 5 },
  title: { fontWeight: '500', color: colors.text.tertiary },
  chosenTitle: { fontWeight: '600', color: colors.blue },
  count: { paddingHorizontal: 7, paddingVertical: 1, borderRadius: 999, backgroundColor: colors.background.tertiary },
  chosenCount: { backgroundColor: colors.blue10 },
  mark: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 2,
    borderTopLeftRadius: 2,
    borderTopRightRadius: 2,
    backgroundColor: colors.blue,
  },
})
