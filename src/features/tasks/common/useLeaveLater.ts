import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ToastShow } from '@/core/messages/toast'

/**
 * For a screen that stays a moment after its work is done: `leave(1500, finish)`, and busy while `leave.isDue`. It
 * leaves only from the front, so that no other screen is closed in its place.
 */
export function useLeaveLater() {
  const [due, setDue] = useState<{ wait: number; go: () => void }>()
  const isInFront = useIsFocused()
  useEffect(() => {
    if (!due || !isInFront) return
    const timer = setTimeout(due.go, due.wait)
    return () => clearTimeout(timer)
  }, [due, isInFront])
  return Object.assign((wait: number, go: () => void) => setDue({ wait, go }), { isDue: !!due })
}

/** By then the keyboard, which would cover it, has gone. */
export const confirmSoon = (text: string) => setTimeout(() => ToastShow('success', text), 1000)
