import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'

type Flag = Parameters<typeof actions.lnd.setReload>[1]

/** Tells the open screens that show this to load it again. */
export function askReload(...flags: Flag[]) {
  for (const flag of flags) boundActions.lnd.setReload(true, flag)
}

export const useReload = (flag: Flag, reload: () => unknown) =>
  useSignal(actions.lnd.setReload, isDue => isDue && reload(), flag)
