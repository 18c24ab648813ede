import { ActivityIndicator, StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Strip } from '@/kit/page/Strip'
import { useChosenInSight } from '@/kit/page/useChosenInSight'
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
export function BlueTabs<Key extends string | number>({
  tabs,
  value,
  onChange,
  onEnd,
  isLoadingMore,
}: BlueTabsProps<Key>) {
  const { row, place } = useChosenInSight(value)
  return (
    <Strip
      ref={row}
      role="tablist"
      scrollEventThrottle={100}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) => {
        if (contentOffset.x + layoutMeasurement.width > contentSize.width - 20) onEnd?.()
      }}
      style={styles.bar}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(({ key, title }) => {
        const isChosen = key === value
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isChosen}
            onPress={() => onChange(key)}
            onLayout={place(key)}
            style={[styles.tab, isChosen && styles.chosen]}
          >
            <Text color={isChosen ? settingApp.blue500 : colors.baseWhite} style={styles.title} text={title} />
          </Pressable>
        )
      })}
      {isLoadingMore && <ActivityIndicator size="small" color={colors.baseWhite} style={styles.tab} />}
    </Strip>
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
