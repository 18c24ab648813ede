import { useCallback, useEffect, useState } from 'react'
import { warningAndOpenSetting } from '../messages/warnings'

/**
 * Something that the system lets the application do only when the user agrees. Asks when the screen opens unless
 * `skips`; `ask` asks again. A refusal shows `refusal`, with a way to the settings.
 */
export function usePermission(request: () => Promise<boolean>, refusal: string, initial = false, skips = false) {
  const [state, setState] = useState({ hasPermission: initial, isError: false, isReady: false })
  const ask = useCallback(async () => {
    const hasPermission = await request().catch(() => false)
    setState({ hasPermission, isError: !hasPermission, isReady: true })
    if (!hasPermission) warningAndOpenSetting(refusal)
    return hasPermission
  }, [request, refusal])
  useEffect(() => {
    if (!skips) ask()
  }, [])
  return { ...state, ask }
}
