import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Pressable, type PressableProps } from '../buttons/Pressable'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

export type SegmentedTab<Key> = Pick<PressableProps, 'aria-label' | 'testID' | 'disabled'> & {
  key: Key
  title: string
  /** Something waits there. */
  hasDot?: boolean
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

type SegmentedBarProps<Key> = {
  tabs: readonly SegmentedTab<Key>[]
  value?: Key
  /** Also for the tab that is chosen already. */
  onChange: (key: Key, index: number) => void
  /** Lines between neighbours of which neither is chosen. */
  hasSeparators?: boolean
  style?: StyleProp<ViewStyle>
}

/** A few views of one thing, in equal parts of a pill: `<SegmentedBar tabs={tabs} value={tab} onChange={setTab} />`. */
export function SegmentedBar<Key extends string | number>({
  tabs,
  value,
  onChange,
  hasSeparators,
  style,
}: SegmentedBarProps<Key>) {
  const chosen = tabs.findIndex(({ key }) => key === value)
  return (
    <View style={[styles.track, style]}>
      {tabs.map(({ key, title, hasDot, style, textStyle, ...rest }, index) => {
        const isChosen = index === chosen
        const hasLine = hasSeparators && !isChosen && index !== chosen - 1 && index < tabs.length - 1
        return (
          <Pressable
            key={key}
            {...rest}
            {...stateOf(isChosen)}
            onPress={() => onChange(key, index)}
            style={[styles.tab, isChosen && styles.chosen, style]}
          >
            <Text
              preset={isChosen ? 'App/Body/14 - Semi Bold' : 'App/Body/14 - Regular'}
              color={isChosen ? colors.text.primary : colors.text.tertiary}
              style={[styles.title, textStyle]}
              text={title}
            />
            {hasDot && <View style={styles.dot} />}
            {hasLine && <View role="separator" style={styles.line} />}
          </Pressable>
        )
      })}
    </View>
  )
}

/** In a browser a button can't be "selected". */
const stateOf = (isChosen: boolean) =>
  Platform.OS === 'web' ? { 'aria-pressed': isChosen } : { 'aria-selected': isChosen }

const styles = StyleSheet.create({
  track: { flexDirection: 'row', minHeight: 36, padding: 2, borderRadius: 18, backgroundColor: '#47546712' },
  tab: { ...commonStyle.center, flexDirection: 'row', flex: 1, padding: 4, borderRadius: 18 },
  chosen: { backgroundColor: colors.baseWhite },
  title: { flexShrink: 1, textAlign: 'center' },
  dot: { width: 6, height: 6, marginLeft: 4, marginTop: -8, borderRadius: 3, backgroundColor: colors.red70 },
  line: { position: 'absolute', top: 6, bottom: 6, right: -1, width: 2, backgroundColor: colors.separator.nonOpaque },
})
