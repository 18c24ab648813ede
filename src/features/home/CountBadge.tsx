import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

type CountBadgeProps = { count: number; style?: StyleProp<ViewStyle> }

const shown = (count: number) => (count > 99 ? '99+' : String(count))

/** What a screen reader says for the badge. */
export const countLabel = (count: number) => `${shown(count)} mục mới`

/** How many wait, as a red pill on the corner of an icon; nothing when none do. */
export const CountBadge = ({ count, style }: CountBadgeProps) =>
  count > 0 && (
    <View style={[styles.pill, style]}>
      <Text
        preset="App/Caption/10 - Semi Bold"
        color={colors.baseWhite}
        aria-label={countLabel(count)}
        text={shown(count)}
      />
    </View>
  )

const styles = StyleSheet.create({
  pill: {
    minWidth: 24,
    alignItems: 'center',
    paddingHorizontal: 5,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: colors.baseWhite,
    backgroundColor: colors.red70,
  },
})
