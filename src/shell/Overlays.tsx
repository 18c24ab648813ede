import { lazy, Suspense, useEffect, useState } from 'react'
import { sessionEnded, tokenRenewed } from '../services/session'
import { actions, store, useAppState } from '../store'

const ToastHost = lazy(() => import('../kit/ToastHost'))
const AlertHost = lazy(() => import('../kit/AlertHost'))
const LockOverlay = lazy(() => import('./lock/LockOverlay'))
const SignInAgain = lazy(() => import('./SignInAgain'))

/** The store's copy of the record carries the roles of the company; only its tokens are renewed. */
const keepTokenFresh = () =>
  tokenRenewed.add(auth => {
    const { authVelmora } = store.getState().app
    if (authVelmora) store.dispatch(actions.authVelmora({ ...authVelmora, auth }))
  })

/** What stands above every screen. None of it loads before the first screen shows. */
export function Overlays() {
  const [hasStarted, setHasStarted] = useState(false)
  const [isSessionLost, setIsSessionLost] = useState(false)
  const isSignedIn = useAppState(state => !!state.app.colleague)
  useEffect(() => {
    setHasStarted(true)
    const stops = [keepTokenFresh(), sessionEnded.add(() => setIsSessionLost(true))]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
  if (!hasStarted) return null
  return (
    <Suspense>
      {isSessionLost && isSignedIn && <SignInAgain onDone={() => setIsSessionLost(false)} />}
      <LockOverlay />
      <AlertHost />
      <ToastHost />
    </Suspense>
  )
}
