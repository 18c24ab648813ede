import { type NavigationAction, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ConfirmSheet } from '../sheets/ConfirmSheet'
import { useBeforeLeaving } from './useBeforeLeaving'

type AskProps = { when: boolean; title?: string; text?: string; confirmText?: string; cancelText?: string }

/**
 * Stands anywhere in a form: `<AskBeforeLeaving when={!!text} />`. The arrow, a swipe and the back button of phone
 * or browser all ask first, and so do reloading and closing the page. `finish()`, `returnTo`, `replaceWith` and
 * `startWith` don't.
 */
export function AskBeforeLeaving({
  when,
  title = 'Xác nhận thoát',
  text = usualText,
  confirmText = 'Thoát',
  cancelText,
}: AskProps) {
  const navigation = useNavigation()
  const [wayOut, setWayOut] = useState<NavigationAction>()
  useBeforeLeaving(when, setWayOut)
  return (
    <ConfirmSheet
      isOpen={!!wayOut}
      onClose={() => setWayOut(undefined)}
      title={title}
      text={text}
      confirmText={confirmText}
      cancelText={cancelText}
      onConfirm={() => wayOut && navigation.dispatch(wayOut)}
    />
  )
}

const usualText = 'Nếu bạn thoát bây giờ, hệ thống sẽ không lưu các thay đổi. Bạn có chắc chắn muốn thoát không?'
