import { redirectUri } from '../core/device/signInPage'
import { identityOrigin } from '../core/hosts'
import { settings } from '../core/settings'
import type { TokenSet, UserInfo } from './authInfo'

const endpoint = (name: string) => `${identityOrigin()}/connect/${name}`
const client = () => ({ client_id: settings.clientId, client_secret: settings.clientSecret })

/**
 * A new token set for a refresh token; nothing when the identity service refuses it for good (400). Anything
 * else is thrown.
 */
export async function refreshToken(refresh_token: string): Promise<Partial<TokenSet> | null> {
  const answer = await fetch(endpoint('token'), {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({ grant_type: 'refresh_token', ...client(), refresh_token }).toString(),
  })
  if (answer.status === 400) return null
  if (answer.status !== 200) throw new Error(`Error When Refresh Token Status ${answer.status}`)
  if (__DEV__) console.info('refresh token sucess')
  return answer.json()
}

/** The token set for a code that the sign-in page gave; nothing when the identity service refuses it. */
export async function exchangeCode(code: string): Promise<Partial<TokenSet> | null> {
  const body = new FormData()
  const fields = { grant_type: 'authorization_code', ...client(), code, redirect_uri: redirectUri }
  for (const [name, value] of Object.entries(fields)) body.append(name, value)
  const answer = await fetch(endpoint('token'), { method: 'POST', body })
  return answer.status === 200 ? answer.json() : null
}

/** Whose access token it is: 401 for a refused one, an empty record when nothing could be read. */
export async function __getUserInfo(access_token: string): Promise<Partial<UserInfo> | 401> {
  const json = 'application/json'
  try {
    const answer = await fetch(endpoint('userinfo'), {
      headers: { Accept: json, 'Content-Type': json, Authorization: `Bearer ${access_token}` },
    })
    return answer.status === 401 ? 401 : ((await answer.json()) ?? {})
  } catch {
    return {}
  }
}
