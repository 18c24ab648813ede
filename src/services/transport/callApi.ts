import { Platform } from 'react-native'
import { sendForm } from '@/core/device/media/sendFromDisk'
import { inOneStay } from '@/core/forget'
import { isOurService, mayHaveToken, standardForm } from '@/core/hosts'
import { inTime } from '@/core/load/inTime'
import { type ApiResult, failureTexts, noRecord, ServiceFailure } from '@/core/load/result'
import { ClearAuthInfo, GetAccessToken } from '../identity/session'
import { dropNullItems } from './dropNullItems'
import { graphqlAddress, graphqlClient, setGraphqlTransport } from './graphql'
import { type Method, setTransport } from './operation'
import { requestKey } from './requestKey'

const noPermission = 'Bạn không có quyền truy cập trang này'
const refused = (message = noPermission) => ({ error: true as const, message, status: 403 })

type Wanted = {
  url: string
  method?: string
  headers?: Record<string, string>
  body?: BodyInit
  signal?: AbortSignal
  /** Adds the request key to the address and compares what the service confirms. */
  withKey?: boolean
  withToken?: boolean
  /** The answer must stay out of the device's cache. */
  isPrivate?: boolean
  /** Uploads and comments: a 403 ends the sign-in record as a 401 does. */
  endsOn403?: boolean
  /** What to do without a record. */
  unsigned?: unknown
  read?: (answer: Response) => Promise<unknown>
}

const logFailure = (answer: Response, url: string) => {
  if (__DEV__ && answer.status !== 200) console.info(`${'-'.repeat(25)}\n❌ ${answer.status} ${url}`)
}

/** Files take their time. The token is asked for before, so that nothing is sent behind a failure that was shown. */
const minutesFor = ({ body }: Wanted) => (body instanceof FormData ? 10 : 1)

/**
 * Sends a request for the signed-in user. Whatever address a caller passes, the key goes only to our services
 * and the token only there and to the identity service.
 */
async function send(wanted: Wanted) {
  const { url, method = 'GET', headers, body, signal, withKey = true, withToken = true, isPrivate } = wanted
  const record = await inOneStay(GetAccessToken())
  if (!record) {
    await ClearAuthInfo()
    return undefined
  }
  const token = record.auth.access_token
  const key = withKey && isOurService(url) ? requestKey(record.userInfo) : ''
  // A caller's header replaces ours however it is written.
  const sent = new Headers(withToken && mayHaveToken(url) ? { Authorization: `Bearer ${token}` } : undefined)
  for (const [name, value] of Object.entries(headers ?? {})) sent.set(name, value)
  // Phones hear only the header; a browser would need the service's permission to send it.
  const isWeb = Platform.OS === 'web'
  if (isPrivate && !isWeb) sent.set('Cache-Control', 'no-store')
  const address = standardForm(url)
  const leaving = new AbortController()
  const leave = () => leaving.abort(signal?.reason)
  if (signal?.aborted) leave()
  signal?.addEventListener('abort', leave)
  const target = key ? `${address}${address.includes('?') ? '&' : '?'}${key}` : address
  const init: RequestInit = {
    method,
    headers: sent,
    body,
    signal: leaving.signal,
    credentials: 'omit',
    ...(isPrivate && isWeb && { cache: 'no-store' }),
  }
  const answer = await (sendForm(target, init) ?? inTime(fetch(target, init), minutesFor(wanted), leave))
  logFailure(answer, url)
  return { answer, token, key, leave }
}

