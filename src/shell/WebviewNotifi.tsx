import { settings } from '@/core/settings'
import { Screen } from '@/kit/page/Screen'
import { WebPage } from '@/kit/page/WebPage'
import type { ScreenProps } from '@/navigation/routes'

type WebviewNotifiProps = Partial<ScreenProps<'WebviewNotifi'>> & { link?: string }

/** Any page that another screen names. */
export default function WebviewNotifi({ route, link = route?.params?.link }: WebviewNotifiProps) {
  return (
    <Screen>
      <WebPage address={link || settings.homePage} />
    </Screen>
  )
}
