import { NavigationContext } from '@react-navigation/native'
import { useContext, useLayoutEffect } from 'react'
import { AskBeforeLeaving } from '../page/AskBeforeLeaving'
import { Holds } from './holds'

type AskProps = {
  when: boolean
  /** Of `useAction`. Until it has ended, only the buttons inside can close the sheet. */
  isSaving?: boolean
}

/**
 * Stands anywhere in a sheet or dialog: `<AskBeforeClosing when={!!text} isSaving={send.isBusy} />`. A swipe, a tap
 * outside, the back button and Escape then ask first; "Hủy" and whatever else calls `onClose` itself don't.
 */
export function AskBeforeClosing({ when, isSaving = false }: AskProps) {
  const holds = useContext(Holds)
  const screen = useContext(NavigationContext)
  useLayoutEffect(() => {
    if (!when && !isSaving) return
    const own = { isSaving }
    holds.add(own)
    return () => {
      holds.delete(own)
    }
  }, [when, isSaving])
  // A browser's back button takes the page away from under the sheet.
  return screen && <AskBeforeLeaving when={when && !isSaving} />
}
