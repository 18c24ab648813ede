import { useState } from 'react'
import { Platform } from 'react-native'
import { mayHaveToken, standardForm, strangeHost } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import { settings } from '@/core/settings'
import { Screen } from '@/kit/page/Screen'
import type { WebFrameProps } from '@/kit/page/WebFrame'
import { WebPage } from '@/kit/page/WebPage'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { withoutToken } from '@/navigation/withToken'
import { GetAccessToken } from '@/services/identity/session'

type WebviewNotifiProps = Partial<ScreenProps<'WebviewNotifi'>> & { link?: string }

/** Any page that another screen names. Its title says whose it is, unless it's ours. */
export default function WebviewNotifi({ route, link = route?.params?.link }: WebviewNotifiProps) {
  const address = standardForm(link || settings.homePage)
  const [opened, setOpened] = useState(address)
  // In a browser the page itself says where it is, which anybody's page could.
  const onOpen = Platform.OS === 'web' ? undefined : setOpened
  return (
    <Screen title={strangeHost(onOpen ? opened : address)}>
      {route?.params?.isForReader && mayHaveToken(address) ? (
        <ReadersPage address={withoutToken(address)} onOpen={onOpen} />
      ) : (
        <WebPage address={address} onOpen={onOpen} />
      )}
    </Screen>
  )
}

function ReadersPage(page: Pick<WebFrameProps, 'address' | 'onOpen'>) {
  const headers = useLoad(async () => {
    const signedIn = await GetAccessToken()
    return signedIn ? { data: { Authorization: `Bearer ${signedIn.auth.access_token}` } } : undefined
  }, [page.address])
  return <LoadView load={headers}>{headers => <WebPage {...page} headers={headers} />}</LoadView>
}
