import { navigation } from '@/navigation/navigate'
import type { Operation } from '@/services/transport/operation'
import { answerRequest } from '../sandbox'
import { onFresh } from '../sandbox/collection'
import { rootField } from '../sandbox/graphql'
import { isAnsweredBy, unanswered } from '../sandbox/service'
import { isOnDevice, readOnDevice } from './blobs'

/** A declared operation: `VelmoraHr.getColleague`, `VelmoraTask.getTaskById`. */
type Declared = Pick<Operation, 'method' | 'service' | 'path'> | { root: string }
/** `front` is the key of the screen that was in front at the time. */
type Sent = { request: Request; body: string; front?: string }

/** What the application has asked since its screen opened. */
export const sent: Sent[] = []

afterEach(() => {
  const missing = [...new Set(unanswered.splice(0))]
  if (missing.length) throw new Error(`The sandbox has no answer for ${missing.join(', ')}`)
})

const isFor = (operation: Declared, { request, body }: Sent) =>
  'root' in operation
    ? request.url.includes('/graphql') && rootField(JSON.parse(body).query) === operation.root
    : isAnsweredBy(operation, request)

export const timesAsked = (operation: Declared) => sent.filter(one => isFor(operation, one)).length

/** What happens to the next request for an operation. Without an answer of its own the sandbox gives it. */
const mishaps: { operation: Declared; happen: (request: Request) => Promise<Response | undefined> }[] = []
onFresh(() => mishaps.splice(0))

/** The connection breaks on the next request for that operation. The one after it goes through. */
export function failNext(operation: Declared) {
  mishaps.push({ operation, happen: () => Promise.reject(new TypeError('Failed to fetch')) })
}

/** The service does what the next request for that operation asks, but its answer never arrives. */
export function loseNext(operation: Declared) {
  const happen = async (request: Request) => {
    await counted(answerRequest(request))
    throw new TypeError('Failed to fetch')
  }
  mishaps.push({ operation, happen })
}

/** The service says no to the next request for that operation, in these words. */
export function refuseNext(operation: Declared, message: string) {
  const refusal = 'root' in operation ? { data: null, errors: [{ message }] } : { error: true, message }
  mishaps.push({ operation, happen: async () => Response.json(refusal) })
}

/** The next request for that operation waits until the function that this gives is called. */
export function holdRequest(operation: Declared) {
  const { promise, resolve } = Promise.withResolvers<undefined>()
  mishaps.push({ operation, happen: () => promise })
  return () => resolve(undefined)
}

let underWay = 0
/** A request that a test holds back doesn't count. */
export const isAsking = () => underWay > 0

async function counted<Value>(work: Promise<Value>) {
  underWay++
  try {
    return await work
  } finally {
    underWay--
  }
}

/** Stands where the network would. */
export async function ask(request: Request) {
  if (isOnDevice(request.url)) return readOnDevice(request.url)
  const front = navigation.isReady() ? navigation.getRootState()?.routes.at(-1)?.key : undefined
  const one = { request, front, body: request.body ? await counted(request.clone().text()) : '' }
  sent.push(one)
  const index = mishaps.findIndex(({ operation }) => isFor(operation, one))
  const own = index < 0 ? undefined : await mishaps.splice(index, 1)[0]!.happen(request)
  // What was given up on its way never arrives.
  request.signal.throwIfAborted()
  return own ?? counted(answerRequest(request))
}
