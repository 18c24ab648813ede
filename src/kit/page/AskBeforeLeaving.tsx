import { useState } from 'react'
import { ConfirmSheet } from '../sheets/ConfirmSheet'
import { leaveQuestion } from '../sheets/holds'
import { useBeforeLeaving } from './useBeforeLeaving'

type AskProps = {
  when: boolean
  title?: string
  text?: string
  confirmText?: string
  cancelText?: string
  /** As in `useBeforeLeaving`. */
  holdsStill?: boolean
}

/**
 * Stands anywhere in a form: `<AskBeforeLeaving when={!!text} />`. The arrow, a swipe and the back button of phone
 * or browser all ask first, and so do reloading and closing the page, and the arrows of `useNeighbours`. `finish()`,
 * `returnTo`, `replaceWith` and `startWith` don't. While a `useAction` of the screen runs, nobody leaves or is asked.
 */
export function AskBeforeLeaving({
  when,
  title = 'Xác nhận thoát',
  text = leaveQuestion,
  confirmText = 'Thoát',
  cancelText,
  holdsStill,
}: AskProps) {
  const [wayOut, setWayOut] = useState<{ goOn: () => void }>()
  useBeforeLeaving(when, goOn => setWayOut({ goOn }), { holdsStill })
  // Saved meanwhile: the question is void, and must not come back with the next letter.
  if (wayOut && !when) setWayOut(undefined)
  return (
    <ConfirmSheet
      isOpen={!!wayOut}
      onClose={() => setWayOut(undefined)}
      title={title}
      text={text}
      confirmText={confirmText}
      cancelText={cancelText}
      onConfirm={() => wayOut?.goOn()}
    />
  )
}
