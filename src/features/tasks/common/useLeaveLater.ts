import { useEffect, useState } from 'react'
import { onBehalfOf, useScreenKey } from '@/core/load/underway'
import { ToastShow } from '@/core/messages/toast'

/** For a screen that stays a moment after its work is done: `leave(1500, finish)`, and busy while `leave.isDue`. */
export function useLeaveLater() {
  const [due, setDue] = useState<{ wait: number; go: () => void }>()
  const screen = useScreenKey()
  useEffect(() => {
    if (!due) return
    const timer = setTimeout(() => onBehalfOf(screen, due.go), due.wait)
    return () => clearTimeout(timer)
  }, [due])
  return Object.assign((wait: number, go: () => void) => setDue({ wait, go }), { isDue: !!due })
}

/** By then the keyboard, which would cover it, has gone. */
export const confirmSoon = (text: string) => setTimeout(() => ToastShow('success', text), 1000)
