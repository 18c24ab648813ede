import { useRef, useState } from 'react'

/**
 * One thing at a time, for a control that shows what it waits for: `const ask = useBusy()`, then `ask(() => …)` and
 * `ask.isBusy`. What is run says itself how it went; `then` hears it too. Saving something is a matter of `useAction`.
 */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false)
  const isRunning = useRef(false)
  async function run<Result>(act: () => Promise<Result>, then?: (result: Result) => unknown) {
    if (isRunning.current) return
    isRunning.current = true
    setIsBusy(true)
    try {
      const result = await act()
      then?.(result)
    } finally {
      isRunning.current = false
      setIsBusy(false)
    }
  }
  return Object.assign(run, { isBusy })
}
