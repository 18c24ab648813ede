import { keyValueStore } from '@/core/device/keyValueStore'
import { keyStore, Storage } from '@/core/storage'
import { actions, store } from '@/store'
import type { LockScreen } from '@/store/records'
import { keepCode } from './code'

export const autoLockTimes = [
  { id: 1, name: '15 giây', time: 15 },
  { id: 2, name: '30 giây', time: 30 },
  { id: 3, name: '1 phút', time: 60 },
  { id: 4, name: '5 phút', time: 300 },
  { id: 5, name: '15 phút', time: 900 },
]

/** Stores the lock record on the device and then in the store; throws when the device doesn't take it. */
export async function saveLock(record: LockScreen) {
  if (!(await Storage.save(keyStore.lockScreen, record))) throw new Error('The lock record could not be stored')
  store.dispatch(actions.getLockScreen(record))
}

/** A new code begins with the first delay and without biometrics. */
export async function saveCode(code: string) {
  const passCode = await keepCode(code, store.getState().app.colleague?.zeniId)
  await saveLock({ passCode, autoLockTime: autoLockTimes[0], isBiometric: false })
}

export async function removeLock() {
  await keyValueStore.remove(keyStore.lockScreen)
  store.dispatch(actions.getLockScreen(null))
}
