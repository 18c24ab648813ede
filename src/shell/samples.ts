import type { Samples } from '../navigation/routes'

export const samples: Samples<'Auth' | 'WrongAccount' | 'LockScreenStatus' | 'AutoLockScreen'> = {
  Auth: undefined,
  WrongAccount: undefined,
  LockScreenStatus: undefined,
  AutoLockScreen: undefined,
}
