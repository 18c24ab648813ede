import { mayHaveToken, standardForm } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import { settings } from '@/core/settings'
import { Screen } from '@/kit/page/Screen'
import { WebPage } from '@/kit/page/WebPage'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { GetAccessToken } from '@/services/identity/session'

type WebviewNotifiProps = Partial<ScreenProps<'WebviewNotifi'>> & { link?: string }

/** Any page that another screen names. */
export default function WebviewNotifi({ route, link = route?.params?.link }: WebviewNotifiProps) {
  const address = link || settings.homePage
  return (
    <Screen>
      {route?.params?.isForReader && mayHaveToken(address) ? (
        <ReadersPage address={standardForm(address)} />
      ) : (
        <WebPage address={address} />
      )}
    </Screen>
  )
}

function ReadersPage({ address }: { address: string }) {
  const headers = useLoad(async () => {
    const signedIn = await GetAccessToken()
    return signedIn ? { data: { Authorization: `Bearer ${signedIn.auth.access_token}` } } : undefined
  }, [address])
  return <LoadView load={headers}>{headers => <WebPage address={address} headers={headers} />}</LoadView>
}
