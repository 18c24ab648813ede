import { createContext, useContext, useMemo } from 'react'
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context'

const atStart = initialWindowMetrics?.insets ?? { top: 0, right: 0, bottom: 0, left: 0 }

/** Pages over a bar of ours, which stands on the phone's own. */
export const IsOverBar = createContext(false)

/** For what lies over the whole page, wherever it was opened. */
export const usePhoneInsets = () => useContext(SafeAreaInsetsContext) ?? atStart

/** What the phone's own bars and corners cover, also outside of any screen. */
export function useInsets() {
  const insets = usePhoneInsets()
  const isOverBar = useContext(IsOverBar)
  return useMemo(() => (isOverBar ? { ...insets, bottom: 0 } : insets), [insets, isOverBar])
}
