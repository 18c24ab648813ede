import { feature } from '../navigation/routes'

declare module '../navigation/routes' {
  interface Routes {
    Auth: undefined
    WrongAccount: undefined
    LockScreenStatus: undefined
    AutoLockScreen: undefined
  }
}

/** The screens that any feature may open. "Auth" itself comes with the start. */
export const shell = feature({
  routes: {
    WrongAccount: () => import('./WrongAccount'),
    LockScreenStatus: () => import('./lock/LockScreenStatus'),
    AutoLockScreen: () => import('./lock/AutoLockScreen'),
  },
})
