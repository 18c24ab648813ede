import { useSyncExternalStore } from 'react'
import { listeners } from '@/core/listeners'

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

export const useIsLocked = (passCode: string | undefined) =>
  useSyncExternalStore(changes.add, () => !!locked && locked.passCode === passCode)
