import { secrets } from '@/core/device/security/secrets'
import { keyStore, Storage } from '@/core/storage'
import { lock, unlock } from '@/navigation/locked'
import { actions, store } from '@/store'
import type { LockScreen } from '@/store/records'
import { isCodeOf } from './code'

/** Loads the lock record. When there is one, this resolves only after the user has opened the lock or signed out. */
export async function checkLockScreen() {
  const record = await Storage.load<LockScreen>(keyStore.lockScreen)
  if (!record?.passCode) return
  // A backup brings the record to a new phone, but neither its code nor the sign-in that it guarded. And when a sign-in
  // has run out, somebody else may be the next.
  const isOwn = await isCodeOf(record.passCode, store.getState().app.colleague?.zeniId).catch(() => true)
  if (!isOwn) return Storage.remove(keyStore.lockScreen)
  store.dispatch(actions.getLockScreen(record))
  await lock(record.passCode)
}

/** A code leaves the secure store with its record: when it is changed or turned off, and at sign-out. */
let current: string | undefined
store.subscribe(() => {
  const passCode = store.getState().app.lockScreen?.passCode
  if (passCode === current) return
  const old = current
  current = passCode
  if (old) secrets.remove(old).catch(() => {})
  if (!passCode) unlock()
})
