import { type ComponentType, lazy, Suspense, useEffect, useState } from 'react'
import { sessionEnded, tokenRenewed } from '../services/session'
import { type AppState, actions, store, useAppState } from '../store'
import { useIsLocked } from './lock/locked'

const ToastHost = lazy(() => import('../kit/ToastHost'))
const AlertHost = lazy(() => import('../kit/AlertHost'))
const LockOverlay = lazy(() => import('./lock/LockOverlay'))
const SignInAgain = lazy(() => import('./SignInAgain'))
const BoxNotify = lazy(() => import('../widgets/ModalNoti_TKV'))

/** What screens open through a field of the store. */
const onRequest: [field: keyof AppState['app'], Overlay: ComponentType][] = [
  ['cardProfile', lazy(() => import('./CardProfileContainer'))],
  ['modalGoBackCompany', lazy(() => import('../widgets/ModalTransferCompany'))],
  ['dataTKVModal', BoxNotify],
  ['isShowPrivacy', lazy(() => import('./ModalShowPrivacy'))],
]

/** Loads an overlay when it is first wanted. It stays then, because it has to move out again. */
function OnRequest({ field, Overlay }: { field: keyof AppState['app']; Overlay: ComponentType }) {
  const isWanted = useAppState(state => !!state.app[field])
  const [hasBeen, setHasBeen] = useState(isWanted)
  if (isWanted && !hasBeen) setHasBeen(true)
  return (
    hasBeen && (
      <Suspense>
        <Overlay />
      </Suspense>
    )
  )
}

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
  const isLocked = useIsLocked(useAppState(state => state.app.lockScreen?.passCode))
  const hasUser = useAppState(state => !!state.app.colleague)
  // Whoever leaves by another way, such as the lock, has nothing to go on with.
  if (isSessionLost && !hasUser) setIsSessionLost(false)
  useEffect(() => {
    // Before the launch check has let anybody in, the sign-in screen itself stands there.
    const askToSignIn = () => setIsSessionLost(!!store.getState().app.colleague)
    // The first screen has the processor to itself, and says its own failures.
    const start = setTimeout(() => setHasStarted(true), 500)
    const stops = [keepTokenFresh(), sessionEnded.add(askToSignIn)]
    return () => {
      clearTimeout(start)
      for (const stop of stops) stop()
    }
  }, [])
  if (!hasStarted) return null
  return (
    <Suspense>
      {/* Nothing may come up over the lock or over the way to sign in. */}
      {!isSessionLost &&
        !isLocked &&
        onRequest.map(([field, Overlay]) => <OnRequest key={field} field={field} Overlay={Overlay} />)}
      {isSessionLost && (
        <Suspense>
          <SignInAgain onDone={() => setIsSessionLost(false)} />
        </Suspense>
      )}
      <LockOverlay />
      <AlertHost />
      <ToastHost />
    </Suspense>
  )
}
