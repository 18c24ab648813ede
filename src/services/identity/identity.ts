import { redirectUri } from '@/core/device/security/signInPage'
import { identityOrigin } from '@/core/hosts'
import { fetchInTime, inTime } from '@/core/load/inTime'
import { ServiceFailure } from '@/core/load/result'
import { settings } from '@/core/settings'
import { base64 } from '../transport/requestKey'
import type { TokenSet, UserInfo } from './authInfo'

const endpoint = (name: string) => `${identityOrigin()}/connect/${name}`

const formHeaders = { Accept: '*/*', 'Content-Type': 'application/x-www-form-urlencoded' }

const ask = (name: string, init: RequestInit) => fetchInTime(endpoint(name), init)
const read = (answer: Response) => inTime(answer.json())

const askForTokens = (fields: Record<string, string>) =>
  ask('token', {
    method: 'POST',
    headers: formHeaders,
    body: new URLSearchParams({
      client_id: settings.clientId,
      client_secret: settings.clientSecret,
      ...fields,
    }).toString(),
  })

/**
 * A new token set for a refresh token; nothing when the identity service refuses it for good (400). Anything
 * else is thrown.
 */
export async function refreshToken(refresh_token: string): Promise<Partial<TokenSet> | null> {
  const answer = await askForTokens({ grant_type: 'refresh_token', refresh_token })
  if (answer.status === 400) return null
  if (answer.status !== 200)
    throw new Error(`Error When Refresh Token Status ${answer.status}`, { cause: answer.status })
  if (__DEV__) console.info('refresh token sucess')
  return read(answer)
}

const isRefused = ({ status }: Response) => status === 401 || status === 403

/** The token set for a code that the sign-in page gave. A failure brings the text to show. */
export async function exchangeCode(code: string): Promise<TokenSet> {
  let answer: Response
  let tokens: TokenSet | undefined
  try {
    answer = await askForTokens({ grant_type: 'authorization_code', redirect_uri: redirectUri(), code })
    if (!isRefused(answer)) tokens = await read(answer)
  } catch {
    throw new ServiceFailure('Lỗi hệ thống. Vui lòng thử lại!!')
  }
  if (isRefused(answer)) throw new ServiceFailure('Lỗi hệ thống. Vui lòng thử lại!')
  if (!tokens?.access_token) throw new ServiceFailure('Không tìm thấy dữ liệu đăng nhập')
  return { ...tokens, created_time: Date.now() }
}

/** Whose access token it is; nothing for a refused one. */
export async function __getUserInfo(access_token: string): Promise<Partial<UserInfo> | undefined> {
  const json = 'application/json'
  const answer = await ask('userinfo', {
    headers: { Accept: json, 'Content-Type': json, Authorization: `Bearer ${access_token}` },
  })
  return isRefused(answer) ? undefined : read(answer)
}

/** OAuth wants the client's id and secret written as in a form, also within the header. */
const formEncoded = (value: string) => new URLSearchParams({ v: value }).toString().slice('v='.length)

/** Hands the tokens back; throws unless the identity service has taken them. */
export async function revokeTokens(auth: TokenSet) {
  const client = base64(`${formEncoded(settings.clientId)}:${formEncoded(settings.clientSecret)}`)
  // In this order a failure leaves the user with an access token that works, and so with a second try.
  for (const kind of ['refresh_token', 'access_token'] as const) {
    const token = auth[kind]
    if (!token) continue
    const answer = await ask('revocation', {
      method: 'POST',
      headers: { ...formHeaders, Authorization: `Basic ${client}` },
      body: new URLSearchParams({ token, token_type_hint: kind }).toString(),
    })
    if (!answer.ok) throw new Error(`The ${kind} was not revoked: ${answer.status}`)
  }
}
