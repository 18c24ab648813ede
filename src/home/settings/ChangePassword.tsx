import { useEffect, useState } from 'react'
import { identityOrigin } from '../../core/hosts'
import { Screen } from '../../kit/Screen'
import { GetAccessToken } from '../../services/session'
import { PostedPage } from './PostedPage'

/** The identity service's own page. The token goes there in a form: addresses end up in histories and logs. */
export default function ChangePassword() {
  const [access_token, setToken] = useState<string>()
  useEffect(() => {
    GetAccessToken().then(record => setToken(record?.auth.access_token))
  }, [])
  return (
    <Screen title="Đổi mật khẩu" isWhite>
      {access_token && <PostedPage address={`${identityOrigin()}/Account/ChangePassword`} fields={{ access_token }} />}
    </Screen>
  )
}
