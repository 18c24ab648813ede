import AppConfig from '../core/config'
import { redirectUri } from '../core/device/signInPage'
import { identityOrigin } from '../core/hosts'
import { settings } from '../core/settings'
import type { AuthInfo, TokenSet, UserInfo } from '../services/authInfo'
import { SetAuthInfo } from '../services/session'

export const signInRequest = () => ({
  endpoint: `${identityOrigin()}/connect/authorize`,
  clientId: settings.clientId,
  scopes: AppConfig.scopes,
})

/** Thrown with the text to show. */
export class SignInFailure extends Error {}

const isRefused = ({ status }: Response) => status === 401 || status === 403

/** Exchanges the code that the sign-in page gave for a token set. */
export async function getToken(code: string): Promise<TokenSet> {
  let answer: Response
  let tokens: TokenSet | undefined
  try {
    answer = await fetch(`${identityOrigin()}/connect/token`, {
      method: 'POST',
      headers: { Accept: '*/*', 'Content-Type': 'application/x-www-form-urlencoded' },
      body: new URLSearchParams({
        client_id: settings.clientId,
        client_secret: settings.clientSecret,
        grant_type: 'authorization_code',
        redirect_uri: redirectUri,
        code,
      }).toString(),
    })
    if (!isRefused(answer)) tokens = await answer.json()
  } catch {
    throw new SignInFailure('Lỗi hệ thống. Vui lòng thử lại!!')
  }
  if (isRefused(answer)) throw new SignInFailure('Lỗi hệ thống. Vui lòng thử lại!')
  if (!tokens?.access_token) throw new SignInFailure('Không tìm thấy dữ liệu đăng nhập')
  return { ...tokens, created_time: Date.now() }
}

/** Completes a token set with its user and keeps both as the sign-in record. */
export async function getAuthInfo(auth: TokenSet): Promise<AuthInfo> {
  const failure = 'Lấy thông tin người dùng không thành công. Vui lòng đăng nhập lại'
  let userInfo: UserInfo | undefined
  try {
    const json = 'application/json'
    const answer = await fetch(`${identityOrigin()}/connect/userinfo`, {
      headers: { Accept: json, 'Content-Type': json, Authorization: `Bearer ${auth.access_token}` },
    })
    userInfo = isRefused(answer) ? undefined : await answer.json()
    if (userInfo?.email && userInfo.sub) {
      const record = { deny: false, auth, userInfo }
      await SetAuthInfo(record)
      return record
    }
  } catch {
    throw new SignInFailure(`${failure}.`)
  }
  throw new SignInFailure(`${failure}!`)
}
