/*
 * Draws the bar that switches the announcement list between its three tabs. It keeps no state of
 * its own: the chosen tab comes in as `value` and a press goes out through `onChange`, so the blue
 * mark moves only when the parent passes a new value. The order of `tabs` is the order on the
 * screen.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { AnnouncementTab } from '@/services/ic/announcement'

/**
 * The list screen also asks for one count per entry here, so a tab added to this array is counted
 * too.
 */
export const tabs = [
  { key: AnnouncementTab.notYetActivated, title: 'Sắp hiệu lực' },
  { key: AnnouncementTab.activating, title: 'Đang hiệu lực' },
  { key: AnnouncementTab.notYetRead, title: 'Chưa đọc' },
]

/**
 * `counts` has two empty forms: `{}` gives “Chưa đọc (0)”, undefined gives plain “Chưa đọc”.
 */
type AnnouncementTabsProps = {
  value: AnnouncementTab
  onChange: (tab: AnnouncementTab) => void
  /** Without them the labels stand alone. */
  counts?: Partial<Record<AnnouncementTab, number>>
  disabled: boolean
}

/** Three equal tabs, which with their counts are all in sight on the narrowest phone. */
export const AnnouncementTabs = ({ value, onChange, counts, disabled }: AnnouncementTabsProps) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map(({ key, title }) => (
      <Pressable
        key={key}
        role="tab"
        aria-selected={key === value}
        disabled={disabled}
        onPress={() => onChange(key)}
        style={styles.tab}
      >
        <Text
          preset="App/Caption/12 - Semi Bold"
          color={key === value ? colors.blue : colors.text.tertiary}
          style={styles.title}
          text={counts ? `${title} (${counts[key] ?? 0})` : title}
        />
        {key === value && <View style={styles.mark} />}
      </Pressable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  tab: { ...commonStyle.center, flex: 1, minHeight: 46 },
  title: { textAlign: 'center' },
  mark: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 3, backgroundColor: colors.blue },
})
