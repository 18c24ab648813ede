import { useRef, useState } from 'react'

/** Runs one of the mail actions at a time. They say themselves how it went. */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false)
  const isRunning = useRef(false)
  async function run(action: () => Promise<boolean>, then: (hasWorked: boolean) => unknown) {
    if (isRunning.current) return
    isRunning.current = true
    setIsBusy(true)
    try {
      then(await action())
    } finally {
      isRunning.current = false
      setIsBusy(false)
    }
  }
  return { isBusy, run }
}
