import { AuthRequest, makeRedirectUri, Prompt } from 'expo-auth-session'
import { addEventListener, getLinkingURL } from 'expo-linking'
import { openAuthSessionAsync } from 'expo-web-browser'
import { keyValueStore } from '../keyValueStore'
import { onSystemPage } from '../screen/systemPage'

/** How a visit to the sign-in page ended. */
export type Outcome = { type: 'success'; code: string } | { type: 'cancel' | 'error' }
export type SignInRequest = { endpoint: string; clientId: string; scopes: string[] }

/** The application's own address, to which the identity service sends people back. */
export const redirectUri = () => makeRedirectUri()

/** Known beyond this run: the system may end the application while somebody signs in. */
const stateKey = 'signInState'
let isOpen = false
/**
 * A page that outlives the application stays after its work, and Android shows it in place of the next. Only what opens
 * within the application's own task is always new.
 */
let isOldPageLeft = false

/** The code in a link that answers the last visit to the sign-in page. It counts once. */
async function takeCode(url: string | null) {
  if (!url?.startsWith(redirectUri())) return undefined
  const params = new URL(url).searchParams
  const state = params.get('state')
  if (!state || state !== (await keyValueStore.get(stateKey))) return undefined
  await keyValueStore.remove(stateKey)
  return params.get('code')
}

/**
 * Opens the sign-in page in the system browser. Android sometimes reports a closed browser although the code has
 * arrived, so the link itself is listened to as well.
 */
export async function openSignInPage({ endpoint, clientId, scopes }: SignInRequest): Promise<Outcome> {
  const returnTo = redirectUri()
  // Whoever has left the page for the application finds it on Android as it was, with its state, when they try again.
  const unanswered = await keyValueStore.get(stateKey).catch(() => null)
  const request = new AuthRequest({
    clientId,
    scopes,
    redirectUri: returnTo,
    usePKCE: false,
    state: unanswered ?? undefined,
    prompt: Prompt.Login,
    extraParams: { hidden: 'register' },
  })
  let arrived: string | undefined
  const listener = addEventListener('url', ({ url }) => {
    const params = new URL(url).searchParams
    if (url.startsWith(returnTo) && params.get('state') === request.state) arrived = params.get('code') ?? undefined
  })
  isOpen = true
  try {
    await keyValueStore.set(stateKey, request.state).catch(() => {})
    const options = { createTask: !isOldPageLeft }
    const result = await onSystemPage(() => request.promptAsync({ authorizationEndpoint: endpoint }, options))
    if (result.type === 'error' && result.params.state !== request.state) {
      // An old page has answered, or somebody else's link has come. The page of this visit still counts.
      isOldPageLeft = true
      return { type: 'error' }
    }
    const code = result.type === 'success' ? result.params.code : arrived
    if (code || result.type === 'error') await keyValueStore.remove(stateKey).catch(() => {})
    if (code) return { type: 'success', code }
    return { type: result.type === 'error' && result.params.error !== 'access_denied' ? 'error' : 'cancel' }
  } finally {
    isOpen = false
    listener.remove()
  }
}

/** Over an open screen the phones use the same browser sheet. */
export const openSignInWindow = openSignInPage

/**
 * Hands over the code of somebody who looked at the application while the sign-in page was open, and only then went back
 * and finished. Android allows that.
 */
export function onLateCode(listener: (code: string) => void) {
  const take = async (url: string | null) => {
    const code = isOpen ? undefined : await takeCode(url)
    if (code) listener(code)
  }
  const takeIfAny = (url: string | null) => take(url).catch(() => {})
  // `getInitialURL` doesn't know the link with which Android starts an application again that it had ended.
  takeIfAny(getLinkingURL())
  const subscription = addEventListener('url', ({ url }) => takeIfAny(url))
  return () => subscription.remove()
}

/** What the sign-in page brought when it led here by a redirect: only browsers do that. */
export const returnedOutcome: Outcome | undefined = undefined
/** True in a window that was opened for signing in and has handed over what it got. */
export const isSignInWindow = false

/**
 * Opens the identity service's sign-out page until it leads back here or is closed. Within the application's own task
 * Android doesn't keep it for those who leave it, to show it in place of the next sign-in page.
 */
export async function openSignOutPage(page: string) {
  await onSystemPage(() => openAuthSessionAsync(page, redirectUri(), { createTask: false }))
}
