import { type ComponentType, useEffect, useRef, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { KeepTrying, lazily, type MeanwhileProps } from '@/core/load/lazily'
import { showAlert } from '@/core/messages/alert'
import { signInQuestion } from '@/core/messages/signInQuestion'
import { ToastShow } from '@/core/messages/toast'
import { ErrorView } from '@/kit/states/ErrorView'
import { crashTitle, Guard } from '@/kit/states/Guard'
import { colors } from '@/kit/tokens'
import { useIsLocked } from '@/navigation/locked'
import { sessionEnded, tokenRenewed } from '@/services/identity/session'
import { type AppState, actions, boundActions, store, useAppState } from '@/store'

const ToastHost = lazily(() => import('@/kit/messages/ToastHost'))
const AlertHost = lazily(() => import('@/kit/messages/AlertHost'))
const FileWaitHost = lazily(() => import('@/kit/media/FileWaitHost'))
const SignInAgain = lazily(() => import('./signIn/SignInAgain'))

/** A lock that can't be fetched must not leave the application open. */
const LockOverlay = lazily(
  () => import('./lock/LockOverlay'),
  function WithoutLock({ retry }) {
    const passCode = useAppState(state => state.app.lockScreen?.passCode)
    const isLocked = useIsLocked()
    return (
      <>
        <KeepTrying retry={retry} />
        {(isLocked || (!!passCode && retry)) && (
          <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background.primary }]}>
            {retry && <ErrorView stringError="Không có kết nối" onReload={retry} />}
          </View>
        )}
      </>
    )
  },
)

/**
 * What screens open through a field of the store. It loads when it is first wanted, and stays then, because it has to
 * move out again. When it can't be fetched or crashes, the request is dropped and the screen beneath goes on.
 */
function onRequest(field: keyof AppState['app'], drop: () => void, load: () => Promise<{ default: ComponentType }>) {
  function Failed({ say, retry }: MeanwhileProps & { say: () => void }) {
    const isWanted = useAppState(state => !!state.app[field])
    const hasDropped = useRef(false)
    useEffect(() => {
      if (!retry) hasDropped.current = false
      else if (!isWanted) hasDropped.current = true
      else if (hasDropped.current) retry()
      else {
        say()
        drop()
      }
    }, [isWanted, retry])
    return null
  }
  const Overlay = lazily(load, ({ retry }) => (
    <Failed say={() => ToastShow('error', 'Không có kết nối')} retry={retry} />
  ))
  return function OnRequest() {
    const isWanted = useAppState(state => !!state.app[field])
    const [hasBeen, setHasBeen] = useState(isWanted)
    if (isWanted && !hasBeen) setHasBeen(true)
    return (
      hasBeen && (
        <Guard fallback={(_, reset) => <Failed say={() => showAlert(crashTitle)} retry={reset} />}>
          <Overlay />
        </Guard>
      )
    )
  }
}

const ModalShowPrivacy = lazily(() => import('./ModalShowPrivacy'))

/** The terms are never dropped: they are asked for until they come. */
function TermsOnRequest() {
  const isWanted = useAppState(state => state.app.isShowPrivacy)
  const [hasBeen, setHasBeen] = useState(isWanted)
  if (isWanted && !hasBeen) setHasBeen(true)
  return hasBeen && <ModalShowPrivacy />
}

const requested = [
  onRequest(
    'cardProfile',
    () => boundActions.setCardProfile(null),
    () => import('./CardProfileContainer'),
  ),
  onRequest(
    'userCardProfile',
    () => boundActions.setUserCardProfile(null),
    () => import('@/kit/people/card/UserCardProfileContainer'),
  ),
  onRequest(
    'modalGoBackCompany',
    () => boundActions.setModalGoBack(null),
    () => import('@/kit/sheets/ModalTransferCompany'),
  ),
  onRequest(
    'dataTKVModal',
    () => boundActions.setDataTKVModal(null),
    () => import('@/kit/sheets/ModalNoti_TKV'),
  ),
  onRequest(
    'checkInError',
    () => boundActions.setCheckInError(null),
    () => import('@/features/attendance/checkIn/ModalCheckInError'),
  ),
  TermsOnRequest,
]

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
  const isLocked = useIsLocked()
  const hasUser = useAppState(state => !!state.app.colleague)
  const hasCode = useAppState(state => !!state.app.lockScreen)
  // Whoever leaves by another way, such as the lock, has nothing to go on with.
  if (isSessionLost && !hasUser) setIsSessionLost(false)
  useEffect(() => signInQuestion.set(isSessionLost), [isSessionLost])
  useEffect(() => {
    // Before the launch check has let anybody in, the sign-in screen itself stands there.
    const askToSignIn = () => {
      const isIn = !!store.getState().app.colleague
      // Now, not with the next drawing: whoever was refused says so at once.
      signInQuestion.set(isIn)
      setIsSessionLost(isIn)
    }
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
    <>
      {/* Nothing may come up over the lock or over the way to sign in. */}
      {!isSessionLost && !isLocked && requested.map((Overlay, index) => <Overlay key={index} />)}
      {isSessionLost && !isLocked && <SignInAgain onDone={() => setIsSessionLost(false)} />}
      {(hasCode || isLocked) && <LockOverlay />}
      {Platform.OS === 'android' && <FileWaitHost />}
      <AlertHost />
      <ToastHost />
    </>
  )
}
