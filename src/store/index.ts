import { useSelector } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore, type Middleware } from 'redux'
import { keyValueStore } from '@/core/device/keyValueStore'
import { listeners } from '@/core/listeners'
import type { Action } from './slice'
import { slices } from './slices'
import { unusedSignals } from './unused'

type Slices = typeof slices
type Every<Part extends 'reducer' | 'creators'> = { [Name in keyof Slices]: Slices[Name][Part] }

const every = <Part extends 'reducer' | 'creators'>(part: Part) =>
  Object.fromEntries(Object.entries(slices).map(([name, slice]) => [name, slice[part]])) as Every<Part>

export type AppState = { [Name in keyof Slices]: ReturnType<Slices[Name]['reducer']> }

const reduceSlices = combineReducers(every('reducer'))

export const rootReducer = (state: AppState | undefined, action: Action): AppState =>
  reduceSlices(action.type === 'USER_LOGOUT' ? undefined : state, action)

async function keep(key: string, value: unknown) {
  try {
    await keyValueStore.set(key, JSON.stringify(value ?? null))
  } catch {
    // The state holds the value; only the next launch has to load it again.
  }
}

/** Follows an action with its result, which some fields answer in place of the action itself. */
function worker({ type, payload, keyStore }: Action) {
  if (keyStore) keep(keyStore, payload?.body)
  try {
    store.dispatch({ type: `${type}_SUCCESS`, payload })
  } catch (error) {
    console.warn('Error middleware', error)
    store.dispatch({ type: 'ACTION_FAIL' })
  }
}

/** Every action, once the state holds it. */
export const dispatched = listeners<[Action]>()

const watcher: Middleware = () => next => action => {
  const applied = next(action)
  const { type, payload } = action as Action
  if (payload && !/_SUCCESS|_FAILS|Navigation\//.test(type)) worker(action as Action)
  dispatched.tell(action as Action)
  return applied
}

export const store = legacy_createStore(rootReducer, applyMiddleware(watcher))

const { app, ...groups } = every('creators')

export const actions = {
  ...app,
  ...groups,
  deployment: unusedSignals.deployment,
}

const bind = <Creators extends object>(creators: Creators): Creators =>
  Object.fromEntries(
    Object.entries(creators).map(([name, creator]) => [
      name,
      typeof creator === 'function' ? (...args: unknown[]) => store.dispatch(creator(...args)) : bind(creator),
    ]),
  ) as Creators

/** The same creators, which also dispatch what they make. */
export const boundActions = bind(actions)

export const useAppState = useSelector.withTypes<AppState>()
