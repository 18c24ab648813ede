import { useEffect, useRef } from 'react'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'

type Flag = Parameters<typeof actions.lnd.setReload>[1]

/** Tells the open screens that show this to load it again. */
export function askReload(...flags: Flag[]) {
  for (const flag of flags) boundActions.lnd.setReload(true, flag)
}

export const useReload = (flag: Flag, reload: () => unknown) =>
  useSignal(actions.lnd.setReload, isDue => isDue && reload(), flag)

/** For a part of a page that loads by itself: again whenever the record that it belongs to has come anew. */
export function useReloadWith(record: object, reload: () => unknown) {
  const known = useRef(record)
  useEffect(() => {
    if (known.current === record) return
    known.current = record
    reload()
  }, [record])
}
