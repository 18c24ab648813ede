import { createContext, useContext, useSyncExternalStore } from 'react'
import { whenInSight } from '@/core/device/screen/whenInSight'
import { listeners } from '@/core/listeners'
import { store } from '@/store'

/** The code that has to be typed now. Nothing is locked any more when its record is gone. */
let locked: { passCode: string; open: () => void } | undefined
const changes = listeners<[]>()

/** Locks the application; resolves when the user has opened it again. */
export const lock = (passCode: string) =>
  new Promise<void>(open => {
    locked = { passCode, open }
    changes.tell()
  })

export function unlock() {
  const opened = locked
  locked = undefined
  changes.tell()
  opened?.open()
}

export const isLocked = () => !!locked && locked.passCode === store.getState().app.lockScreen?.passCode

function follow(changed: () => void) {
  const stops = [changes.add(changed), store.subscribe(changed)]
  return () => {
    for (const stop of stops) stop()
  }
}

/**
 * For what leads out of the application when an answer arrives, or a notification is tapped: the lock may come up only
 * as people return. False when they signed out at the lock.
 */
export async function whenUnlocked() {
  await new Promise<void>(whenInSight)
  if (!isLocked()) return true
  await new Promise<void>(opened => {
    const stop = follow(() => {
      if (isLocked()) return
      stop()
      opened()
    })
  })
  return !!store.getState().app.lockScreen
}

export const useIsLocked = () => useSyncExternalStore(follow, isLocked)

/** True within the lock itself. */
export const LockContext = createContext(false)

/** Whoever holds a locked phone may see and press nothing but the lock, whatever was on its way when it closed. */
export function useIsLockedOut() {
  const isWithinLock = useContext(LockContext)
  return useIsLocked() && !isWithinLock
}
