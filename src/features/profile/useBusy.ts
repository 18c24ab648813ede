import { useState } from 'react'

/** For a control that shows what it waits for: `const ask = useBusy()`, then `ask(() => openFieldChange(…))` and `ask.isBusy`. */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false)
  const run = async (act: () => Promise<unknown>) => {
    setIsBusy(true)
    await act().finally(() => setIsBusy(false))
  }
  return Object.assign(run, { isBusy })
}
