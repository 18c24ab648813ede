import { useEffect, useState } from 'react'
import { StatusBar, View } from 'react-native'
import { originOf } from '../core/hosts'
import { joinQuery, SerializeParam } from '../core/query'
import { settings } from '../core/settings'
import { colors } from '../kit/tokens'
import { useInsets } from '../kit/useInsets'
import { WebPage } from '../kit/WebPage'
import { goBack } from '../navigation/navigate'
import type { ScreenProps } from '../navigation/routes'
import { GetAccessToken } from '../services/session'
import { BusyPage } from './BusyPage'

/** The service's main site. The magazine leads here when its reader has finished. */
const home = `${originOf(settings.apiHost)}/`

/** The magazine knows its reader by the access token. No other site may see that. */
export const addressFor = (link: string, access_token?: string) =>
  link.startsWith(home) ? joinQuery(link, SerializeParam({ access_token })) : link

const leaveAtHome = (address: string) => {
  if (address === home) goBack()
}

export default function MagazineWebView({ route }: ScreenProps<'MagazineWebview'>) {
  const { top } = useInsets()
  const [token, setToken] = useState<string>()
  // One token for the whole visit: another one in the address would load the page again.
  useEffect(() => {
    GetAccessToken().then(record => setToken(record?.auth.access_token ?? ''))
  }, [])
  if (token === undefined) return <BusyPage />
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: colors.background.primary }}>
      <StatusBar barStyle="dark-content" />
      <WebPage
        address={addressFor(route.params?.link ?? `${home}lifestyle`, token)}
        isPrivate
        onOpen={leaveAtHome}
        onBack={goBack}
      />
    </View>
  )
}
