import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type RangeChipProps = { title: string; isChosen: boolean; hasCalendar?: boolean; onPress: () => void }

export const RangeChip = ({ title, isChosen, hasCalendar, onPress }: RangeChipProps) => (
  <Pressable
    {...(Platform.OS === 'web' ? { 'aria-pressed': isChosen } : { 'aria-selected': isChosen })}
    onPress={onPress}
    style={[styles.chip, isChosen && styles.chosen]}
  >
    {hasCalendar && <Svg_v2.IconSalaryCalendar />}
    <Text color={isChosen ? colors.blue : colors.labels.tertiary} style={styles.title} text={title} />
  </Pressable>
)

/** Chips in a white row, with the calendar button at its end. */
export const RangeTabs = ({ children, onCalendar }: { children: ReactNode; onCalendar: () => void }) => (
  <View style={styles.row}>
    <View style={styles.chips}>{children}</View>
    <Pressable aria-label="Chọn thời gian" onPress={onCalendar} style={styles.calendar}>
      <Svg_v2.IconSalaryCalendar />
    </Pressable>
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, paddingLeft: 16, paddingBottom: 4 },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  chip: { ...commonStyle.rowCenter, gap: 4, paddingHorizontal: 12, paddingVertical: 6, borderRadius: 18 },
  chosen: { backgroundColor: '#EAF2FF' },
  title: { fontWeight: '500' },
  calendar: { ...commonStyle.center, width: 50, height: 48 },
})
