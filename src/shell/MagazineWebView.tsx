import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { originOf } from '@/core/hosts'
import { settings } from '@/core/settings'
import { WebPage } from '@/kit/page/WebPage'
import { BusyPage } from '@/kit/states/BusyPage'
import { colors } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { addToken } from '@/navigation/withToken'

/** The service's main site. The magazine leads here when its reader has finished. */
const home = `${originOf(settings.apiHost)}/`

const leaveAtHome = (address: string) => {
  if (address === home) goBack()
}

/** The magazine knows its reader by the access token. */
export default function MagazineWebView({ route }: ScreenProps<'MagazineWebview'>) {
  const { link = `${home}lifestyle` } = route.params ?? {}
  const { top } = useInsets()
  const [address, setAddress] = useState<string>()
  useEffect(() => {
    let isWanted = true
    Promise.resolve(link.startsWith(home) ? addToken(link) : link).then(found => isWanted && setAddress(found))
    return () => {
      isWanted = false
    }
  }, [link])
  if (!address) return <BusyPage onBack={goBack} />
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: colors.background.primary }}>
      <WebPage address={address} isPrivate onOpen={leaveAtHome} onBack={goBack} />
    </View>
  )
}
