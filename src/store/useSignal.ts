import { useEffect, useEffectEvent } from 'react'
import { dispatched } from '.'
import type { Action } from './slice'

/**
 * Hears what another screen says through the store: `useSignal(actions.aprov.checkAprLeave, list.update)`. It follows
 * the actions, not the field: each open screen hears each one once, also the same value twice, and none hears what was
 * said before it opened. So nobody lowers a flag. A record of flags takes the name of its entry as well. An
 * action without a value only empties its field, and isn't heard.
 */
export function useSignal<Value, Entry extends unknown[]>(
  creator: (value: Value, ...entry: Entry) => Action,
  onSignal: (value: NonNullable<Value>) => unknown,
  ...named: NoInfer<Entry>
) {
  const hear = useEffectEvent(onSignal)
  const { type } = creator(null as Value, ...named)
  const [entry] = named
  useEffect(
    () =>
      dispatched.add(({ type: said, payload = {} }) => {
        const value = payload.body ?? payload.data ?? payload.statement ?? undefined
        if (said === type && payload.type === entry && value !== undefined) hear(value as NonNullable<Value>)
      }),
    [type, entry],
  )
}
