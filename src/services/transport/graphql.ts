import { serviceOrigin } from '../../core/hosts.ts'
import { type ApiResult, answerOf, failureTexts, ServiceFailure } from '../../core/load/result.ts'

type GraphqlError = { message: string }
type GraphqlAnswer<Data> = { data?: Data | null; errors?: GraphqlError[] }
/** What a client runs: a `query` or a `mutation` with its variables. */
type GraphqlRequest<Data = unknown> = {
  query?: string
  mutation?: string
  variables: object
  /** Only for the type check; never filled. */
  types?: Data
}

/** Raised when the service answers with errors; the first one is what the user reads. */
export class GraphqlFailure extends ServiceFailure {
  /** Also a refusal, for the operation that hands its failure back as a value. */
  error = true as const
  answer: GraphqlAnswer<unknown>
  constructor(answer: GraphqlAnswer<unknown>, message = answer.errors?.[0]?.message) {
    super(message || failureTexts.usual)
    this.answer = answer
  }
  get graphQLErrors() {
    return this.answer.errors ?? []
  }
}

type Post = (uri: string, body: object) => Promise<ApiResult<object>>
let post: Post = () => Promise.reject(new Error('No transport: callApi.ts has not been loaded'))
/** The sandbox reads the declarations without ever calling them, so the transport is handed in. */
export const setGraphqlTransport = (transport: Post) => {
  post = transport
}

/** The service keeps everything under one address: comments, tickets, internal requests. */
export const graphqlAddress = () => `${serviceOrigin('tasks')}/api/graphql`

async function run<Data>(uri: string, { query, mutation, variables }: GraphqlRequest<Data>) {
  try {
    const answer: GraphqlAnswer<Data> = answerOf(await post(uri, { query: query ?? mutation, variables }))
    if (answer.errors?.length || !answer.data) throw new GraphqlFailure(answer)
    return answer
  } catch (failure) {
    if (__DEV__) console.info('errorObj', failure)
    throw failure
  }
}

/** Errors of the service stand beside the data. Without any data the answer is a refusal as well. */
export function besideData({ answer, message }: GraphqlFailure) {
  const hasData = Object.values(answer.data ?? {}).some(value => value !== null && value !== undefined)
  return hasData ? answer : { ...answer, error: true as const, message }
}

/** Keeps nothing between calls, and reads the token anew for each. Errors of the service are raised. */
export const graphqlClient = (uri: string, areErrorsRaised = true) => {
  const send = <Data>(request: GraphqlRequest<Data>): Promise<GraphqlAnswer<Data>> =>
    run(uri, request).catch(failure => {
      if (areErrorsRaised || !(failure instanceof GraphqlFailure)) throw failure
      return besideData(failure) as GraphqlAnswer<Data>
    })
  return { query: send, mutate: send }
}

/** The service's name for whole numbers beyond the 32 bits of `Int`. People's ids need it: 200000000101. */
export const wideId = 'Long'

type Ask = (...args: never[]) => object

/** `data` holds the root field. Some operations refuse with the list of the service's errors as `message`. */
export type GraphqlResult<Root extends string, Answer> =
  ApiResult<{ data: Record<Root, Answer>; errors?: GraphqlError[] }> | { error: true; message: GraphqlError[] }

export type GraphqlOperation<
  Args extends unknown[] = never[],
  Variables = never,
  Root extends string = string,
  Answer = unknown,
> = {
  (...args: Args): Promise<GraphqlResult<Root, Answer>>
  /** The request alone, for a client of the caller's. */
  request: (...args: Args) => GraphqlRequest<Record<Root, Answer>>
  root: Root
  /** Only for the type check; never filled. */
  types?: { variables: Variables; answer: Answer }
}

const declare =
  (kind: 'query' | 'mutation') =>
  <Root extends string, F extends Ask, Answer>(
    root: Root,
    types: { [Name in keyof ReturnType<F>]-?: string },
    fields: string,
    ask: F,
    _answer: () => Answer,
  ) => {
    const request = (...args: never[]): GraphqlRequest => {
      const values = ask(...args) as Record<string, unknown>
      const given = Object.entries<string>(types).filter(([name]) => values[name] !== undefined)
      const list = (texts: string[]) => (texts.length ? `(${texts.join(', ')})` : '')
      const declared = list(given.map(([name, type]) => `$${name}: ${type}`))
      const passed = list(given.map(([name]) => `${name}: $${name}`))
      const document = `${kind}${declared} { ${root}${passed}${fields && ` { ${fields} }`} }`
      const variables = Object.fromEntries(given.map(([name]) => [name, values[name]]))
      return kind === 'query' ? { query: document, variables } : { mutation: document, variables }
    }
    return Object.assign((...args: never[]) => run(graphqlAddress(), request(...args)), {
      request,
      root,
    }) as unknown as GraphqlOperation<Parameters<F>, ReturnType<F>, Root, Answer>
  }

/**
 * Declare one root field of the service, to read or to change something: its arguments with their types there, the
 * fields wanted, and how the arguments are filled. What is `undefined` stays out of the request.
 */
export const query = declare('query')
export const mutation = declare('mutation')
