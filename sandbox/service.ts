import { Hono } from 'hono'
import { cors } from 'hono/cors'
import type { Operation } from '../src/services/transport/operation.ts'
import { requestKey } from '../src/services/transport/requestKey.ts'
import type { Person } from './company.ts'
import { identityOf, tokens } from './identity/tokens.ts'

/** Forbids fields that the answer's type doesn't have. */
export type Extra<T, U> = U extends readonly (infer V)[]
  ? T extends readonly (infer S)[]
    ? Extra<S, V>[]
    : unknown
  : U extends object
    ? { [K in keyof U]: T extends unknown ? (K extends keyof T ? Extra<T[K], U[K]> : never) : never }
    : unknown

type Env = { Variables: { me: Person } }

const pathOf = (request: Request) => {
  const url = new URL(request.url)
  return `/${url.hostname.split('.')[0]}${url.pathname}`
}

/** All services in one: `http://hr.localhost:4000/api/x` is `/hr/api/x` here. */
export const service = new Hono<Env>({ getPath: pathOf })

service.use(cors({ origin: origin => origin, exposeHeaders: ['X-Quorvane-Mobile-HID'], maxAge: 600 }))

/** Programs ask with a token; pictures, pages and uploads by address stand outside. */
service.use('/:service/:root{api|call}/*', async (c, next) => {
  // Browsers open these files by their address alone.
  if (/^\/ic\/api\/(fileservice\/)?binary\//.test(c.req.path)) return next()
  const isFile = c.req.path.startsWith('/ic/call/im_api/file/')
  const sent = c.req.header('Authorization')?.replace('Bearer ', '')
  const me = tokens.owner(isFile ? (c.req.query('access_token') ?? sent) : sent)
  if (!me) return c.json({ message: 'unauthorized' }, 401)
  c.set('me', me)
  await next()
  const key = /[?&](_hid=[^&]*)/.exec(c.req.url)?.[1]
  if (key) c.header('X-Quorvane-Mobile-HID', requestKey(identityOf(me)))
})

/** What was asked for and has no answer here. A test that causes one fails. */
export const unanswered: string[] = []
export const noAnswer = (what: string) => {
  unanswered.push(what)
  console.warn(`The sandbox has no answer for ${what}`)
}
service.notFound(c => {
  if (/^\/\w+\/(api|call)\//.test(c.req.path)) noAnswer(`${c.req.method} ${c.req.path}`)
  return c.text('404 Not Found', 404)
})

/** Thrown by a handler to refuse: the text reaches the application as the service's message, beside the fields of `cause`. */
export class Refusal extends Error {}

/** The food company has none of the features for stores. */
export function refuseAtFactory({ selectedCompany }: Person) {
  if (selectedCompany === 12) throw new Refusal('Công ty chưa dùng tính năng này.')
}

/** Where the sandbox hears an operation. */
function routeOf({ method, service, path: whole }: Pick<Operation, 'method' | 'service' | 'path'>) {
  const [own = '', query = ''] = whole.split('?')
  const path = `/${service}${own.startsWith('/call/') ? '' : '/api'}${own}`
  // Two operations may share a path and differ in what their query names.
  const named = query.match(/\w+(?==)/g) ?? []
  const pattern = path.replace(/:\w+/g, '[^/]+')
  return { method, path, named, pattern, key: `${method} ${pattern}?${named}` }
}

const routes: ReturnType<typeof routeOf>[] = []

/** Whether that operation's answer is the one that a request gets. */
export function isAnsweredBy(operation: Parameters<typeof routeOf>[0], request: Request) {
  const query = new URL(request.url).searchParams
  const own = routeOf(operation)
  // An operation that takes a form is answered by a route of its own, which isn't among these.
  const first = [...routes, own].find(
    ({ method, pattern, named }) =>
      method === request.method &&
      new RegExp(`^${pattern}$`).test(pathOf(request)) &&
      named.every(name => query.has(name)),
  )
  return first?.key === own.key
}

/** Answers an operation, checked against its declaration: `answer(operations.getX)(({ id }, me) => …)`. */
export const answer =
  <Request, Answer>(operation: Operation<never[], Request, Answer>) =>
  <Given extends Answer>(handler: (request: Request, me: Person) => Given & Extra<Answer, Given>) => {
    const route = routeOf(operation)
    const { method, path, named } = route
    if (routes.some(({ key }) => key === route.key)) throw new Error(`The sandbox answers ${method} ${path} twice`)
    routes.push(route)
    service.on(method, path, async (c, next) => {
      if (named.some(name => c.req.query(name) === undefined)) return next()
      const text = operation.method === 'GET' ? '' : await c.req.text()
      const body = text ? JSON.parse(text) : undefined
      const fields = body && typeof body === 'object' && !Array.isArray(body) ? body : {}
      const request = { ...c.req.query(), ...c.req.param(), ...fields, $body: body }
      try {
        return c.json(handler(request as Request, c.get('me')) as object)
      } catch (refusal) {
        if (!(refusal instanceof Refusal)) throw refusal
        return c.json({ error: true, message: refusal.message, ...(refusal.cause as object) })
      }
    })
  }
