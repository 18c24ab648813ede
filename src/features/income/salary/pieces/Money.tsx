import { Text as Span, type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'

type MoneyProps = { money?: string; isLarge?: boolean; style?: StyleProp<TextStyle> }

/** An amount with its underlined "đ". It must not break, and a large one is large enough for everybody. */
export const Money = ({ money, isLarge, style }: MoneyProps) => (
  <Text maxFontSizeMultiplier={isLarge ? 1.1 : 1.3} style={[mainStyles.money, isLarge && mainStyles.large, style]}>
    {`${money ?? ''} `}
    <Span style={mainStyles.suffix}>đ</Span>
  </Text>
)

export const mainStyles = StyleSheet.create({
  money: { ...commonStyle.evenDigits, fontSize: 16 },
  suffix: { textDecorationLine: 'underline' },
  large: { fontSize: dimensions.scale(32), fontWeight: '500' },
  card: {
    marginHorizontal: 16,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: colors.baseWhite,
  },
  row: { ...commonStyle.rowCenter, minHeight: 52, paddingVertical: 10, gap: 8 },
  lined: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  wide: { flex: 1 },
  end: { alignItems: 'flex-end' },
  label: { fontSize: 16, color: colors.labels.secondary },
  small: { fontSize: 12, color: colors.labels.secondary },
  caption: {
    marginHorizontal: 16,
    marginVertical: 12,
    fontSize: 12,
    color: colors.labels.secondary,
    textTransform: 'uppercase',
  },
})
