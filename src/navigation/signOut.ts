import { forgetOwnFiles } from '@/core/device/media/ownFiles'
import { openSignOutPage } from '@/core/device/security/signInPage'
import { forgetPerson, onPersonChange } from '@/core/forget'
import { identityOrigin } from '@/core/hosts'
import { ToastShow } from '@/core/messages/toast'
import { keyStorage, keyStore, Storage } from '@/core/storage'
import { pushRegistration } from '@/services/ic/push'
import { revokeTokens } from '@/services/identity/identity'
import { AuthStorageKey, clearAuthInfoStore, GetAuthInfo } from '@/services/identity/session'
import { store } from '@/store'
import { root } from './root'

// Asked for here, since nothing that keeps files need have been loaded in this run.
onPersonChange(forgetOwnFiles)

/** What belongs to the person who leaves. The device id and the accepted terms stay. */
const personal = [
  keyStore.listBanner,
  keyStore.listMail,
  keyStore.deleteMail,
  keyStore.localPoint,
  keyStore.unsavedAnswers,
  keyStore.ticketSuport,
  keyStore.holiday,
  keyStore.lockScreen,
  keyStore.listMenu,
  keyStore.listNews,
  keyStore.timerApp,
  keyStore.colleague,
  keyStore.keyAction,
  keyStore.listTabsNotification,
  keyStore.isRPZK,
  keyStore.faceCheckIn,
  keyStore.dataSourceSignature,
  keyStore.listDepartment,
  keyStore.listFakeNews,
  keyStore.listFakeUserId,
  keyStore.listRecentFile,
  keyStorage.listRecentStructure,
]

/**
 * Empties the application of the person who used it, on the device and in memory, and begins at the sign-in
 * screen. A sign-in record that stands by then is checked there. `more` names further keys to remove.
 */
export async function forgetUser(...more: string[]) {
  const { colleague } = store.getState().app
  const face = `${keyStore.imageSettingFaceCheckInBase64}_${colleague?.orgId}_${colleague?.zeniId}`
  await Storage.remove(...personal, face, ...more)
  forgetPerson()
  pushRegistration.clearDevice().catch(() => {})
  root.close()
  store.dispatch({ type: 'USER_LOGOUT' })
}

/** Forgets the sign-in record too: nobody is signed in then, and nobody's notifications arrive. */
export async function forgetSignIn(...more: string[]) {
  pushRegistration.silenceDevice().catch(() => {})
  await Storage.remove(AuthStorageKey)
  clearAuthInfoStore()
  await forgetUser(...more)
}

/**
 * The one way out. The services are told to send no more notifications, and take the tokens back first; when they keep
 * these, the user stays signed in and hears why. The identity service's own page comes last: a browser leaves the
 * application for it.
 */
export async function signOut({ alsoForget = [] }: { alsoForget?: string[] } = {}) {
  const record = await GetAuthInfo()
  if (!record) return false
  try {
    await pushRegistration.disableForPushNotificationsAsync()
    // That request may have renewed the tokens.
    await revokeTokens(((await GetAuthInfo()) ?? record).auth)
  } catch {
    pushRegistration.registerForPushNotificationsAsync().catch(() => {})
    ToastShow('error', 'Chưa đăng xuất được. Vui lòng thử lại.')
    return false
  }
  await forgetSignIn(...alsoForget)
  await openSignOutPage(`${identityOrigin()}/Account/Logout?hidden=register`)
  return true
}
