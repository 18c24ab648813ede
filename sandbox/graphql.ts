import type { GraphqlOperation } from '../src/services/transport/graphql.ts'
import type { Person } from './company.ts'
import { type Extra, noAnswer, Refusal, service } from './service.ts'

type Resolve = (variables: never, me: Person) => unknown
const resolvers = new Map<string, Resolve>()

/** The one field that a request asks for; the application never asks for more. */
export const rootField = (document = '') => /\{\s*(\w+)/.exec(document)?.[1] ?? ''

/** GraphQL's `Int` has 32 bits, which a person's id outgrows. */
function checkInts(document: string, variables: Record<string, unknown>) {
  for (const [, name = ''] of document.matchAll(/\$(\w+): \[?Int\b/g)) {
    if ([variables[name]].flat().some(value => typeof value === 'number' && value !== (value | 0))) {
      throw new Refusal(`Variable "$${name}": Int cannot represent non 32-bit signed integer value`)
    }
  }
}

service.post('/tasks/api/graphql', async c => {
  const { query, variables } = await c.req.json<{ query: string; variables: Record<string, unknown> }>()
  const root = rootField(query)
  const resolve = resolvers.get(root)
  if (!resolve) noAnswer(`the field ${root}`)
  try {
    if (!resolve) throw new Refusal(`The field "${root}" does not exist.`)
    checkInts(query, variables)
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
