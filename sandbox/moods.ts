import { onFresh } from './collection.ts'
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

const moods = {
  usual,
  async empty(request: Request) {
    const answer = await usual(request)
    if (!answer.headers.get('Content-Type')?.includes('json')) return answer
    return Response.json(emptied(await answer.json()), { status: answer.status, headers: answer.headers })
  },
  refused: async () =>
    Response.json({ error: true, message: 'Bạn không có quyền truy cập trang này' }, { status: 403 }),
  'server error': async () => Response.json({ message: 'internal error' }, { status: 500 }),
  'not JSON': async () => new Response('<html>Bảo trì hệ thống</html>', { headers: { 'Content-Type': 'text/html' } }),
  async slow(request: Request) {
    await wait(8000)
    return usual(request)
  },
  async 'connection lost'(): Promise<Response> {
    throw new ConnectionLost()
  },
  'signed out': async () => Response.json({ message: 'unauthorized' }, { status: 401 }),
} satisfies Record<string, (request: Request) => Promise<Response>>

export type Mood = keyof typeof moods
export const moodNames = Object.keys(moods) as Mood[]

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

/** A request may also bring its own mood. */
const moodFor = async (request: Request): Promise<Mood> => {
  const url = new URL(request.url)
  const [host] = url.hostname.split('.')
  const field = url.pathname.endsWith('/graphql') ? `/${rootField(await request.clone().text())}` : ''
  const place = `${host}${url.pathname.replace(/^\/(api|call)/, '')}${field}`
  const own = request.headers.get('X-Sandbox-Mood')
  if (own && own in moods && host !== 'accounts') return own as Mood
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
  return readable(request, await moods[await moodFor(request)](request))
}
