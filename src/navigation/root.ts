import { useSyncExternalStore } from 'react'
import { listeners } from '@/core/listeners'

let isOpen = false
const changes = listeners()
const set = (open: boolean) => () => {
  isOpen = open
  changes.tell()
}

/**
 * Whether the signed-in application stands, with all its screens, or the sign-in screen. Closing ends every screen;
 * the navigator itself loads only with the first opening.
 */
export const root = { open: set(true), close: set(false), isOpen: () => isOpen }

export const useIsRootOpen = () => useSyncExternalStore(changes.add, root.isOpen)
