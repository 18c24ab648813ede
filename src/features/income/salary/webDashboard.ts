import { originOf } from '@/core/hosts'
import { settings } from '@/core/settings'

/** The service's main site. The page leads here when its reader has finished. */
export const home = `${originOf(settings.apiHost)}/`

export function asksToClose(message: string) {
  try {
    return !!JSON.parse(message)?.isBack
  } catch {
    return false
  }
}

/** The address for the system's browser, whose history must never hold the token, under whatever name. */
export function withoutToken(address: string, token: string) {
  const bare = address.replace(/([?&#])access_token=[^&#]*&?/gi, '$1').replace(/[?&#]$/, '')
  return [token, encodeURIComponent(token)].reduce((text, secret) => text.replaceAll(secret, ''), bare)
}
