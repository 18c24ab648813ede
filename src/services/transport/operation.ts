import { serviceOrigin } from '../../core/hosts.ts'
import type { ApiResult } from '../../core/load/result.ts'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
type Call = (url: string, method: Method, body?: unknown, isPrivate?: boolean) => Promise<unknown>

let call: Call = () => Promise.reject(new Error('No transport: callApi.ts has not been loaded'))
/** The sandbox reads the declarations without ever calling them, so the transport is handed in. */
export const setTransport = (transport: Call) => {
  call = transport
}

/**
 * What an operation asks for, as a record. Fields that the path names (`/forms/:id?kind=:kind`) go there, the
 * others into the query or, for POST and PUT, into the JSON body. Two names are special: `$body` is sent as the
 * whole body, and `$query` is query text that the caller has already written.
 */
type Ask = (...args: never[]) => object
/** Values of a query reach the service as text. */
type AsText<R> = { [K in keyof R]: undefined extends R[K] ? string | undefined : string }

export type Operation<Args extends unknown[] = never[], Request = never, Answer = unknown> = {
  (...args: Args): Promise<ApiResult<Answer>>
  method: Method
  service: string
  path: string
  /** Only for the type check; never filled. */
  types?: { request: Request; answer: Answer }
}

/** The form of an answer: `gives<{ data: Leave }>`. */
export const gives = <Answer>() => undefined as Answer

const isGiven = (value: unknown) => value !== undefined && value !== null
const queryText = (fields: [string, unknown][]) =>
  fields
    .filter(([, value]) => isGiven(value))
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&')

/** The address and body of a request. Paths stand below `/api`, a gateway's `/call/…` beside it. */
export function addressOf(method: Method, service: string, path: string, ask: object) {
  const { $body, $query = '', ...fields } = ask as Record<string, unknown>
  const rest = new Map(Object.entries(fields))
  const filled = path.replace(/:(\w+)/g, (_, name: string) => {
    const value = rest.get(name)
    rest.delete(name)
    return isGiven(value) ? encodeURIComponent(String(value)) : ''
  })
  const hasBody = method === 'POST' || method === 'PUT'
  const query = hasBody ? '' : queryText([...rest])
  const join = !query ? '' : filled.includes('?') ? '&' : '?'
  const body = '$body' in ask ? $body : hasBody && rest.size ? Object.fromEntries(rest) : undefined
  const root = serviceOrigin(service) + (path.startsWith('/call/') ? '' : '/api')
  return { url: root + filled + join + query + String($query), body }
}

const declare = (method: Method, service: string, path: string, ask: Ask, isPrivate = false): unknown =>
  Object.assign(
    (...args: never[]) => {
      const { url, body } = addressOf(method, service, path, ask(...args))
      return call(url, method, body, isPrivate)
    },
    { method, service, path },
  )

export const get = <F extends Ask, A>(service: string, path: string, ask: F, _answer: () => A) =>
  declare('GET', service, path, ask) as Operation<Parameters<F>, AsText<ReturnType<F>>, A>
/** For identity papers and signatures: browsers and phones would keep the answer of a plain `get` on their disk. */
export const getPrivate = <F extends Ask, A>(service: string, path: string, ask: F, _answer: () => A) =>
  declare('GET', service, path, ask, true) as Operation<Parameters<F>, AsText<ReturnType<F>>, A>
export const post = <F extends Ask, A>(service: string, path: string, ask: F, _answer: () => A) =>
  declare('POST', service, path, ask) as Operation<Parameters<F>, ReturnType<F>, A>
export const put = <F extends Ask, A>(service: string, path: string, ask: F, _answer: () => A) =>
  declare('PUT', service, path, ask) as Operation<Parameters<F>, ReturnType<F>, A>
export const remove = <F extends Ask, A>(service: string, path: string, ask: F, _answer: () => A) =>
  declare('DELETE', service, path, ask) as Operation<Parameters<F>, AsText<ReturnType<F>>, A>

/** A list by pages: 20 rows each unless the operation says otherwise. */
export type Page<Row> = { data: { data: Row[]; totalCount: number } }
/** The answer to a plain change. */
export type Done = { data: unknown }
