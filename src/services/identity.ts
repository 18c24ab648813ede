import { identityOrigin } from '../core/hosts'
import { settings } from '../core/settings'
import type { TokenSet } from './authInfo'

const endpoint = (name: string) => `${identityOrigin()}/connect/${name}`

/**
 * A new token set for a refresh token; nothing when the identity service refuses it for good (400). Anything
 * else is thrown.
 */
export async function refreshToken(refresh_token: string): Promise<Partial<TokenSet> | null> {
  const answer = await fetch(endpoint('token'), {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({
      grant_type: 'refresh_token',
      client_id: settings.clientId,
      client_secret: settings.clientSecret,
      refresh_token,
    }).toString(),
  })
  if (answer.status === 200) return answer.json()
  if (answer.status === 400) return null
  throw new Error(`Error When Refresh Token Status ${answer.status}`)
}
