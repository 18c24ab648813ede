import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { openLink } from '@/core/device/links'
import { WebPage } from '@/kit/page/WebPage'
import { BusyPage } from '@/kit/states/BusyPage'
import { colors } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { goBack } from '@/navigation/navigate'
import { addToken } from '@/navigation/withToken'
import { useAppState } from '@/store'
import { asksToClose, home, withoutToken } from './webDashboard'

/** The service's own salary page, which knows its reader by the access token. */
export default function DashboardSalary() {
  const hasToken = useAppState(({ app }) => !!app.authVelmora?.auth?.access_token)
  const { top } = useInsets()
  const [address, setAddress] = useState<string>()
  // Once: a renewed token doesn't load the page anew.
  useEffect(() => {
    if (hasToken) addToken(`${home}dashboard/salary`).then(setAddress)
  }, [hasToken])
  if (!hasToken) return null
  if (!address) return <BusyPage onBack={goBack} />

  const mayOpen = (next: string) => {
    if (next.startsWith(home)) return true
    openLink(withoutToken(next, new URL(address).searchParams.get('access_token') ?? ''))
    return false
  }
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: colors.background.primary }}>
      <WebPage
        address={address}
        isPrivate
        mayOpen={mayOpen}
        onOpen={opened => opened === home && goBack()}
        onMessage={message => asksToClose(message) && goBack()}
        onBack={goBack}
      />
    </View>
  )
}
