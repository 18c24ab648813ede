import { StyleSheet } from 'react-native'
import { colors, commonStyle, dimensions, topShadow } from '@/kit/tokens'

/** In a strip of several, the next card shows at the edge. */
export const stripCardWidth = dimensions.width_30 - 45

export const cardLook = StyleSheet.create({
  card: { borderRadius: 10, backgroundColor: colors.baseWhite, ...topShadow.sm },
  /** A card without a width stands in a list from top to bottom. */
  listed: { marginHorizontal: 15, marginBottom: 12 },
  body: { flexGrow: 1, gap: 6, padding: 15 },
  foot: { paddingHorizontal: 15, paddingBottom: 15 },
  line: { ...commonStyle.rowCenter, gap: 6 },
  ends: { ...commonStyle.flexRowCenterBetween, gap: 8 },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '500' },
  title: { fontSize: 18, lineHeight: 27, fontWeight: '500' },
  fact: { flexShrink: 1, color: colors.labels.tertiary },
  note: { ...commonStyle.caption_12_Regular, flexShrink: 1, color: colors.labels.tertiary },
})

export const cardOf = (width?: number) => [cardLook.card, width ? { width } : cardLook.listed]
