import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect } from 'react'
import { askBeforeClosing } from '@/core/device/screen/pageClosing'
import { isGoingOnPurpose } from '@/navigation/navigate'

/**
 * While `when` holds, the user's ways out of the screen lead to `instead`. A browser asks before it closes, unless the
 * device keeps everything anyway: `{ survivesClosing: true }`.
 */
export function useBeforeLeaving(
  when: boolean,
  instead: (wayOut: NavigationAction) => void,
  { survivesClosing = false } = {},
) {
  const navigation = useNavigation()
  usePreventRemove(when, ({ data }) => (isGoingOnPurpose() ? navigation.dispatch(data.action) : instead(data.action)))
  const asks = when && !survivesClosing
  useEffect(() => (asks ? askBeforeClosing() : undefined), [asks])
}
