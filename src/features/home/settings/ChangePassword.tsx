import { identityOrigin } from '@/core/hosts'
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { WebPage } from '@/kit/page/WebPage'
import { LoadView } from '@/kit/states/LoadView'
import { GetAccessToken } from '@/services/identity/session'

/** The identity service's own page, which knows its reader by the access token. */
export default function ChangePassword() {
  const token = useLoad(async () => {
    const record = await GetAccessToken()
    return record ? { data: record.auth.access_token } : undefined
  }, [])
  return (
    <Screen title="Đổi mật khẩu" isWhite>
      <LoadView load={token}>
        {access_token => (
          <WebPage address={`${identityOrigin()}/Account/ChangePassword`} fields={{ access_token }} isPrivate />
        )}
      </LoadView>
    </Screen>
  )
}
