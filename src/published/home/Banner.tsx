import { View } from 'react-native'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { commonStyle } from '@/kit/tokens'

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
