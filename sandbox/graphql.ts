import type { GraphqlOperation } from '../src/services/graphql.ts'
import type { Person } from './company.ts'
import { type Extra, noAnswer, Refusal, service } from './service.ts'

type Resolve = (variables: never, me: Person) => unknown
const resolvers = new Map<string, Resolve>()

/** The one field that a request asks for; the application never asks for more. */
export const rootField = (document = '') => /\{\s*(\w+)/.exec(document)?.[1] ?? ''

service.post('/tasks/api/graphql', async c => {
  const { query, variables } = await c.req.json<{ query: string; variables: object }>()
  const root = rootField(query)
  const resolve = resolvers.get(root)
  if (!resolve) noAnswer(`the field ${root}`)
  try {
    if (!resolve) throw new Refusal(`The field "${root}" does not exist.`)
    return c.json({ data: { [root]: resolve(variables as never, c.get('me')) ?? null } })
  } catch (refusal) {
    if (!(refusal instanceof Refusal)) throw refusal
    return c.json({ data: null, errors: [{ message: refusal.message }] })
  }
})

/**
 * Answers a root field, checked against its declaration: `answerGraphql(operations.getX)(({ id }, me) => …)`. It
 * gives whole records, whatever fields were asked for.
 */
export const answerGraphql =
  <Variables, Answer>(operation: GraphqlOperation<never[], Variables, string, Answer>) =>
  <Given extends Answer>(resolve: (variables: Variables, me: Person) => Given & Extra<Answer, Given>) => {
    if (resolvers.has(operation.root)) throw new Error(`The sandbox answers the field ${operation.root} twice`)
    resolvers.set(operation.root, resolve as Resolve)
  }
