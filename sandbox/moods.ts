import { onFresh } from './collection.ts'
import { withGaps, withoutOwnFields } from './gaps.ts'
import { rootField } from './graphql.ts'
import { service } from './service.ts'

/** Thrown in place of an answer: whoever carries the answers breaks the connection. */
export class ConnectionLost extends TypeError {
  constructor() {
    super('Failed to fetch')
  }
}

/** The same answer from a company that has nothing yet. */
const emptied = (value: unknown): unknown => {
  if (Array.isArray(value)) return []
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [name, /total/i.test(name) ? 0 : emptied(inner)]),
  )
}

const wait = (milliseconds: number) => new Promise(done => setTimeout(done, milliseconds))
const usual = async (request: Request) => service.fetch(request)

/** The usual answer, changed on its way. */
async function altered(request: Request, change: (answer: unknown) => unknown) {
  const answer = await usual(request)
  if (!answer.headers.get('Content-Type')?.includes('json')) return answer
  return Response.json(change(await answer.json()), { status: answer.status, headers: answer.headers })
}

const moods = {
  usual,
  empty: request => altered(request, emptied),
  sparse: (request, { seed }) => altered(request, answer => withGaps(answer, isGraphql(request), seed, null)),
  bare: (request, { seed }) => altered(request, answer => withGaps(answer, isGraphql(request), seed, undefined)),
  'own fields left out': (request, { place }) =>
    altered(request, answer => withoutOwnFields(answer, isGraphql(request), place)),
  refused: async () =>
    Response.json({ error: true, message: 'Bạn không có quyền truy cập trang này' }, { status: 403 }),
  'server error': async () => Response.json({ message: 'internal error' }, { status: 500 }),
  'not JSON': async () => new Response('<html>Bảo trì hệ thống</html>', { headers: { 'Content-Type': 'text/html' } }),
  async slow(request) {
    await wait(8000)
    return usual(request)
  },
  async 'connection lost'() {
    throw new ConnectionLost()
  },
  'signed out': async () => Response.json({ message: 'unauthorized' }, { status: 401 }),
} satisfies Record<string, (request: Request, given: { place: string; seed: string }) => Promise<Response>>

type MoodName = keyof typeof moods
/** `sparse` and `bare` leave out other fields for each number: "sparse 12". */
export type Mood = MoodName | `${'sparse' | 'bare'} ${number}`
export const moodNames = Object.keys(moods) as MoodName[]

/** A mood's name and its number. */
const partsOf = (mood: string) => {
  const [, name = '', seed = ''] = /^(.*?) ?(\d*)$/.exec(mood) ?? []
  return name in moods ? { name: name as MoodName, seed } : undefined
}
export const isMood = (mood: string): mood is Mood => !!partsOf(mood)

const chosen = new Map<string, Mood>()
onFresh(() => chosen.clear())

/**
 * How the services answer from now on. `where` is the address of one operation ("hr/employee/getColleague",
 * "tasks/graphql/getTaskById") or its beginning; without it the mood holds for all services but the identity service.
 */
export const setMood = (mood: Mood, where = '') => {
  if (mood === 'usual') chosen.delete(where)
  else chosen.set(where, mood)
}

/** By the beginning of an address; the empty one stands for all. */
export const moodsInForce = (): ReadonlyMap<string, Mood> => chosen

const isGraphql = ({ url }: Request) => new URL(url).pathname.endsWith('/graphql')

/** "hr/employee/getColleague", "tasks/graphql/getTaskById" */
const placeOf = async (request: Request) => {
  const url = new URL(request.url)
  const field = isGraphql(request) ? `/${rootField(await request.clone().text())}` : ''
  return `${url.hostname.split('.')[0]}${url.pathname.replace(/^\/(api|call)/, '')}${field}`
}

/** A request may also bring its own mood. */
const moodFor = (request: Request, place: string): Mood => {
  const [host] = place.split('/')
  const own = request.headers.get('X-Sandbox-Mood')
  if (own && isMood(own) && host !== 'accounts') return own
  const named = [...chosen].find(([where]) => where && place.startsWith(where))
  return named?.[1] ?? (host === 'accounts' || host === 'sandbox' ? 'usual' : (chosen.get('') ?? 'usual'))
}

/** Lets a browser read even the answers of bad moods, which come from no service. */
const readable = (request: Request, answer: Response) => {
  const origin = request.headers.get('Origin')
  if (!origin || answer.headers.has('Access-Control-Allow-Origin')) return answer
  const headers = new Headers(answer.headers)
  headers.set('Access-Control-Allow-Origin', origin)
  return new Response(answer.body, { status: answer.status, headers })
}

/** Every request to the company's services, answered in the mood of the moment. */
export const answerRequest = async (request: Request): Promise<Response> => {
  if (request.method === 'OPTIONS') return usual(request)
  const place = await placeOf(request)
  const { name, seed } = partsOf(moodFor(request, place))!
  return readable(request, await moods[name](request, { place, seed }))
}
