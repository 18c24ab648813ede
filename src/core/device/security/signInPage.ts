import { AuthRequest, makeRedirectUri, Prompt } from 'expo-auth-session'
import { addEventListener } from 'expo-linking'
import { openAuthSessionAsync } from 'expo-web-browser'
import { onSystemPage } from '../screen/systemPage'

/** How a visit to the sign-in page ended. */
export type Outcome = { type: 'success'; code: string } | { type: 'cancel' | 'error' }
export type SignInRequest = { endpoint: string; clientId: string; scopes: string[] }

/** The application's own address, to which the identity service sends people back. */
export const redirectUri = () => makeRedirectUri()

/**
 * Opens the sign-in page in the system browser. Android sometimes reports a closed browser although the code has
 * arrived, so the link itself is listened to as well.
 */
export async function openSignInPage({ endpoint, clientId, scopes }: SignInRequest): Promise<Outcome> {
  const returnTo = redirectUri()
  const request = new AuthRequest({
    clientId,
    scopes,
    redirectUri: returnTo,
    usePKCE: false,
    prompt: Prompt.Login,
    extraParams: { hidden: 'register' },
  })
  let arrived: string | undefined
  const listener = addEventListener('url', ({ url }) => {
    const params = new URL(url).searchParams
    if (url.startsWith(returnTo) && params.get('state') === request.state) arrived = params.get('code') ?? undefined
  })
  try {
    const result = await onSystemPage(() => request.promptAsync({ authorizationEndpoint: endpoint }))
    const code = result.type === 'success' ? result.params.code : arrived
    if (code) return { type: 'success', code }
    return { type: result.type === 'error' ? 'error' : 'cancel' }
  } finally {
    listener.remove()
  }
}

/** Over an open screen the phones use the same browser sheet. */
export const openSignInWindow = openSignInPage

/** What the sign-in page brought when it led here by a redirect: only browsers do that. */
export const returnedOutcome: Outcome | undefined = undefined
/** True in a window that was opened for signing in and has handed over what it got. */
export const isSignInWindow = false

/** Opens the identity service's sign-out page until it leads back here or is closed. */
export async function openSignOutPage(page: string) {
  await onSystemPage(() => openAuthSessionAsync(page, redirectUri()))
}
