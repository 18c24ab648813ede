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

/** Told of each touch of our own views. */
export const ownTouch = listeners()

/** Such a page lets no touch through: the first one says that it has gone. It may take a moment to come up. */
export function onGone(tell: () => void) {
  const since = Date.now()
  const stop = ownTouch.add(() => {
    if (Date.now() - since < 3000) return
    stop()
    tell()
  })
  return stop
}

/** Round a call that shows a page of the system until it answers: `await onSystemPage(() => getDocumentAsync(…))`. */
export async function onSystemPage<Result>(show: () => Promise<Result>) {
  const closed = opened()
  try {
    return await show()
  } finally {
    closed()
  }
}

/** The same for a page that may go without an answer. */
export const onSilentPage = <Result>(show: () => Promise<Result>) =>
  onSystemPage(
    () =>
      new Promise<Result | undefined>((resolve, reject) => {
        const stop = onGone(() => resolve(undefined))
        show().then(resolve, reject).finally(stop)
      }),
  )

/** The same for a component that draws such a page. `close`: it has gone without a word. */
export function useSystemPage(isOpen: boolean, close: () => void) {
  useEffect(() => {
    if (!isOpen) return
    const stops = [opened(), onGone(close)]
    return () => {
      for (const stop of stops) stop()
    }
  }, [isOpen])
}

export const useIsSystemPageOpen = () => useSyncExternalStore(changes.add, () => openPages > 0)
