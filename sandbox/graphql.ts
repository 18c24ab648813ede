import type { GraphqlOperation } from '../src/services/transport/graphql.ts'
import type { Person } from './company.ts'
import { type Extra, noAnswer, Refusal, service } from './service.ts'

type Resolve = (variables: never, me: Person) => unknown
const resolvers = new Map<string, Resolve>()

/** The one field that a request asks for; the application never asks for more. */
export const rootField = (document = '') => /\{\s*(\w+)/.exec(document)?.[1] ?? ''

type Fields = { [name: string]: Fields }

/** The fields up to the next closing brace, each with those asked for within it. */
function fieldsIn(words: string[]): Fields {
  const fields: Fields = {}
  let last = ''
  for (let word = words.shift(); word && word !== '}'; word = words.shift()) {
    if (word !== '{') last = word
    fields[last] = word === '{' ? fieldsIn(words) : {}
  }
  return fields
}

/** Everything that the document asks for, below its one field. */
function wantedOf(document: string) {
  const [operation = {}] = Object.values(fieldsIn(document.replace(/\([^)]*\)/g, '').match(/[{}]|\w+/g) ?? []))
  return Object.values(operation)[0] ?? {}
}

/** Records with the fields asked for and no others. What a record hasn't is null. */
function pick(value: unknown, fields: Fields): unknown {
  if (Array.isArray(value)) return value.map(one => pick(one, fields))
  if (!value || typeof value !== 'object') return value ?? null
  const wanted = Object.entries(fields)
  if (!wanted.length) throw new Refusal(`Nothing is asked for of a record with ${Object.keys(value)}`)
  return Object.fromEntries(wanted.map(([name, inner]) => [name, pick((value as Fields)[name], inner)]))
}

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
    return c.json({ data: { [root]: pick(resolve(variables as never, c.get('me')), wantedOf(query)) } })
  } catch (refusal) {
    if (!(refusal instanceof Refusal)) throw refusal
    return c.json({ data: null, errors: [{ message: refusal.message }] })
  }
})

/**
 * Answers a root field, checked against its declaration: `answerGraphql(operations.getX)(({ id }, me) => …)`. It
 * gives whole records; the application gets the fields that it asked for.
 */
export const answerGraphql =
  <Variables, Answer>(operation: GraphqlOperation<never[], Variables, string, Answer>) =>
  <Given extends Answer>(resolve: (variables: Variables, me: Person) => Given & Extra<Answer, Given>) => {
    if (resolvers.has(operation.root)) throw new Error(`The sandbox answers the field ${operation.root} twice`)
    resolvers.set(operation.root, resolve as Resolve)
  }
