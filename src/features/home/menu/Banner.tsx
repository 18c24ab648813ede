/*
 * Draws a row of two fixed pictures and a third that depends on the key.
 */
import { View } from 'react-native'
import { commonStyle } from '@/kit/tokens'
import { Svg_v2 } from '@/widgets/icons/Svg_v2'

/**
 * Any other key gives undefined, for which React draws nothing.
 */
export const GetKeyIcon = (keyApp: string) =>
  keyApp === 'partner_early_salary' ? Svg_v2.icon_banner_partner() : undefined

/** The product and a partner, hand in hand. */
export const Banner = ({ keyApp }: { keyApp: string }) => (
  <View style={commonStyle.flexRowCenterBetween}>
    {Svg_v2.icon_banner_qvn()}
    {Svg_v2.icon_cooperate()}
    {GetKeyIcon(keyApp)}
  </View>
)