async function answerTo(wanted: Wanted): Promise<unknown> {
  const sent = await send(wanted)
  if (!sent) return wanted.unsigned
  const { answer, token, key, leave } = sent
  const { url, withKey = true, endsOn403, signal, read = response => response.json() } = wanted
  const { status } = answer
  if (status === 401 || (status === 403 && endsOn403)) {
    // A stranger's refusal says nothing about our own sign-in.
    if (isOurService(url)) await ClearAuthInfo(token)
    return undefined
  }
  if (status === 403) return refused()
  if (status === 500) return false
  if (status === 502 || status === 504) throw new ServiceFailure(failureTexts.usual, status)
  const confirmed = withKey && answer.headers.get('X-Quorvane-Mobile-HID')
  if (confirmed && confirmed !== key) return refused(`${noPermission} (${key}:${confirmed})`)
  const body = await inTime(read(answer), minutesFor(wanted), leave).catch((caught: Error) => {
    const isUnreadable = caught.name === 'SyntaxError'
    // A proxy that refuses does so in words of its own.
    if (isUnreadable && !answer.ok) return undefined
    // Where the connection breaks off within the answer, each phone says so differently.
    throw isUnreadable || signal?.aborted ? caught : new Error('network', { cause: caught })
  })
  if (answer.ok) return body
  // A gateway or a failed validation answers without `error`, or with a bare text; that must not pass for a success.
  const said: { error?: unknown } | null = typeof body === 'object' ? body : null
  return { ...said, error: said?.error || true, ...(status > 500 && { status }) }
}

/** The one road to the services: sends, and turns the outcome into what all callers rely on. */
export const request = (wanted: Wanted) => inOneStay(answerTo(wanted))

const json = { Accept: 'application/json', 'Content-Type': 'application/json' }
const jsonBody = (body: unknown) => (body ? JSON.stringify(body) : undefined)

/** JSON there and back, with whatever else a caller wants of the request. */
export const callJson = (url: string, method?: string, body?: unknown, { headers, ...more }: Partial<Wanted> = {}) =>
  request({
    url,
    method,
    headers: { ...json, ...headers },
    body: jsonBody(body),
    unsigned: noRecord,
    read: async answer => dropNullItems(await answer.json()),
    ...more,
  }) as Promise<ApiResult<object>>

export const CallApi = (url: string, method?: string, body?: unknown) => callJson(url, method, body)

/** `CallApi` that the caller can cancel. */
export const CallApiAbort = (url: string, method?: string, body?: unknown, signal?: AbortSignal) =>
  callJson(url, method, body, { signal })

/** For answers that are plain text. No header goes along, not even the token. */
export const CallApiString = (url: string, method?: string, body?: unknown) =>
  request({ url, method, body: jsonBody(body), withToken: false, unsigned: noRecord, read: answer => answer.text() })

/** A multipart form; the platform itself writes the header, with the boundary in it. */
export const PostFormAPI = (url: string, form: FormData, signal?: AbortSignal) =>
  request({ url, method: 'POST', body: form, signal, withKey: false, endsOn403: true }) as Promise<ApiResult<unknown>>

export const CallApiComment = (url: string, _method: string, body: unknown) =>
  request({
    url,
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
    withKey: false,
    endsOn403: true,
  }) as Promise<ApiResult<unknown>>

/** The raw response, whatever its status: for files. */
export const GetFileCallApi = async (url: string) =>
  (await inOneStay(send({ url, headers: json, withKey: false })))?.answer

/** The separate service family under `apiHostNexo`, which has tokens of its own. */
export async function CallApiNexo(url: string, token: string, method: string = 'GET', body?: unknown) {
  const answer = await fetch(url, {
    method,
    headers: { ...json, AccessToken: token },
    body: jsonBody(body),
    credentials: 'omit',
  })
  logFailure(answer, url)
  return answer.json()
}

/** Lets the declared operations reach the network. */
export function connectServices() {
  setTransport((url, method: Method, body, isPrivate) => callJson(url, method, body, { isPrivate }))
  setGraphqlTransport((url, body) => callJson(url, 'POST', body, { withKey: false }))
}
connectServices()

/** A GraphQL client that raises the service's errors. */
export const GetClientHQL = (uri: string) => graphqlClient(uri)
/** A GraphQL client that gives the service's errors beside the data. */
export const GetGraphQlNoCache = (uri: string) => graphqlClient(uri, false)
/** The client on which screens run the requests of `GraphQLQuery`. */
export const sharedGraphqlClient = GetGraphQlNoCache(graphqlAddress())
