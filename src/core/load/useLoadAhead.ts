import { useEffect } from 'react'
import { Platform } from 'react-native'

const idle = () => new Promise(done => (globalThis.requestIdleCallback ?? setTimeout)(done))

/**
 * Fetches scripts that will soon be wanted, one after the other, whenever the browser has nothing else to do. A phone
 * has them all already, and in development each would have to be built first.
 */
export function useLoadAhead(loads: (() => Promise<unknown>)[]) {
  useEffect(() => {
    if (__DEV__ || Platform.OS !== 'web') return
    const start = setTimeout(async () => {
      for (const load of loads) {
        await idle()
        // What fails to come now is asked for again when it is drawn.
        await load().catch(() => {})
      }
    }, 400)
    return () => clearTimeout(start)
  }, [])
}
