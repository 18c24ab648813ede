import { useEffect, useState } from 'react'
import { identityOrigin } from '@/core/hosts'
import { Screen } from '@/kit/page/Screen'
import { WebPage } from '@/kit/page/WebPage'
import { GetAccessToken, GetAuthInfo } from '@/services/identity/session'

/** The identity service's own page, which knows its reader by the access token. */
export default function ChangePassword() {
  const [access_token, setToken] = useState<string>()
  useEffect(() => {
    GetAccessToken()
      .catch(GetAuthInfo)
      .then(record => setToken(record?.auth.access_token))
  }, [])
  return (
    <Screen title="Đổi mật khẩu" isWhite>
      {access_token && (
        <WebPage address={`${identityOrigin()}/Account/ChangePassword`} fields={{ access_token }} isPrivate />
      )}
    </Screen>
  )
}
