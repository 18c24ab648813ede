type Payload = Record<string, unknown>

export type Action = {
  type: string
  payload?: Payload
  /** The payload's `body` is also stored on the device, under this key. */
  keyStore?: string
  params?: unknown
}

/** A creator with one argument, which may be left out where the field may be empty. */
type Giving<Body> = null extends Body ? (body?: Body) => Action : (body: Body) => Action

/** How a creator is called: as `Kind` says outright, or as it follows from the field's value. */
type Creator<Value, Kind> = Kind extends 'value'
  ? Giving<Value>
  : Kind extends 'entry'
    ? (value: Value[keyof Value], name: keyof Value) => Action
    : Kind

type Change<Name extends string = string, Kind = unknown> = {
  creator: Name
  type: string
  /** The action type on which the field changes. */
  on: string
  pack: (...args: unknown[]) => Payload
  next: (payload: Payload, old: unknown, initial: unknown) => unknown
  /** Never there: it only tells the type checker how the creator is called. */
  kind?: Kind
}

/** "setDataTKVModal" gives "SET_DATA_TKV_MODAL", as nearly every action type is called. */
const typeOf = (creator: string) =>
  creator.replace(/[a-z\d](?=[A-Z])|[A-Z](?=[A-Z][a-z])/g, letter => `${letter}_`).toUpperCase()

const changeBy =
  <Kind>(pack: Change['pack'], next: Change['next'], suffix = '') =>
  <Name extends string>(creator: Name, type = typeOf(creator)): Change<Name, Kind> => ({
    creator,
    type,
    on: type + suffix,
    pack,
    next,
  })

const packBody = (body: unknown) => ({ body })
const takeBody = ({ body }: Payload) => body ?? null

/** `creator(value)` replaces the field's value. */
export const set = changeBy<'value'>(packBody, takeBody)
/** The same, but the field changes on the action's result ("…_SUCCESS"), which follows at once. */
export const setOnResult = changeBy<'value'>(packBody, takeBody, '_SUCCESS')
/** The same, with the value under the name `data`. */
export const setData = changeBy<'value'>(
  data => ({ data }),
  ({ data }) => data ?? null,
)
/** `creator(value, name)` replaces one entry of the field's record. */
export const setEntry = changeBy<'entry'>(
  (statement, type) => ({ statement, type }),
  ({ statement, type }, old) => ({ ...(old as object), [type as string]: statement }),
)
/** `creator()` gives the field its first value again. */
export const reset = changeBy<() => Action>(packBody, (_payload, _old, initial) => initial)
/** `creator(body)` changes the field by a rule of its own. */
export const change = <Name extends string, Body, Value>(
  creator: Name,
  type: string,
  rule: (body: Body, old: Value) => Value,
) => changeBy<Giving<Body>>(packBody, ({ body }, old) => rule(body as Body, old as Value))(creator, type)

/** A creator whose action no field answers. */
export const signal =
  (type: string) =>
  (body?: unknown): Action => ({ type, payload: { body } })

/** The first value of a field that is empty and whose record has no type here yet. */
export const none: unknown = null
/** The first value of a record of flags, by which one screen asks others to load again. */
export const flags = <Name extends string>(first: boolean | null, ...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, first])) as Record<Name, boolean | null>

export type Fields = Record<string, readonly [initial: unknown, ...Change[]]>
type State<F extends Fields> = { [Name in keyof F]: F[Name][0] }
type Row<Value, C> = C extends Change<infer Name, infer Kind> ? { name: Name; creator: Creator<Value, Kind> } : never
type Rows<F extends Fields> = {
  [Name in keyof F]: F[Name] extends readonly [infer Value, ...infer Changes] ? Row<Value, Changes[number]> : never
}[keyof F]
type Creators<F extends Fields> = { [R in Rows<F> as R['name']]: R['creator'] }

type Handlers<S> = Record<string, (state: S, payload: Payload, params: unknown, action: Action) => S>

export const createReducer =
  <S>(initial: S, handlers: Handlers<S>) =>
  (state = initial, action: Action): S =>
    handlers[action.type]?.(state, action.payload ?? {}, action.params, action) ?? state

/** Makes reducer and creators from a table with a line per field: its first value, then whatever changes it. */
export function slice<F extends Fields, Others extends object>(fields: F, others?: Others) {
  const first: Record<string, unknown> = {}
  const creators: Record<string, (...args: unknown[]) => Action> = {}
  const handlers: Handlers<typeof first> = {}
  for (const [field, [initial, ...changes]] of Object.entries(fields)) {
    first[field] = initial
    for (const { creator, type, on, pack, next } of changes) {
      creators[creator] = (...args) => ({ type, payload: pack(...args) })
      handlers[on] = (state, payload) => {
        const value = next(payload, state[field], initial)
        return value === state[field] ? state : { ...state, [field]: value }
      }
    }
  }
  return {
    reducer: createReducer(first, handlers) as (state: State<F> | undefined, action: Action) => State<F>,
    creators: { ...creators, ...others } as Creators<F> & Others,
  }
}
