/*
 * Draws a tab strip as rounded pills, handing the tab props on to `TabStrip` and adding only
 * styles and the drawing of a title.
 */
import { StyleSheet } from 'react-native'
import { TabStrip } from '@/kit/page/TabStrip'
import type { TopTabsProps } from '@/kit/page/TopTabs'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type PillTabsProps<Key> = TopTabsProps<Key> & {
  /** Of one tab. Without it they share the row. */
  width?: number
  /**
   * A minimum, so a larger title can still stretch its pill.
   */
  height?: number
}

/** The forum's tabs: the chosen one is a blue pill. */
export function PillTabs<Key extends string | number>({ width, height = 40, ...strip }: PillTabsProps<Key>) {
  // The caller's props are spread first, so the styles and `renderTab` given here take precedence.
  return (
    <TabStrip
      {...strip}
      style={styles.bar}
      contentContainerStyle={styles.tabs}
      tabStyle={isChosen => [
        styles.tab,
        { minHeight: height },
        width ? { width } : styles.even,
        isChosen && styles.chosen,
      ]}
      renderTab={({ title }, isChosen) => (
        <Text
          preset="App/Body/14 - Semi Bold"
          color={isChosen ? colors.baseWhite : colors.text.disabled}
          text={title}
        />
      )}
    />
  )
}

/**
 * `tabs` grows to the full row: that gives `even` tabs a width to share and lets tabs of fixed
 * width stand centred.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  tabs: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 15, paddingVertical: 8 },
  tab: { ...commonStyle.center, borderRadius: 20 },
  even: { flex: 1 },
  chosen: { backgroundColor: colors.blue },
})
