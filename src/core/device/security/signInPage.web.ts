import type { Outcome, SignInRequest } from './signInPage'

export const redirectUri = () => location.origin

const stateKey = 'signInState'
const entriesKey = 'entriesBeforeSignIn'
const windowMark = 'window.'
const channelName = 'signIn'

const addressOf = ({ endpoint, clientId, scopes }: SignInRequest, state: string) =>
  `${endpoint}?${new URLSearchParams({
    client_id: clientId,
    redirect_uri: redirectUri(),
    response_type: 'code',
    scope: scopes.join(' '),
    state,
    prompt: 'login',
    hidden: 'register',
  })}`

const outcomeOf = (params: URLSearchParams, expected: string | null): Outcome => {
  const code = params.get('code')
  if (params.get('error') === 'access_denied') return { type: 'cancel' }
  return code && expected && params.get('state') === expected ? { type: 'success', code } : { type: 'error' }
}

/** The first sign-in goes by redirect in the same tab. */
export function openSignInPage(request: SignInRequest): Promise<Outcome> {
  const state = crypto.randomUUID()
  sessionStorage.setItem(stateKey, state)
  // A new entry drops those ahead, so that the length tells how many pages lie before the application's own.
  history.pushState(null, '')
  sessionStorage.setItem(entriesKey, String(history.length - 2))
  location.replace(addressOf(request, state))
  // "Back" may revive this page as it was: that is a cancel.
  return new Promise(done => addEventListener('pageshow', () => done({ type: 'cancel' }), { once: true }))
}

/** Over an open screen: a window of its own, whose return page hands the code over. */
export function openSignInWindow(request: SignInRequest): Promise<Outcome> {
  const state = windowMark + crypto.randomUUID()
  if (!window.open(addressOf(request, state), 'signIn', 'popup,width=430,height=760')) {
    return Promise.resolve({ type: 'error' })
  }
  return new Promise(done => {
    const channel = new BroadcastChannel(channelName)
    const end = (outcome: Outcome) => {
      channel.close()
      removeEventListener('focus', cameBack)
      done(outcome)
    }
    channel.onmessage = ({ data }) => end(outcomeOf(new URLSearchParams(String(data)), state))
    // Whoever looks at this window again without a code has given up. Asking the other window whether it is
    // closed doesn't help: some sign-in pages cut that connection.
    const cameBack = () => setTimeout(() => end({ type: 'cancel' }), 1000)
    addEventListener('focus', cameBack)
  })
}

const returned = new URLSearchParams(location.search)
export const isSignInWindow = !!returned.get('state')?.startsWith(windowMark)

function takeOutcome(): Outcome | undefined {
  if (!returned.get('state')) return undefined
  if (isSignInWindow) {
    new BroadcastChannel(channelName).postMessage(returned.toString())
    window.close()
    return undefined
  }
  const outcome = outcomeOf(returned, sessionStorage.getItem(stateKey))
  sessionStorage.removeItem(stateKey)
  // For the back button: how far it is, past the sign-in pages, to where the user was before; 0 for nowhere.
  const before = Number(sessionStorage.getItem(entriesKey))
  sessionStorage.removeItem(entriesKey)
  history.replaceState({ stepsOut: before && history.length - before }, '', location.pathname)
  return outcome
}
export const returnedOutcome = takeOutcome()

/** A browser's sign-in page always leads to a page that takes the code itself. */
export const onLateCode = (_listener: (code: string) => void) => () => {}

export async function openSignOutPage(page: string) {
  location.assign(page)
}
