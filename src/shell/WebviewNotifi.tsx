import { View } from 'react-native'
import { settings } from '../core/settings'
import { WebPage } from '../kit/WebPage'
import { goBack } from '../navigation/navigate'
import type { ScreenProps } from '../navigation/routes'
import { HeaderContent } from '../widgets/HeaderContent'

type WebviewNotifiProps = Partial<ScreenProps<'WebviewNotifi'>> & { link?: string }

/** Any page that another screen names. */
export default function WebviewNotifi({ route, link = route?.params?.link }: WebviewNotifiProps) {
  return (
    <View style={{ flex: 1 }}>
      <HeaderContent navigation={{ goBack }} />
      <WebPage address={link || settings.homePage} />
    </View>
  )
}
