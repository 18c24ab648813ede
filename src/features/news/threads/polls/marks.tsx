import { View } from 'react-native'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { commonStyle } from '@/kit/tokens'

const disc = (icon: IconName, backgroundColor: string) => () => (
  <View style={{ ...commonStyle.center, width: 24, height: 24, marginBottom: 1, borderRadius: 12, backgroundColor }}>
    <Icon name={icon} size={16} color="#FAFBFC" />
  </View>
)

export const IconTrue = disc('check', '#00B837')
export const IconWrong = disc('x_close', '#F52540')
