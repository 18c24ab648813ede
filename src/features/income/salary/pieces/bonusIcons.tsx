import { StyleSheet, View } from 'react-native'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { commonStyle } from '@/kit/tokens'
import { ETypeIconBonus } from '@/services/hr/salary'

export const BONUS_ICONS_COLOR = [
  { iconColor: '#2979FF', backgroundColor: '#EAF2FF' },
  { iconColor: '#FF9500', backgroundColor: '#FFEFCE' },
  { iconColor: '#7569BB', backgroundColor: '#F1EEFF' },
  { iconColor: '#30C894', backgroundColor: '#EAFAF4' },
  { iconColor: '#FC625D', backgroundColor: '#FFDFDE' },
  { iconColor: '#00B8E2', backgroundColor: '#CFF6FF' },
]

/** How the bonus kind at that place of the company's list looks. */
export function bonusLook(typeIcon: string, index: number) {
  const { iconColor, backgroundColor } = BONUS_ICONS_COLOR[index % BONUS_ICONS_COLOR.length]!
  return { typeIcon, colorIcon: iconColor, bgColorIcon: backgroundColor }
}
export type BonusLook = ReturnType<typeof bonusLook>

const icons = new Map<string, typeof Svg_v2.Icon_bonus_trophy>([
  [ETypeIconBonus.trophy, Svg_v2.Icon_bonus_trophy],
  [ETypeIconBonus.star, Svg_v2.Icon_bonus_star],
  [ETypeIconBonus.metal, Svg_v2.Icon_bonus_metal],
  [ETypeIconBonus.gameStructure, Svg_v2.Icon_game_structure],
  [ETypeIconBonus.award, Svg_v2.Icon_bonus_award],
  [ETypeIconBonus.awardAlt, Svg_v2.Icon_bonus_award_alt],
])

export const getBonusIcons = (color: string, kind: string) => (icons.get(kind) ?? Svg_v2.Icon_bonus_trophy)(color)

export const BonusBadge = ({ typeIcon, colorIcon, bgColorIcon }: BonusLook) => (
  <View style={[styles.badge, { backgroundColor: bgColorIcon }]}>{getBonusIcons(colorIcon, typeIcon)}</View>
)

const styles = StyleSheet.create({ badge: { ...commonStyle.center, width: 40, height: 40, borderRadius: 12 } })
