import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect } from 'react'
import { askBeforeClosing } from '@/core/device/screen/pageClosing'
import { isGoingOnPurpose } from '@/navigation/navigate'

/** While `when` holds, the user's ways out of the screen lead to `instead`, and a browser asks before it closes. */
export function useBeforeLeaving(when: boolean, instead: (wayOut: NavigationAction) => void) {
  const navigation = useNavigation()
  usePreventRemove(when, ({ data }) => (isGoingOnPurpose() ? navigation.dispatch(data.action) : instead(data.action)))
  useEffect(() => (when ? askBeforeClosing() : undefined), [when])
}
