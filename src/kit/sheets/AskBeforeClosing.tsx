import { NavigationContext } from '@react-navigation/native'
import { useContext, useLayoutEffect } from 'react'
import { AskBeforeLeaving } from '../page/AskBeforeLeaving'
import { Holds } from './holds'

/**
 * Stands anywhere in a sheet or dialog: `<AskBeforeClosing when={!!text} />`. A swipe, a tap outside, the back button
 * and Escape then ask first, and do nothing while a `useAction` of the screen runs. "Hủy" and whatever else calls
 * `onClose` itself doesn't ask.
 */
export function AskBeforeClosing({ when }: { when: boolean }) {
  const holds = useContext(Holds)
  const screen = useContext(NavigationContext)
  useLayoutEffect(() => {
    if (!when) return
    const own = {}
    holds.add(own)
    return () => void holds.delete(own)
  }, [when])
  // A browser's back button takes the page away from under the sheet.
  return screen && <AskBeforeLeaving when={when} />
}
