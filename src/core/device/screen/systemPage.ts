import { useEffect, useSyncExternalStore } from 'react'
import { listeners } from '../../listeners'

/*
 * iOS presents its own pages (file picker, share sheet, a video's full screen) beneath our sheets. Whoever opens one
 * says so here, and the sheets step aside meanwhile. Elsewhere it changes nothing.
 */

const changes = listeners()
let openPages = 0

function opened() {
  openPages++
  changes.tell()
  return () => {
    openPages--
    changes.tell()
  }
}

/** Round a call that shows a page of the system until it answers: `await onSystemPage(() => Share.share(…))`. */
export async function onSystemPage<Result>(show: () => Promise<Result>) {
  const closed = opened()
  try {
    return await show()
  } finally {
    closed()
  }
}

/** The same for a component that draws such a page, the toolkit's `Modal` too. */
export const useSystemPage = (isOpen = true) => useEffect(() => (isOpen ? opened() : undefined), [isOpen])

export const useIsSystemPageOpen = () => useSyncExternalStore(changes.add, () => openPages > 0)
