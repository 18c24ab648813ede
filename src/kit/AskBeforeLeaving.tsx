import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native'
import { useState } from 'react'
import { isGoingOnPurpose } from '../navigation/navigate'
import { ConfirmSheet } from './ConfirmSheet'

/**
 * Stands anywhere in a form: `<AskBeforeLeaving when={!!text} />`. The arrow, a swipe and the back button of phone
 * or browser all ask first. `finish()`, `returnTo`, `replaceWith` and `startWith` don't.
 */
export function AskBeforeLeaving({ when, text = usualText }: { when: boolean; text?: string }) {
  const navigation = useNavigation()
  const [wayOut, setWayOut] = useState<NavigationAction>()
  usePreventRemove(when, ({ data }) => (isGoingOnPurpose() ? navigation.dispatch(data.action) : setWayOut(data.action)))
  return (
    <ConfirmSheet
      isOpen={!!wayOut}
      onClose={() => setWayOut(undefined)}
      title="Xác nhận thoát"
      text={text}
      confirmText="Thoát"
      onConfirm={() => wayOut && navigation.dispatch(wayOut)}
    />
  )
}

const usualText = 'Nếu bạn thoát bây giờ, hệ thống sẽ không lưu các thay đổi. Bạn có chắc chắn muốn thoát không?'
